namespace Engine.Sounds;

/// <summary>
/// Records the mixer to a WAV file in step with the frames, so the same run gives the same file. It consumes the
/// mixer's output, so use it only without a window. The file is complete once this is disposed.
/// </summary>
public sealed class AudioRecorder(string path) : Component, IDisposable
{
    readonly WavWriter file = new(path, channels: 2);
    readonly float[] buffer = new float[2 * 1024];
    long recordedFrames;

    long ElapsedFrames => (long)Math.Round(App.Clock.RealTime * Sound.SampleRate);

    protected internal override void OnWake() => recordedFrames = ElapsedFrames;

    protected internal override void OnLateUpdate()
    {
        while (recordedFrames < ElapsedFrames)
        {
            var next = buffer.AsSpan(0, (int)Math.Min(buffer.Length, 2 * (ElapsedFrames - recordedFrames)));
            App.Sounds.Mix(next);
            file.Write(next);
            recordedFrames += next.Length / 2;
        }
    }

    public void Dispose() => file.Dispose();
}
