namespace Engine.Sounds;

/// <summary>Writes what the game lets hear into a file, in step with the frames: the same run makes the same file.</summary>
public sealed class Recording(string path) : Component, IDisposable
{
    readonly WavFile file = new(path, channels: 2);
    readonly float[] part = new float[2 * 1024];
    long heard;

    long Now => (long)Math.Round(App.Clock.Real * Sound.Rate);

    protected internal override void OnWake() => heard = Now;

    protected internal override void OnLateUpdate()
    {
        while (heard < Now)
        {
            var next = part.AsSpan(0, (int)Math.Min(part.Length, 2 * (Now - heard)));
            App.Sounds.Mix(next);
            file.Write(next);
            heard += next.Length / 2;
        }
    }

    public void Dispose() => file.Dispose();
}
