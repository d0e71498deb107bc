namespace Engine.Drawing.Effects;

/// <summary>A range from which each particle picks its own value: write 3 or (2, 5).</summary>
public readonly record struct RandomRange(float From, float To)
{
    public static implicit operator RandomRange(float value) => new(value, value);

    public static implicit operator RandomRange((float From, float To) ends) => new(ends.From, ends.To);

    internal float Pick(Random random) => float.Lerp(From, To, random.NextSingle());
}
