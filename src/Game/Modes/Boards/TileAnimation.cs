namespace Game.Modes.Boards;

/// <summary>How one tile moves for a moment, over seconds. What it does not say stays as it is.</summary>
sealed record TileAnimation(float Seconds)
{
    const float Frame = 1 / 30f;

    public Curve? Scale { get; init; }
    public Curve? Alpha { get; init; }

    /// <summary>How brightly it is lit.</summary>
    public Curve? Flash { get; init; }

    /// <summary>How much of its way down is behind it.</summary>
    public Curve? Fall { get; init; }

    public static readonly TileAnimation Sink = new(.28f)
    {
        Scale = new(new(0, 1, Ease.OutQuad), new(.06f, 1.1f, Ease.InQuad), new(.28f, .7f)),
        Alpha = new(new(.06f, 1, Ease.InQuad), new(.28f, 0)),
        Flash = Linear(0, 0, .06f, 1, .16f, 0),
    };
    public static readonly TileAnimation Bloom = new(25 * Frame)
    {
        Scale = Linear(0, 0, 7 * Frame, 1, 25 * Frame, 0),
        Alpha = Linear(0, 0, 7 * Frame, 1, 25 * Frame, 0),
    };
    public static readonly TileAnimation Swell = new(25 * Frame)
    {
        Scale = Linear(0, .8f, 7 * Frame, 1.5f, 25 * Frame, .5f),
        Alpha = Bloom.Alpha,
    };
    public static readonly TileAnimation Drop = new(float.PositiveInfinity)
    {
        Fall = new(new(0, 0, Ease.InQuad), new(.2f, 1)),
    };
    public static readonly TileAnimation Settle = new(float.PositiveInfinity)
    {
        Fall = new(new(0, 0, Ease.Linear), new(.2f, 1)),
    };

    static Curve Linear(float from, float first, float middle, float second, float to, float last) =>
        new(new(from, first, Ease.Linear), new(middle, second, Ease.Linear), new(to, last));
}
