namespace Engine.Drawing.Effects;

/// <summary>How particles look and move, in canvas units, seconds and anticlockwise degrees.</summary>
public sealed record ParticleSettings(Sprite Sprite)
{
    public RandomRange Life { get; init; } = 1;
    public RandomRange Width { get; init; } = 32;

    /// <summary>The factor of a particle's width at the end of its life.</summary>
    public float EndScale { get; init; } = 1;

    /// <summary>The last part of a particle's life, from 0 to 1, during which it fades out.</summary>
    public float FadeShare { get; init; } = .4f;

    public RandomRange Speed { get; init; } = 300;

    /// <summary>The launch direction: 0 is right, 90 is up.</summary>
    public RandomRange Direction { get; init; } = (0, 360);

    /// <summary>Units per second squared. With drag, the velocity settles at Acceleration / Drag.</summary>
    public Vector2 Acceleration { get; init; }

    /// <summary>The share of its velocity that a particle loses per second.</summary>
    public float Drag { get; init; }

    /// <summary>How far a particle swings to either side of its path.</summary>
    public float Sway { get; init; }

    /// <summary>The sprite's initial rotation.</summary>
    public RandomRange Angle { get; init; } = (0, 360);

    /// <summary>Degrees per second.</summary>
    public RandomRange Spin { get; init; }

    /// <summary>Each particle picks one of these at random.</summary>
    public SKColor[] Colors { get; init; } = [SKColors.White];
}
