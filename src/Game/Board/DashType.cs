namespace Game.Board;

/// <summary>The period that a best score belongs to.</summary>
public enum DashType
{
    None,
    Day,
    Week,
    Month,
    Year,
    AllTime,
}
