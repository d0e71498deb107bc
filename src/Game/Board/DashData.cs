using Game.Progression;

namespace Game.Board;

/// <summary>The period record that a move chases, reaches or breaks.</summary>
public sealed class DashData
{
    public DashType DashType;
    public int DashScore;
    public bool IsBreakDashRecord;
    /// <summary>The longest period whose best the score has passed.</summary>
    public DashType MaximumUnitDashType;
}
