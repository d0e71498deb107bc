namespace Game.Board.Grid;

/// <summary>What one move did to the score.</summary>
public sealed class FillScore : IPoolObject
{
    public int AddedScore;
    public int CurScore;

    /// <summary>True for the first move of a game that beats a best score above 0.</summary>
    public bool IsPlayBestRecordEffect;
    public bool IsAlreadyCreateBestRecord;
    public int BestScore;
    public bool IsNewTrophy;
    public bool IsChangeTrophy;
    public int CurStep;

    /// <summary>The number of keys or gifts that the move earned.</summary>
    public int RewardGift;
    public DashData DashData = new();

    public void OnSpawn() => DashData = ObjectPool<DashData>.Get();

    public void OnRecycle()
    {
        ObjectPool<DashData>.Release(DashData);
        AddedScore = 0;
        CurScore = 0;
        BestScore = 0;
        RewardGift = 0;
        IsPlayBestRecordEffect = false;
        IsAlreadyCreateBestRecord = false;
        IsNewTrophy = false;
        IsChangeTrophy = false;
        CurStep = 0;
    }
}
