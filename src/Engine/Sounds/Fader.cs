namespace Engine.Sounds;

/// <summary>A level that glides to where it is wanted: a step would click.</summary>
struct Fader(float seconds, float level)
{
    readonly float step = 1 / (seconds * Sound.SampleRate);

    public float Level { get; private set; } = level;

    /// <summary>The level of the next sample.</summary>
    public float Toward(float goal) => Level = Math.Clamp(goal, Level - step, Level + step);
}
