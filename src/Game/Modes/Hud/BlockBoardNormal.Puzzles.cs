/*
 * Drives the HUD's puzzle button and decides when new puzzles may be announced. Events refresh the
 * button or mark that puzzles have changed, and ShowPuzzleUpdate later acts on that mark. Two
 * counters follow the screens opened and closed above the page: one lets the puzzle guide wait for
 * a free view, the other does the same for the magnet lesson. A timer repeats the button's tip
 * while unfinished puzzles remain.
 */
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Modes.Puzzle;

namespace Game.Modes.Hud;

// The way to the puzzles, and when new ones may speak up: as soon as nothing stands above the page.
public partial class BlockBoardNormal
{
    /// <summary>
    /// Time left until the next attempt at a tip. It starts at zero, so the first tick with an
    /// unfinished puzzle tries at once.
    /// </summary>
    float untilPuzzleTip;

    /// <summary>Screens above the page, without the guide to the puzzles and with it.</summary>
    int aboveUiCount;
    int allAboveUiCount;
    /// <summary>
    /// Set by the update event and cleared by ShowPuzzleUpdate, so several updates in between lead
    /// to one refresh.
    /// </summary>
    bool puzzlesChanged;

    static PuzzleManager Puzzles => PuzzleManager.Instance;

    void AddPuzzleEvents()
    {
        untilPuzzleTip = 0;
        EventBus.Register(this, EventDef.PUZZLE_TASK_CHANGED, _ => ShowPuzzleButton());
        EventBus.Register(this, EventDef.PUZZLE_EXPIRED, _ => ShowPuzzleButton());
        if (GameABTest.IsPuzzleKey())
            EventBus.Register(this, EventDef.OnKeyExchange, _ => ShowPuzzleButton());
        EventBus.Register(this, EventDef.PUZZLE_UPDATE, _ => puzzlesChanged = true);
        EventBus.Register(this, EventDef.PUZZLE_GUIDE_FLY, _ => PlayPuzzleTip());
    }

    static void CheckBackFromPuzzle()
    {
        var mode = GameMode.Instance;
        var home = UIManager.Instance.IsUIOpened(UIType.HomePage);
        // True when the player has just left a puzzle for another mode and the home page is not
        // covering the game.
        if (!home && mode.LastGameMode == EGameMode.Puzzle && mode.CurGameMode != EGameMode.Puzzle)
            Puzzles.ShowGuideForDailyAdd();
    }

    void ShowPuzzleButton()
    {
        var active = Puzzles.PuzzleIsActived();
        puzzleBtn.SetPuzzleButtonState(active);
        puzzleLeaf.Active = !active;
        // In the key experiment, the badge counts unfinished puzzles that can also be unlocked,
        // instead of all unfinished ones.
        var count = GameABTest.IsPuzzleKey()
            ? Puzzles.GetUnCompleteAndUnlockablePuzzleCount()
            : Puzzles.GetUnCompletePuzzleCount();
        SetPuzzleRedPoint(active && count > 0, count);
    }

    public void SetPuzzleRedPoint(bool active, int count) => puzzleBtn.SetPuzzleRedPoint(active, count);

    void OnClickPuzzleBtn()
    {
        Open(UIType.Puzzle_Task, 1);
        AnalyticsBtnClick.Click("puzzle_list_btn", "main_scr");
        Puzzles.ClearGuide();
    }

    void TickPuzzleButton()
    {
        if (!Puzzles.IsPuzzleUnlocked || Puzzles.GetUnCompletePuzzleCount() <= 0)
            return;
        untilPuzzleTip -= App.Clock.Delta;
        if (untilPuzzleTip > 0)
            return;
        // Reset even when the cooldown blocks the tip, so the cooldown is asked about at most once
        // per interval and not on every tick.
        untilPuzzleTip = 1;
        if (!Puzzles.IsInButtonAniCd)
            PlayPuzzleTip();
    }

    void PlayPuzzleTip()
    {
        // Restarts the cooldown here, so a tip triggered by the fly event also delays the timed
        // one.
        Puzzles.FreshPuzzleButtonAniCd();
        puzzleBtn.PlayPuzzleTipAni();
    }

    void ShowPuzzleUpdate()
    {
        if (!puzzlesChanged)
            return;
        ShowPuzzleButton();
        CheckPuzzleGuide();
        puzzlesChanged = false;
    }

    /// <summary>
    /// Three cases: during the trophy animation, new puzzles are checked but no guide is shown;
    /// with nothing above the page, the new puzzle gets its guide; with the puzzle list open, the
    /// list is told to refresh instead.
    /// </summary>
    void CheckPuzzleGuide()
    {
        if (boardScoreUI.IsTrophyInAnim())
            Puzzles.CheckNewPuzzle();
        else if (aboveUiCount <= 0)
        {
            if (Puzzles.GetPuzzle(Puzzles.CheckNewPuzzle()) is { } puzzle)
                Puzzles.ShowGuideInGame(puzzle);
        }
        else if (UIManager.Instance.IsUIOpened(UIType.Puzzle_Task) && Puzzles.CheckNewPuzzle() > 0)
            EventBus.Call(EventDef.PUZZLE_TASK_CHANGED);
    }

    void CountScreensAbove()
    {
        // The home page may already be open, and its opening event is then missed. Counting it as
        // 1 lets its closing bring the count to 0 and trigger the guide check.
        aboveUiCount = UIManager.Instance.IsUIOpened(UIType.HomePage) ? 1 : 0;
        allAboveUiCount = 0;
        EventBus.Register(this, EventDef.UI_OPEN, type => OnUIOpen((UIType)type!));
        EventBus.Register(this, EventDef.UI_CLOSE, type => OnUIClose((UIType)type!));
    }

    void OnUIOpen(UIType type)
    {
        if (type == UIType.NormalPlayPage)
            return;
        // The puzzle guide counts here but not in aboveUiCount, so it holds back the magnet lesson
        // without blocking puzzle announcements.
        allAboveUiCount++;
        if (type != UIType.Puzzle_Guide)
            aboveUiCount++;
    }

    void OnUIClose(UIType type)
    {
        // Kept from going below zero, because a screen opened before counting began, such as the
        // home page, can close without having been counted here.
        if (type != UIType.NormalPlayPage)
            allAboveUiCount = Math.Max(0, allAboveUiCount - 1);
        // Runs after the count is lowered, so closing the last screen can start the lesson
        // immediately.
        CheckMagnetTutorial();
        if (type is UIType.NormalPlayPage or UIType.Puzzle_Guide)
            return;
        aboveUiCount--;
        if (aboveUiCount <= 0)
            CheckPuzzleGuide();
    }
}
