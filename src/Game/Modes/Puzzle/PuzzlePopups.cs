using Game.Foundation.Commands;
using Game.Tutorials;

namespace Game.Modes.Puzzle;

/// <summary>Opens the dialogs that come unasked: the announcement of puzzles, and a free chest left unopened.</summary>
public sealed class PuzzlePopups(PuzzleStorage storage, PuzzleSupply supply)
{
    public const int FromGame = 0;
    public const int FromDailyAdd = 2;
    const int RewardPriority = 7;
    const int GuidePriority = 5;

    /// <summary>The code with which the announcement was last asked for.</summary>
    public int ShowFrom { get; private set; }

    public void JoinHomeDialogs()
    {
        if (!CommandManager.Exists)
            return;
        Join(PopRewardDialog, RewardPriority);
        Join(ShowGuideForDailyAdd, GuidePriority);

        static void Join(Func<bool> show, int priority) =>
            CommandManager.Instance.AddCommandExecutor(
                CommandDefine.HomeDialogPop,
                new PuzzleDialogCommandExecutor(show),
                null,
                priority
            );
    }

    /// <summary>Offers the free chest of a puzzle that was won. Returns whether the dialog was opened.</summary>
    public bool PopRewardDialog()
    {
        var won = storage.unpaid_puzzles.Concat(storage.puzzle_list);
        if (won.FirstOrDefault(static puzzle => puzzle.HasFreeBoxToOpen()) is not { } puzzle)
            return false;
        UIManager.Instance.Show(
            UIType.Puzzle_ResultSucceed,
            new PuzzleResultSucceedArgs(puzzle, PlayAnimation: false),
            UISourceType.LoadingScr,
            audioType: GameAudioType.AudioPuzzleSuccess
        );
        return true;
    }

    /// <summary>Returns whether the dialog was opened.</summary>
    public bool ShowGuideForDailyAdd()
    {
        var isBusy = GuideManager.Instance.IsTutorialRunning || GameMode.Instance.CurGameMode == EGameMode.Puzzle;
        var isDue = supply.IsBestScoreReachUnlock && !storage.is_daily_first_guided;
        return isDue && !isBusy && storage.puzzle_list is [var first, ..] && ShowGuide(FromDailyAdd, first);
    }

    /// <summary>Announces puzzles, once in a player's life. Returns whether the dialog was opened.</summary>
    public bool ShowGuide(int code, PuzzleData puzzle)
    {
        ShowFrom = code;
        if (storage.is_guided)
            return false;
        storage.is_guided = true;
        storage.isDirty = true;
        storage.Save();
        var screens = UIManager.Instance;
        var source = code switch
        {
            FromDailyAdd when screens.IsUIOpened(UIType.HomePage) => UISourceType.HomeScr,
            FromDailyAdd or FromGame => UISourceType.MainScr,
            _ => UISourceType.Unknown,
        };
        screens.ShowDialogAsync(
            UIType.Puzzle_Guide,
            puzzle,
            source,
            UIActiveType.Auto,
            audioType: GameAudioType.AudioPuzzleDlg
        );
        return true;
    }

    /// <summary>Notes that the player knows of the puzzles.</summary>
    public void ClearGuide()
    {
        storage.isDirty |= !storage.is_guided || !storage.is_daily_first_guided;
        storage.is_guided = true;
        storage.is_daily_first_guided = true;
    }
}

/// <param name="show">Returns whether it has opened a dialog, which ends the home page's turn.</param>
public sealed class PuzzleDialogCommandExecutor(Func<bool> show) : ICommandExecutor
{
    public bool ExecuteCommand(Command command)
    {
        if (show())
            command.Success();
        else
            command.Fail();
        return command.IsSuccess;
    }
}
