using Game.Ads;
using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Modes.Revival;
using Game.Online.Ranks;
using Game.Tutorials;

namespace Game.Modes.ScoreGame;

/// <summary>
/// Runs from the last move to the result: it waits for celebrations, offers a revival if one is allowed, and then
/// either revives the game or finishes it, once.
/// </summary>
sealed class GameOverSequence(ScoreGameController game, PlayField board, SavedGame saved)
{
    const float RevivalDelay = 1.5f;

    enum Stage
    {
        Idle,
        Unseen,
        Undecided,
        Finished,
    }

    Stage stage;
    Routine? routine;

    /// <summary>
    /// True from the game's loss until <see cref="Cancel"/>, also behind the result screen, and while a loaded game
    /// without a move waits to be seen.
    /// </summary>
    public bool IsActive => stage != Stage.Idle;

    /// <summary>The player has asked for this game's revival, and has neither got it nor given up.</summary>
    public bool IsRevivalPending =>
        saved.Session.alive && !saved.Data.HasRevival && RevivalRequest.WasMadeIn(saved.Session.gameId);

    /// <summary>
    /// Ends a loaded game once its page is in front, unless the player has won a rotation by then that saves it.
    /// </summary>
    public void BeginWhenSeen() => stage = Stage.Unseen;

    /// <summary>Called every frame, before the game is saved.</summary>
    public void Update()
    {
        if (stage != Stage.Unseen || !ScorePageUI.IsInFront)
            return;
        stage = Stage.Idle;
        game.EndIfStuck();
    }

    /// <summary>Does nothing when this game is already ending.</summary>
    public void Begin()
    {
        if (IsActive)
            return;
        stage = Stage.Undecided;
        game.OnLost();
        game.View.OnNoMoreMove();
        if (RankManager.Exists)
            RankManager.Instance.UpdateBestScore();
        routine = game.View.Run(FailedExecutor());
    }

    /// <summary>Drops the remaining steps, if the game was ending.</summary>
    public void Cancel()
    {
        if (!IsActive)
            return;
        routine?.Stop();
        routine = null;
        stage = Stage.Idle;
        game.View.OnEndCancelled();
    }

    IEnumerator<Wait> FailedExecutor()
    {
        while (game.View.IsCelebrating)
            yield return Wait.Frame;
        foreach (var wait in game.PlayNoMoreMoveAnim())
            yield return wait;
        var offersRevival = IsRevivalEnabled();
        // The home page covers the game after a launch, and the player can leave it or open a dialog at any time.
        do
        {
            while (!ScorePageUI.IsInFront)
                yield return Wait.Frame;
            if (offersRevival)
                yield return Wait.Seconds(RevivalDelay);
        } while (!ScorePageUI.IsInFront);
        if (offersRevival)
            InnerRevival();
        else
            DoFailedAction();
    }

    bool IsRevivalEnabled() =>
        GameABTest.IsNewRevival()
        && !saved.Data.HasRevival
        && (GameAdManager.Instance.IsRevivalVideoValid() || IsRevivalPending)
        && GuideManager.Instance.IsAllCompleted;

    void InnerRevival()
    {
        var pieces = new List<BlockConfig>(4);
        foreach (var slot in board.Slots.Slots)
            if (!slot.IsEmpty && Config<NormalBlockConfig>.Instance.GetData(slot.BlockId) is { } piece)
                pieces.Add(piece);
        var args = new RevivalUIArgs(pieces, DoRevival, DoFailedAction)
        {
            PointsToBest = saved.Data.BestScore - saved.Data.CurScore,
        };
        UIManager.Instance.Show(UIType.Revival, args, audioType: GameAudioType.AudioDlgShow);
        // If the dialog failed to open, neither callback would ever run.
        if (!UIManager.Instance.IsUIOpened(UIType.Revival))
            DoFailedAction();
    }

    /// <summary>Keeps the board, empties the holder and deals a set that fits.</summary>
    void DoRevival()
    {
        if (stage != Stage.Undecided)
            return;
        Cancel();
        saved.Data.HasRevival = true;
        game.View.RefreshGameGrid(board.Grid.GetBoardData());
        board.Slots.UpdateHolder(0, 0, 0);
        board.SlotViews.ClearHolder();
        game.GenNewBlocks(forceRevival: true);
        game.Dealer.FillHolder();
    }

    void DoFailedAction()
    {
        if (stage != Stage.Undecided)
            return;
        stage = Stage.Finished;
        game.Dealer.EndRound(nextRound: false);
        saved.EndGame(EndGameSource.Main);
        GameStatistics.Instance.Report(DataKind.GAME_TIMES_OVER, 1);
        // Save the ended session, or the game would end a second time after a kill.
        saved.Data.SetDirty();
        game.ShowResultOrRate(saved.ToResult());
        game.View.OnGameOver();
    }
}
