namespace Game.Modes.Boards;

/// <summary>What a cell can show beside its tile.</summary>
[Flags]
public enum BoardMark
{
    None = 0,

    /// <summary>The line through it would clear.</summary>
    Hint = 1,

    /// <summary>The piece in hand would land there.</summary>
    Shadow = 2,

    /// <summary>The piece in hand fits nowhere else.</summary>
    OnlyFit = 4,

    /// <summary>Cleared already, and seen until its own moment comes.</summary>
    Clearing = 8,

    Flower = 16,
    RotateItem = 32,
    Star = 64,
    Key = 128,
    Markers = Flower | RotateItem | Star | Key,
}
