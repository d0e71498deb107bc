namespace Engine.Sounds;

/// <summary>
/// Mixes music and effects. The game's thread says what to play and the audio thread renders it; they share only single
/// values, so neither ever waits for the other.
/// </summary>
public sealed class Mixer
{
    public EffectsChannel Effects { get; } = new();
    public MusicChannel Music { get; } = new();
    internal bool Paused { get; set; }

    /// <summary>Fills the buffer with the next interleaved stereo samples. Only one thread may call this.</summary>
    public void Mix(Span<float> output)
    {
        output.Clear();
        Music.AddTo(output, Paused);
        Effects.AddTo(output, Paused);
        foreach (ref var sample in output)
            sample = SoftClip(sample);
    }

    /// <summary>Compresses peaks to stay below 1, because hard clipping would crackle.</summary>
    static float SoftClip(float sample) =>
        Math.Abs(sample) <= .75f ? sample : Math.Sign(sample) * (1 - .0625f / (Math.Abs(sample) - .5f));
}
