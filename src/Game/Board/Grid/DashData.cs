namespace Game.Board.Grid;

/// <summary>The period record that a move chases, reaches or breaks. Whoever sets the target writes all of it.</summary>
public sealed class DashData : IPoolObject
{
    public DashType DashType;
    public int DashScore;
    public bool IsBreakDashRecord;

    /// <summary>The longest period whose best the score has passed.</summary>
    public DashType MaximumUnitDashType;

    public void OnSpawn() { }

    public void OnRecycle()
    {
        DashType = DashType.None;
        DashScore = 0;
    }
}
