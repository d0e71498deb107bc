namespace Engine.Sounds;

/// <summary>
/// All that the game lets hear, added up. The game's thread says what should sound and the speaker's thread draws it;
/// they share only single values, so neither ever waits for the other. Where nobody draws, the game is silent.
/// </summary>
public sealed class Mixer
{
    public EffectsChannel Effects { get; } = new();
    public MusicChannel Music { get; } = new();
    internal bool Paused { get; set; }

    /// <summary>The next stretch of sound, left and right in turn.</summary>
    public void Mix(Span<float> output)
    {
        output.Clear();
        Music.AddTo(output, Paused);
        Effects.AddTo(output, Paused);
        foreach (ref var sample in output)
            sample = SoftClip(sample);
    }

    /// <summary>Loud moments come near to 1 and never beyond: cut off there they would crackle.</summary>
    static float SoftClip(float sample) =>
        Math.Abs(sample) <= .75f ? sample : Math.Sign(sample) * (1 - .0625f / (Math.Abs(sample) - .5f));
}
