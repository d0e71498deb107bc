namespace Game.Modes.Boards;

/// <summary>What a cell can show in addition to its tile.</summary>
[Flags]
public enum BoardMark
{
    None = 0,

    /// <summary>The dragged piece would clear a line through this cell.</summary>
    Hint = 1,

    /// <summary>The dragged piece would land on this cell.</summary>
    Shadow = 2,

    /// <summary>This cell is part of the only place where the dragged piece fits.</summary>
    OnlyFit = 4,

    /// <summary>The tile is already cleared, but is drawn until its clear animation starts.</summary>
    Clearing = 8,

    Flower = 16,
    Hammer = 32,
    RotateItem = 64,
    Star = 128,
    Key = 256,
    Egg = 512,

    /// <summary>The markers that a clear collects, the lowest first.</summary>
    Collected = Flower | Hammer | RotateItem | Star | Key,
}
