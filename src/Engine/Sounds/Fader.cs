namespace Engine.Sounds;

/// <summary>
/// Ramps a volume level, because a sudden step would click. A ramp from 0 to 1 takes the given seconds.
/// </summary>
struct Fader(float seconds, float level)
{
    readonly float step = 1 / (seconds * Sound.SampleRate);

    public float Level { get; private set; } = level;

    /// <summary>Advances by one sample and returns the new level.</summary>
    public float Toward(float target) => Level = Math.Clamp(target, Level - step, Level + step);
}
