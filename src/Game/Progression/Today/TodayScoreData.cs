namespace Game.Progression.Today;

/// <summary>The points of this day and what they opened. It is kept in the main record.</summary>
public sealed class TodayScoreData
{
    public int gameScore;
    public int hellGameScore;

    /// <summary>The last look at the calendar, in milliseconds: its day is the game's today.</summary>
    public long todayTime;
    public int todayScore;
    public List<int> todayOpenedGifts = [];

    /// <summary>Gifts that open once and for good.</summary>
    public List<int> openedOnceGift = [];
}
