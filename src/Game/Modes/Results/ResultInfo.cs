using Game.Board;

namespace Game.Modes.Results;

/// <summary>How well a game went, from lowest to highest.</summary>
public enum ScoreLevel
{
    Level1,
    Level2,
    Level3,
    Level4,
    Level5,
}

/// <summary>The argument of the result screens.</summary>
public sealed class ResultInfo
{
    public int CurScore;
    public int BestScore;
    public int PrevBestScore;
    public bool CreateBestRecord;
    public bool AlreadyPlayBestEffect;
    public EGameMode GameMode;
    public ScoreLevel ScoreLevel;

    /// <summary>The longest period whose record was broken.</summary>
    public DashType DashType;
    public int BestDashScore;

    /// <summary>The centre of the board, where the game-over banner appears.</summary>
    public Vector2 WorldPosition;
}
