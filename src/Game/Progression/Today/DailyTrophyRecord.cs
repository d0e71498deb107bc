namespace Game.Progression.Today;

/// <summary>The trophy step that one day reached, as shown in the calendar.</summary>
public sealed class DailyTrophyRecord
{
    public int trophyId;
}
