namespace Game.Board.Grid;

/// <summary>
/// The best score of a period (day, week and so on) that a move chases, reaches or breaks. Recycling resets only part
/// of it, so set every field.
/// </summary>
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
