using Game.Ads;
using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Modes.Results;
using Game.Online;
using Game.Props.Effects;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes;

/// <summary>
/// The end of a game takes its time: the board greys, a record is celebrated, a revival may be offered, then the result opens.
/// From the first moment on nothing may be dropped, turned or pulled, and nothing may end the same game again.
/// </summary>
public abstract partial class ScoreGameController
{
    enum Stage
    {
        Play,
        Farewell,
        Over,
    }

    Stage stage;
    Routine? farewell;

    /// <summary>Until a revival, a new game or the player's leaving.</summary>
    public bool IsEnding => stage != Stage.Play;

    public void ProcessFailure()
    {
        if (IsEnding)
            return;
        stage = Stage.Farewell;
        OnLost();
        view.OnNoMoreMove();
        if (RankManager.Exists)
            RankManager.Instance.UpdateBestScore();
        farewell = view.Run(FailedExecutor());
    }

    /// <summary>What would still come of a lost game does not reach the next one.</summary>
    void CallOffEnd()
    {
        if (!IsEnding)
            return;
        farewell?.Stop();
        farewell = null;
        stage = Stage.Play;
        view.OnEndCancelled();
    }

    IEnumerator<Wait> FailedExecutor()
    {
        while (BoardEffectManager.Instance.IsPlayingBreakRecord)
            yield return Wait.Frame;
        foreach (var wait in BeforeFarewell())
            yield return wait;
        if (IsRevivalEnabled())
        {
            yield return Wait.Seconds(1.5f);
            OfferRevival();
        }
        else
            DoFailedAction();
    }

    protected virtual IEnumerable<Wait> BeforeFarewell() => [];

    protected virtual void OnLost() { }

    bool IsRevivalEnabled() =>
        GameABTest.IsNewRevival()
        && !data.HasRevival
        && GameAdManager.Instance.IsRevivalVideoValid()
        && GuideManager.Instance.IsAllCompleted;

    void OfferRevival()
    {
        var pieces = new List<BlockConfig>(4);
        foreach (var slot in slots.Slots)
            if (!slot.IsEmpty && Config<NormalBlockConfig>.Instance.GetData(slot.BlockId) is { } piece)
                pieces.Add(piece);
        UIManager.Instance.Show(
            UIType.Revival,
            new RevivalUIArgs(pieces, DoRevival, DoFailedAction),
            audioType: GameAudioType.AudioDlgShow
        );
        // Without the dialog nobody would answer.
        if (!UIManager.Instance.IsUIOpened(UIType.Revival))
            DoFailedAction();
    }

    /// <summary>The board stays; tray and holder are replaced by pieces that help.</summary>
    void DoRevival()
    {
        if (stage != Stage.Farewell)
            return;
        CallOffEnd();
        data.HasRevival = true;
        view.RefreshGameGrid(grid.GetBoardData());
        slots.UpdateHolder(0, 0, 0);
        container.ClearHolder();
        GenNewBlocks(forceRevival: true);
        FillHolder();
    }

    void DoFailedAction()
    {
        if (stage != Stage.Farewell)
            return;
        stage = Stage.Over;
        EndRound(nextRound: false);
        GameInfo.Instance.EndGame(data.CurScore, data.BestScore, EndGameSource.Main);
        Count(DataKind.GAME_TIMES_OVER);
        data.SetDirty(); // a game that is over must not end again after a kill
        ShowResult(
            new()
            {
                CurScore = data.CurScore,
                BestScore = data.BestScore,
                PrevBestScore = data.PrevBestScore,
                CreateBestRecord = data.CreateBestRecord,
                AlreadyPlayBestEffect = data.AlreadyPlayBestEffect,
                GameMode = Mode,
            }
        );
        view.OnGameOver();
    }

    protected abstract void ShowResult(ResultInfo result);

    /// <summary>The player gives this game up for a new one.</summary>
    public void Restart()
    {
        GameInfo.Instance.EndGame(data.CurScore, data.BestScore, EndGameSource.Menu);
        EndRound(nextRound: false);
        StartNewGame(StartGameSource.Menu, false);
        AnalyticsCommon.SendScrShow("main_scr", UISourceType.RefreshBtn);
    }
}
