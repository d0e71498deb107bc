using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Modes.Puzzle;
using Game.Shell;

namespace Game.Modes.Hud;

/// <summary>
/// Keeps the puzzle button up to date, and announces new puzzles as soon as no screen covers the page.
/// </summary>
sealed class HudPuzzleEntry(BoardScoreUI giftBar)
{
    const float TipCheckSeconds = 1;

    float untilTipCheck;
    bool puzzlesChanged;
    bool mustCheckGuide;

    public PuzzleBtn Button { get; } = new() { Position = Page.AtStart(992, 92), Active = false };

    /// <summary>The decoration that fills the button's corner while the button is hidden.</summary>
    public BlossomBranch Leaves { get; } = new(.5f);

    static PuzzleManager Puzzles => PuzzleManager.Instance;

    public void AddEvents()
    {
        untilTipCheck = 0;
        Button.AddClickListener(OnClick);
        EventBus.Register(this, EventDef.PUZZLE_TASK_CHANGED, _ => RefreshButton());
        EventBus.Register(this, EventDef.PUZZLE_EXPIRED, _ => RefreshButton());
        if (GameABTest.IsPuzzleKey())
            EventBus.Register(this, EventDef.OnKeyExchange, _ => RefreshButton());
        EventBus.Register(this, EventDef.PUZZLE_UPDATE, _ => puzzlesChanged = true);
        EventBus.Register(this, EventDef.PUZZLE_GUIDE_FLY, _ => PlayTip());
        EventBus.Register(this, EventDef.UI_CLOSE, _ => mustCheckGuide = true);
    }

    public void RemoveEvents()
    {
        Button.RemoveClickListener(OnClick);
        EventBus.Unregister(this);
    }

    public static void ShowGuideIfBackFromPuzzle()
    {
        var mode = GameMode.Instance;
        if (UIManager.Instance.IsUIOpened(UIType.HomePage))
            return;
        if (mode.LastGameMode == EGameMode.Puzzle && mode.CurGameMode != EGameMode.Puzzle)
            Puzzles.ShowGuideForDailyAdd();
    }

    public void RefreshButton()
    {
        var active = Puzzles.PuzzleIsActived();
        Button.SetPuzzleButtonState(active);
        Leaves.Active = !active;
        var count = GameABTest.IsPuzzleKey()
            ? Puzzles.GetUnCompleteAndUnlockablePuzzleCount()
            : Puzzles.GetUnCompletePuzzleCount();
        Button.SetPuzzleRedPoint(active && count > 0, count);
    }

    static void OnClick()
    {
        BlockBoardNormal.OpenOnClick(UIType.Puzzle_Task, 1);
        AnalyticsBtnClick.Click("puzzle_list_btn", "main_scr");
        Puzzles.ClearGuide();
    }

    /// <summary>Call it every frame: the button draws attention to itself while puzzles are unsolved.</summary>
    public void Tick(float seconds)
    {
        CheckUncoveredPage();
        if (!Puzzles.IsPuzzleUnlocked || Puzzles.GetUnCompletePuzzleCount() <= 0)
            return;
        untilTipCheck -= seconds;
        if (untilTipCheck > 0)
            return;
        untilTipCheck = TipCheckSeconds;
        if (!Puzzles.IsInButtonAniCd)
            PlayTip();
    }

    void PlayTip()
    {
        Puzzles.FreshPuzzleButtonAniCd();
        Button.PlayPuzzleTipAni();
    }

    /// <summary>Called after a move is scored: changes to the puzzles are held back until then.</summary>
    public void ShowPendingUpdate()
    {
        if (!puzzlesChanged)
            return;
        RefreshButton();
        CheckPuzzleGuide();
        puzzlesChanged = false;
    }

    // Not at the moment of closing, when another screen may be about to take the place.
    void CheckUncoveredPage()
    {
        if (!mustCheckGuide || !ScorePageUI.IsInFront)
            return;
        mustCheckGuide = false;
        CheckPuzzleGuide();
    }

    void CheckPuzzleGuide()
    {
        if (ShellHost.Current.IsTutorialRunning)
            mustCheckGuide = true; // again, until the lesson is over
        else if (giftBar.IsTrophyInAnim())
            Puzzles.CheckNewPuzzle();
        else if (ScorePageUI.IsInFront)
        {
            if (Puzzles.GetPuzzle(Puzzles.CheckNewPuzzle()) is { } puzzle)
                Puzzles.ShowGuideInGame(puzzle);
        }
        else if (UIManager.Instance.IsUIOpened(UIType.Puzzle_Task) && Puzzles.CheckNewPuzzle() > 0)
            EventBus.Call(EventDef.PUZZLE_TASK_CHANGED);
    }
}
