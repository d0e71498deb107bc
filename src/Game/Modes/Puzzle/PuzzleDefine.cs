namespace Game.Modes.Puzzle;

public static class PuzzleDefine
{
    public const int PUZZLE_STATE_IDLE = 0;
    public const int PUZZLE_STATE_RUNNING = 1;

    /// <summary>The run was won or lost.</summary>
    public const int PUZZLE_END_NORMAL = 0;

    /// <summary>The run was restarted, or replaced by another puzzle.</summary>
    public const int PUZZLE_END_RESTART = 1;

    /// <summary>The player left the mode.</summary>
    public const int PUZZLE_END_DISTURB = 2;

    public const int CHEST_FREE_COUNT = 1;
    public const int CHEST_MAX_COUNT = 3;
}

/// <summary>The goal of a level: an empty board, or all of its flowers.</summary>
public enum EPuzzleType
{
    Clean = 1,
    Collect = 2,
}

/// <summary>Where a puzzle was started from.</summary>
public enum EPuzzleSource
{
    Unknown,
    Splash,
    PuzzleGuide,
    PuzzlePage,
    PuzzleRestart,
    PuzzleEnding,
    PuzzleEndingPush,
}
