/*
 * Spreads the score events of a game over the widgets around the board. UpdateScore is the common
 * path for a changed score: it sets the number, queues a celebration if a record fell, shows the
 * dash target and reports to analytics. OnNewGameEndCall runs it forced and OnScoreAdded unforced,
 * while InitScore only shows values. IsRotateStateCanClick is shared state: OnNoMoreMove clears
 * it, and OnEndCancelled or the next OnNewGameEndCall sets it again.
 */
using Game.Ads;
using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Analytics.Growth;
using Game.Analytics.Senders;
using Game.Board;
using Game.Board.Grid;
using Game.Modes.Classic;
using Game.Progression.Bests;
using Game.Progression.Today;
using Game.Props.Rotate;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes.Hud;

// What a move, a new game and a broken record do to the numbers.
public partial class BlockBoardNormal
{
    public void OnNewGameEndCall(FillScore fillScore)
    {
        boardScoreUI.OnNewGameEnd();
        // Old hints stop first, because a new one may start just below and would be taken away if
        // this came later.
        StopFingerHints();
        floatWindowRewardUI.Close();
        var games = GameInfo.Instance.NewGameCount;
        if (games <= 1 && GameABTest.IsFirstGameGroup() && !GuideManager.Instance.HasTutorialForInit)
            StartDragToBoardTutorial();
        LoadAdsAfterFirstGames(games);
        magnetPropUI.InitState();
        rotatePropPanel.UpdateRotateItemCount(RotateManager.Instance.ItemCount);
        UpdateScore(fillScore, force: true);
        Analyze.Get<ActionFirstDay>().OnGameEnd(fillScore.CurScore);
        magnetPropUI.TryShowDangerHint();
        IsRotateStateCanClick = true;
    }

    /// <summary>In the first run, advertising begins with the third game.</summary>
    void LoadAdsAfterFirstGames(int games)
    {
        var first = GameABTest.IsBannerFirst();
        // Without the banner-first test only game 3 passes, with it any game count does. In both
        // cases the all-time SCREEN_SPLASH count must be exactly 1, so 0 or 2 returns here.
        if (
            !first && games != 3
            || GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, DataKind.SCREEN_SPLASH) != 1
        )
            return;
        App.Log.Info(
            $"GameAd: Load Ads after tutorial. - ABTest, {(first ? "New user first start" : "After Three Game Begin")}"
        );
        Run(GameAdManager.Instance.LoadAdsAfterTutorial());
    }

    public void OnNoMoreMove()
    {
        IsRotateStateCanClick = false;
        magnetPropUI.CloseDangerHint();
    }

    public void OnEndCancelled()
    {
        IsRotateStateCanClick = true;
        // The fade begun in OnGameOver may still be running. It has to be killed before Alpha is
        // set, or it would go on pulling the value to 0.
        App.Tweens.Kill(magnetAndRotate);
        magnetAndRotate.Alpha = 1;
    }

    public void OnGameOver()
    {
        floatWindowRewardUI.Close();
        magnetPropUI.SetBtnClickable(false);
        magnetAndRotate.FadeTo(0, .3f); // where they lie, the result says its last word
        magnetPropUI.CloseDangerHint();
        UIManager.Instance.Close(UIType.MagnetTutorial);
    }

    public void OnScoreAdded(FillScore fillScore) => UpdateScore(fillScore, force: false);

    public void OnScoreActionEnd(FillScore fillScore)
    {
        // With isInit false this only moves the target; the bar then climbs point by point in its
        // own OnUpdate and opens gifts as it reaches them.
        boardScoreUI.RefreshScore(isInit: false);
        StopDragToHolderTutorial();
        ShowPuzzleUpdate();
    }

    protected virtual void InitScore(FillScore fillScore)
    {
        ScoreWidget.UpdateCurScore(fillScore.CurScore, force: true);
        UpdateTargetDashInfo(fillScore.DashData.DashType, fillScore.DashData.DashScore);
    }

    protected virtual void UpdateScore(FillScore fillScore, bool force)
    {
        ScoreWidget.UpdateCurScore(fillScore.CurScore, force);
        var dash = fillScore.DashData;
        // MaximumUnitDashType picks the effect, whereas DashType below names the record shown as
        // the target, so the two can differ.
        if (dash.IsBreakDashRecord)
            blockBoardEffect.AddForWaitingToPlayEffectListByDashType(dash.MaximumUnitDashType);
        UpdateTargetDashInfo(dash.DashType, dash.DashScore);
        Analyze.Get<ActionFirstDay>().OnScoreChange(fillScore.CurScore);
    }

    public void UpdateTargetDashInfo(DashType type, int score)
    {
        dashBoardPanel.SetTargetDashType(type);
        ScoreWidget.UpdateDashScore(score);
    }

    public void SetTargetDashType(DashType type) => dashBoardPanel.SetTargetDashType(type);

    public static void SendGrt(int curScore, DashType type)
    {
        if (type is DashType.Week or DashType.Month or DashType.Year)
            AnalyticsRecordBreak.SendEvent(curScore, type);
    }

    protected virtual void AddDashEvent()
    {
        if (GameABTest.IsDashTest())
            dashBoardPanel.AddOnClickBtn(OnClickDashBoard);
    }

    /// <summary>
    /// Removal does not look at the test, so it also runs when AddDashEvent has added nothing.
    /// </summary>
    protected virtual void RemoveDashEvent() => dashBoardPanel.RemoveOnClickBtn(OnClickDashBoard);

    static void OnClickDashBoard()
    {
        // The bests are read at the click, so the dialog gets current values. Without a dash
        // handler no dialog opens, but the click is still reported.
        if (TraditionalManager.Instance.GetDashHandler() is { } dash)
            UIManager.Instance.Show(
                UIType.DashBoard,
                new DashBoardArgs(
                    dash.GetBestScoreOfDay(),
                    dash.GetBestScoreOfWeek(),
                    dash.GetBestScoreOfMonth(),
                    dash.GetBestScoreOfYear(),
                    dash.GetBestScore()
                ),
                audioType: GameAudioType.AudioDlgShow
            );
        AnalyticsBtnClick.Click("dashboard_btn", "main_scr");
    }

    public virtual void PlayNewRecordEffect() => blockBoardEffect.PlayNewRecordEffect();

    public virtual void PlayClearEffect(int count, bool[] efx, bool[] efy)
    {
        BlockBoardUI.LastClearCount = count;
        // Three lines or more shake the leaves; smaller clears still set LastClearCount and play
        // their effect.
        if (count > 2)
            puzzleLeaf.Shake(new(0, 12), .8f, times: 3);
        blockBoardEffect.PlayClearEffect(count);
    }

    public virtual void OnFillEnd() => blockBoardEffect.OnFillEnd();

    public void PlayTrophyEffect(int curStep, bool isNewTrophy, Action? onEnd) =>
        boardScoreUI.PlayTrophyEffect(curStep, isNewTrophy, onEnd);

    public Node GetKeyFallTarget() => boardScoreUI.GetKeyFallTarget();

    public void DispatchScoreUIGetGift(TodayScoreConfig gift)
    {
        // The gift bar calls this through the game controller when a gift opens. OnRotateAdded
        // reads ItemCount from the manager, so the manager is told of the gift first.
        holder.HolderUI.OnScoreUIGetKey(gift);
        RotateManager.Instance.OnGiftUIOpened(gift);
        if (gift.type == TodayScoreDefine.GiftType.ROTATE)
            OnRotateAdded(gift.reward_name);
    }
}
