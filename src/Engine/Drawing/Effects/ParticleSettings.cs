namespace Engine.Drawing.Effects;

/// <summary>A number from a range, another one each time: write 3 or (2, 5).</summary>
public readonly record struct RandomRange(float From, float To)
{
    public static implicit operator RandomRange(float always) => new(always, always);

    public static implicit operator RandomRange((float From, float To) ends) => new(ends.From, ends.To);

    internal float Pick(Random chance) => float.Lerp(From, To, chance.NextSingle());
}

/// <summary>How particles fly, in units, seconds and degrees against the clock.</summary>
public sealed record ParticleSettings(Sprite Sprite)
{
    public RandomRange Life { get; init; } = 1;
    public RandomRange Width { get; init; } = 32;

    /// <summary>What is left of the width at the end.</summary>
    public float EndScale { get; init; } = 1;

    /// <summary>The part of its life, at the end, in which it fades.</summary>
    public float FadeShare { get; init; } = .4f;

    public RandomRange Speed { get; init; } = 300;

    /// <summary>0 is to the right, 90 up.</summary>
    public RandomRange Direction { get; init; } = (0, 360);

    /// <summary>How much faster it gets each second. Against the drag it ends at a steady Pull / Drag.</summary>
    public Vector2 Acceleration { get; init; }
    public float Drag { get; init; }

    /// <summary>To and fro while it flies.</summary>
    public float Sway { get; init; }

    public RandomRange Angle { get; init; } = (0, 360);
    public RandomRange Spin { get; init; }

    /// <summary>Each takes one of them.</summary>
    public SKColor[] Colors { get; init; } = [SKColors.White];
}
