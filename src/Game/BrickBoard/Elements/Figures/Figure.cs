namespace Game.BrickBoard.Elements.Figures;

/// <summary>
/// The description of an element: its parts from back to front, and what is special about its motions.
/// <see cref="FigureClips"/> makes the clips for every hit point and lock from it.
/// </summary>
public sealed record Figure(params Part[] Parts)
{
    /// <summary>The side of a cell, and of the frame of a figure that covers one.</summary>
    public const float Cell = 96;

    /// <summary>All the figure's own parts together, which turn and squash about its foot.</summary>
    public static readonly Part Body = new();

    /// <summary>What the figure stands on.</summary>
    public static readonly Part Ground = new();
    public static readonly Part Ripple = new(Sprites.Ripple) { Hidden = true };
    public static readonly Part Beads = new(Sprites.Hp1, Sprites.Hp2, Sprites.Hp3, Sprites.HpBadge) { ShowsHp = true };
    public static readonly Part Padlock = new(Sprites.Lock)
    {
        Size = .46f,
        Offset = new(-28, 28),
        Hidden = true,
    };

    /// <summary>The picture of <see cref="Ground"/>.</summary>
    public Sprite? Plate { get; init; }
    public Vector2 Frame { get; init; } = new(Cell);

    /// <summary>How far the foot is below the centre.</summary>
    public float Foot { get; init; }
    public bool Breathes { get; init; } = true;
    public bool HasBeads { get; init; }
    public bool HasPadlock { get; init; }

    /// <summary>The degrees that it faces at first, if it turns to where it goes. Its pictures face up.</summary>
    public float? Heading { get; init; }

    /// <summary>What flies off when it is hit.</summary>
    public Sprite? Chip { get; init; }
    public int ChipCount { get; init; } = 3;

    /// <summary>A name for each picture of the first part.</summary>
    public string[] Skins { get; init; } = [];

    public Channel[] Idle { get; init; } = [];
    public Channel[] IdleLocked { get; init; } = [];

    /// <summary>Where this ends is the locked look. Unlocking plays it backwards.</summary>
    public Channel[] Lock { get; init; } = [];

    /// <summary>What unlocking does differently.</summary>
    public Channel[] Unlock { get; init; } = [];
    public Channel[] Move { get; init; } = [];
    public Channel[] Growth { get; init; } = [];
    public Channel[] Cover { get; init; } = [];

    public Channel[] Hit { get; init; } =
    [
        Body.Squash((0, 1, 1), (.07f, 1.2f, .76f), (.17f, .9f, 1.14f), (.27f, 1.05f, .96f), (.36f, 1, 1)),
        Body.Turn((0, 0), (.1f, -7), (.22f, 5), (.36f, 0)),
    ];

    /// <summary>The hit that takes the last hit point, where it differs.</summary>
    public Channel[]? LastHit { get; init; }

    /// <summary>What it does in the air, beside swelling and leaving its plate behind.</summary>
    public Channel[] Collect { get; init; } = [];
}
