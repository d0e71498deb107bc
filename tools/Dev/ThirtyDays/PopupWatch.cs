using Game.Events;
using Game.Modes.Hard;
using Game.Modes.Puzzle;
using Game.Progression.Statistics;
using Game.Surveys;
using Game.Tutorials;
using Server;
using static Game.Shell.Ui.UIType;

namespace Dev.ThirtyDays;

/// <summary>
/// Watches the dialogs that come unasked: none may lie on another or on a guide, a visit of the home page brings at most
/// one, and one that is due gets its turn.
/// </summary>
sealed class PopupWatch(Diary diary)
{
    /// <summary>One dialog may still be leaving while the next comes in.</summary>
    const int FramesToFadeOut = 30;

    static readonly UIType[] homePopups =
    [
        Puzzle_Guide,
        Puzzle_ResultSucceed,
        HellGuide,
        ActivityGuide,
        ActivityTimeOverDialog,
        SurveyGuide,
        DailyRewardPopup,
        TotalScoreBubble,
    ];

    static readonly UIType[] unasked =
    [
        .. homePopups,
        Trophy,
        FirstGift,
        GiftReward,
        MagnetTutorial,
        Revival,
        NewResult,
        ResultHell,
    ];

    /// <summary>A pop-up, and the event that it is about, if any.</summary>
    readonly record struct Popup(UIType Type, int Event = 0);

    readonly HashSet<Popup> shown = [];
    readonly Dictionary<Popup, int> visitsWaited = [];
    readonly List<UIType> thisVisit = [];
    readonly HashSet<UIType> wereOpen = [];
    int framesPiled;
    int eventAtStart;

    static UIManager Screens => UIManager.Instance;
    static int RunningEvent => ActivityManager.Instance.GetCurrentPlayer()?.ActivityId ?? 0;

    /// <summary>The events that were announced and are over, without a word about it so far.</summary>
    IEnumerable<Popup> UnclosedEvents =>
        shown
            .Where(popup => popup.Type == ActivityGuide && popup.Event < eventAtStart)
            .Select(static popup => popup with { Type = ActivityTimeOverDialog })
            .Except(shown);

    /// <summary>The game looks at the calendar of events only when it starts.</summary>
    public void OnNewRun(App app)
    {
        wereOpen.Clear();
        eventAtStart = EventCalendar.IdOf(EventCalendar.WeekAt(app.Clock.WallClock.GetUtcNow()));
    }

    /// <summary>Call it at the end of every frame.</summary>
    public void Look()
    {
        if (HasOpened(HomePage))
            BeginVisit();
        foreach (var type in unasked)
            if (HasOpened(type))
                OnOpened(type);
        framesPiled = unasked.Count(Screens.IsUIOpened) > 1 ? framesPiled + 1 : 0;
        if (framesPiled == FramesToFadeOut)
            diary.Fault($"{string.Join(" and ", unasked.Where(Screens.IsUIOpened))} are open at once.");
        // Whoever has found the list needs no announcement.
        if (HasOpened(Puzzle_Task))
            shown.Add(new(Puzzle_Guide));
    }

    bool HasOpened(UIType type)
    {
        if (Screens.IsUIOpened(type))
            return wereOpen.Add(type);
        wereOpen.Remove(type);
        return false;
    }

    void OnOpened(UIType type)
    {
        if (GuideManager.Instance.IsTutorialRunning && !Screens.IsUIOpened(HomePage))
            diary.Fault($"{type} opened during a guide.");
        shown.Add(
            type switch
            {
                ActivityGuide => new(type, RunningEvent),
                ActivityTimeOverDialog => UnclosedEvents.FirstOrDefault(),
                _ => new(type),
            }
        );
        if (!Screens.IsUIOpened(HomePage))
            return;
        thisVisit.Add(type);
        if (thisVisit.Count > 1)
            diary.Fault($"One visit of the home page brought {string.Join(" and ", thisVisit)}.");
    }

    // Even the last in line has its turn when each of the others has had one.
    void BeginVisit()
    {
        thisVisit.Clear();
        foreach (var popup in Due().Except(shown))
            if ((visitsWaited[popup] = visitsWaited.GetValueOrDefault(popup) + 1) > homePopups.Length)
                diary.Fault($"{popup.Type} is due, but {homePopups.Length} visits of the home page did not bring it.");
    }

    List<Popup> Due()
    {
        List<Popup> due = [.. UnclosedEvents];
        if (PuzzleManager.Instance.PuzzleIsActived())
            due.Add(new(Puzzle_Guide));
        if (HellManager.Instance.IsUnlocked)
            due.Add(new(HellGuide));
        if (ActivityManager.Instance.GetCurrentPlayer() is { HasBegun: false })
            due.Add(new(ActivityGuide, RunningEvent));
        if (SurveyManager.Instance.Controller != null)
            due.Add(new(SurveyGuide));
        if (TotalScoreManager.Instance.CanShowTotalScoreBubble())
            due.Add(new(TotalScoreBubble));
        return due;
    }
}
