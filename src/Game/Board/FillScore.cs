namespace Game.Board;

/// <summary>What one move did to the score.</summary>
public sealed class FillScore
{
    public int AddedScore;
    public int CurScore;
    /// <summary>The first move of this game beyond a best score that was not 0.</summary>
    public bool IsPlayBestRecordEffect;
    public bool IsAlreadyCreateBestRecord;
    public int BestScore;
    public bool IsNewTrophy;
    public bool IsChangeTrophy;
    public int CurStep;
    public int RewardGift;
    public DashData DashData = new();
}
