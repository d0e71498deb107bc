using Game.Board;

namespace Game.Modes.Results;

/// <summary>How well a game went, from modest to splendid.</summary>
public enum ScoreLevel
{
    Level1,
    Level2,
    Level3,
    Level4,
    Level5,
}

/// <summary>What the result screen tells.</summary>
public sealed class ResultInfo
{
    public int CurScore;
    public int BestScore;
    public int PrevBestScore;
    public bool CreateBestRecord;
    public bool AlreadyPlayBestEffect;
    public EGameMode GameMode;
    public ScoreLevel ScoreLevel;

    /// <summary>The longest period whose best was broken, and that best.</summary>
    public DashType DashType;
    public int BestDashScore;

    /// <summary>Where the board lies.</summary>
    public Vector2 WorldPosition;
}
