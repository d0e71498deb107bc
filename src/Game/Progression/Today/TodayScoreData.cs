namespace Game.Progression.Today;

/// <summary>Today's score and the gifts it opened, saved in the main record.</summary>
public sealed class TodayScoreData : ICheckedRecord
{
    public int gameScore;
    public int hellGameScore;

    /// <summary>The timestamp in milliseconds of the last date check. Its date is the game's "today".</summary>
    public long todayTime;
    public int todayScore;
    public List<int> todayOpenedGifts = [];

    /// <summary>The one-time gifts that have been opened.</summary>
    public List<int> openedOnceGift = [];

    public bool IsValid() => todayScore >= 0 && todayTime >= 0;
}
