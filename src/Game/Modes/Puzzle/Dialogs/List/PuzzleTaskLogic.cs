/*
 * Runs the puzzle list: it fills the rows, keeps the time left up to date and starts the puzzle
 * that is clicked. Rows are filled in Rebuild alone, which runs on each showing and on each
 * PUZZLE_UPDATE event. Play unlocks a puzzle if it must, closes the pages in the way and starts
 * it, while the opening argument decides about the home page and the reported source. The close
 * and back buttons both go through Leave, and the screen closes once the out animation has
 * finished.
 */
using Game.Analytics.Senders;

namespace Game.Modes.Puzzle.Dialogs.List;

/// <summary>The puzzle list. Its argument is one of the <c>FROM_</c> constants.</summary>
public sealed class PuzzleTaskLogic : BaseUI<PuzzleTaskUI>
{
    public const int FROM_HOME = 0;
    public const int FROM_PLAY_PAGE = 1;
    public const int FROM_PUZZLE_END = 2;

    PuzzleCountdown countdown = null!;

    static PuzzleManager Puzzles => PuzzleManager.Instance;

    public static void OpenAfterPuzzle() =>
        UIManager.Instance.Show(
            UIType.Puzzle_Task,
            FROM_PUZZLE_END,
            UISourceType.PuzzleEndingScr,
            UIActiveType.UserClick,
            GameAudioType.AudioDlgShow
        );

    protected override void OnCreate()
    {
        countdown = UI.Add(new PuzzleCountdown(time => UI.timeText.Value = time));
        UI.closeButton.actionClick = () =>
        {
            Leave();
            AnalyticsBtnClick.Click("close_btn", "puzzle_list_dlg");
        };
    }

    protected override void AddEvents() => EventBus.Register(this, EventDef.PUZZLE_UPDATE, _ => Rebuild());

    protected override void RemoveEvents() => EventBus.Unregister(this);

    protected override void OnShow(bool reshow)
    {
        PlayInAnimation();
        AnalyticsCommon.SendDlgShow("puzzle_list_dlg", ActiveType, Source);
        countdown.Enabled = true;
        Rebuild();
        MarkNewPuzzleSeen();
    }

    protected override void OnClose()
    {
        countdown.Enabled = false;
        MarkNewPuzzleSeen();
        // With the home page still open the player does not return to the game screen, so nothing
        // is reported.
        if (!UIManager.Instance.IsUIOpened(UIType.HomePage))
            AnalyticsCommon.SendScrShow("main_scr", UISourceType.PuzzleListDlg);
    }

    protected override bool OnBackClicked()
    {
        Leave();
        return true;
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);

    static void MarkNewPuzzleSeen()
    {
        if (Puzzles.CheckNewPuzzle() != -1)
            EventBus.Call(EventDef.PUZZLE_TASK_CHANGED);
    }

    void Rebuild()
    {
        countdown.Refresh();
        var puzzles = Puzzles.GetAllPuzzles();
        // With 3 puzzles and a limit of 5 there are 5 rows, the last two locked; with 7 puzzles
        // there are 7.
        var rows = Math.Max(puzzles.Count, PuzzleCommonConfig.Instance.challeng_limit);
        while (UI.itemList.Count < rows)
        {
            var item = UI.AddItem();
            // Info cannot be null here, because Init shows the play button just for rows with a
            // puzzle.
            item.playButton.actionClick = () => Play(item.Info!);
        }
        // Rows are never removed, so surplus ones are hidden. They are still given null, which
        // clears their Info and keeps the search below from finding an old puzzle in a hidden row.
        foreach (var (index, item) in UI.itemList.Index())
        {
            item.Active = index < rows;
            item.Init(puzzles.ElementAtOrDefault(index), index);
        }
        UI.scrollRect.JumpTo(0);
        // This must follow the loop, because Init hides every finger. Locked rows have no Info and
        // do not match.
        if (UI.itemList.Find(static item => item.Info is { win_count: <= 0 }) is { } firstUnsolved)
            firstUnsolved.hand.Active = true;
    }

    void Play(PuzzleData puzzle)
    {
        if (!puzzle.isUnlocked)
            Puzzles.UnlockPuzzle(puzzle.id);
        // The same record is read again, as the unlock may have failed; the list then stays open
        // and nothing is started.
        if (!puzzle.isUnlocked)
            return; // too few keys
        // An argument that is no int gives null, which leaves the home page alone and is reported
        // as "void".
        var from = Arg as int?;
        if (from is FROM_HOME or FROM_PUZZLE_END)
            UIManager.Instance.Close(UIType.HomePage);
        UIManager.Instance.Close(Type);
        Puzzles.StartPuzzle(puzzle.id, EPuzzleSource.PuzzlePage);
        var superiorSource = from switch
        {
            FROM_HOME => "home_scr",
            FROM_PLAY_PAGE => "main_scr",
            FROM_PUZZLE_END => "puzzle_ending_scr",
            _ => "void",
        };
        AnalyticsPuzzle.StartPuzzle(puzzle, "puzzle_list_dlg", superiorSource);
        AnalyticsCommon.SendScrShow("puzzle_scr", UISourceType.PuzzleListDlg);
        AnalyticsBtnClick.Click("puzzle_btn", "puzzle_guide_dlg");
    }

    void Leave()
    {
        // After a finished puzzle the mode is still Puzzle, so the earlier mode has to come back
        // before the list goes away.
        if (GameMode.Instance.CurGameMode == EGameMode.Puzzle)
            GameMode.Instance.BackToLastMode();
        PlayOutAnimation();
    }
}
