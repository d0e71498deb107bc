namespace Game.Progression.Statistics;

/// <summary>
/// All points ever scored in classic games, by days, months and years. The order of the members is the order in the
/// file.
/// </summary>
public sealed class TotalScoreStorage : ICheckedRecord
{
    public int version { get; set; } = 1;
    public int firstCountOaDay { get; set; } = App.Current.Clock.Now.GetOADate();
    public int TotalScore { get; set; }
    public Dictionary<int, int> DayScores { get; set; } = [];
    public Dictionary<int, int> MonthScores { get; set; } = [];
    public Dictionary<int, int> YearScores { get; set; } = [];

    /// <summary>Each day's score as the result screen's chart last showed it.</summary>
    public Dictionary<int, int> lastGameDayScores { get; set; } = [];

    public bool IsValid() =>
        TotalScore >= 0 && firstCountOaDay >= 0 && firstCountOaDay <= DateTime.MaxValue.GetOADate();
}
