namespace Game.Modes.Boards;

/// <summary>The curves of one tile's animation, over seconds. A property without a curve does not change.</summary>
sealed record TileAnimation(float Seconds)
{
    const float Frame = 1 / 30f;

    public Curve? Scale { get; init; }
    public Curve? Alpha { get; init; }

    /// <summary>The opacity of the white flash over the tile.</summary>
    public Curve? Flash { get; init; }

    /// <summary>How much of its fall the tile has covered, from 0 to 1.</summary>
    public Curve? Fall { get; init; }

    /// <summary>A tile of a full line flashes, then shrinks and fades.</summary>
    public static readonly TileAnimation Sink = new(.28f)
    {
        Scale = new(new(0, 1, Ease.OutQuad), new(.06f, 1.1f, Ease.InQuad), new(.28f, .7f)),
        Alpha = new(new(.06f, 1, Ease.InQuad), new(.28f, 0)),
        Flash = Linear(0, 0, .06f, 1, .16f, 0),
    };

    /// <summary>A tile grows and fades on each cell of an emptied board.</summary>
    public static readonly TileAnimation Bloom = new(25 * Frame)
    {
        Scale = Linear(0, 0, 7 * Frame, 1, 25 * Frame, 0),
        Alpha = Linear(0, 0, 7 * Frame, 1, 25 * Frame, 0),
    };

    /// <summary>A larger bloom, after a new record.</summary>
    public static readonly TileAnimation Swell = new(25 * Frame)
    {
        Scale = Linear(0, .8f, 7 * Frame, 1.5f, 25 * Frame, .5f),
        Alpha = Bloom.Alpha,
    };

    /// <summary>The fall to the magnet. It holds its last frame until it is stopped.</summary>
    public static readonly TileAnimation Drop = new(float.PositiveInfinity)
    {
        Fall = new(new(0, 0, Ease.InQuad), new(.2f, 1)),
    };

    /// <summary>The second fall, after the magnet's full rows have cleared. It also holds its last frame.</summary>
    public static readonly TileAnimation Settle = new(float.PositiveInfinity)
    {
        Fall = new(new(0, 0, Ease.Linear), new(.2f, 1)),
    };

    static Curve Linear(float time0, float value0, float time1, float value1, float time2, float value2) =>
        new(new(time0, value0, Ease.Linear), new(time1, value1, Ease.Linear), new(time2, value2));
}
