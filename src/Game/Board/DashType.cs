namespace Game.Board;

/// <summary>The period whose best score the player chases.</summary>
public enum DashType
{
    None,
    Day,
    Week,
    Month,
    Year,
    AllTime,
}
