/*
 * Fills the home page card of the running event and opens its level page on a click. SetActivity
 * takes the end time from the configuration but the title from the current player, and the
 * countdown then asks GetTimeText for its text.
 */
using Game.Analytics.Senders;
using Game.Shell.Widgets.Texts;

namespace Game.Events.Guides;

/// <summary>An event's card on the home page: its picture, its title and the time it has left.</summary>
public sealed class ActivityEntry : EntryCard
{
    /// <summary>
    /// EventPoster uses the same interval for its countdown.
    /// </summary>
    public const float RefreshSeconds = 5;

    public readonly Image Picture;

    readonly CountDownText countdown = new();
    long endTime;

    /// <summary>
    /// Creates the picture first, so that the same object can go to the base class and into
    /// Picture.
    /// </summary>
    public ActivityEntry()
        : this(new Image(null) { Size = new(128), BlocksPointer = false }) { }

    ActivityEntry(Image picture)
        : base("", picture)
    {
        Picture = picture;
        // Ignores the value it is handed and works from endTime, so it follows each later
        // SetLeftTime.
        NoteText.Add(countdown.SetTextGetter(_ => GetTimeText()));
        actionClick = OnPlayClick;
    }

    static ActivityPlayer? Player => ActivityManager.Instance.GetCurrentPlayer();

    public void SetActivity(ActivitySwitch? cfg)
    {
        SetActive(cfg != null);
        if (cfg == null)
        {
            ActivityHelper.Error("ActivitySwitchConfig is null...");
            return;
        }
        // Without a current player the card keeps its former title, but still gets its countdown.
        if (Player is { } player)
        {
            ActivityManager.Instance.SetActivitySeen(player.ActivityId);
            Title = App.Terms[player.Info.EventTitle];
        }
        SetLeftTime(cfg.EndTime);
    }

    public void SetActive(bool active) => Active = active;

    /// <param name="endTime">The event's end, in milliseconds since the epoch.</param>
    public void SetLeftTime(long endTime)
    {
        // Stored before the countdown is set, because the text getter reads this field.
        this.endTime = endTime;
        countdown.SetCountInfo(endTime, RefreshSeconds);
    }

    public string GetTimeText() => ActivityHelper.GetTimeText(TimeUtils.GetLeftTimeToSeconds(endTime));

    public void OnPlayClick()
    {
        if (!Active)
            return;
        UIManager.Instance.StartTransformUI(new(ShowLevelPage, Duration: .2f));
        AnalyticsBtnClick.Click("event_btn", "home_scr");
    }

    /// <summary>
    /// Player is read when the transition calls this, not at the click.
    /// </summary>
    public void ShowLevelPage() =>
        UIManager.Instance.Show(UIType.ActivityLevelPage, new ActivityLevelPageArgs(Player), UISourceType.HomeScr);
}
