using Game.Analytics.Counters;
using Game.Analytics.Senders;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Online;
using Game.Records;
using Game.Surveys;

namespace Game.Modes.Results;

/// <summary>
/// The end of a game in three steps: the banner over the board, the player's rank after the first game and after records, then the main board.
/// Whoever goes on is in the next game at once, while the result still fades.
/// </summary>
public abstract class ResultLogic<TView> : BaseUI<TView>
    where TView : ResultUI
{
    const string Ranked = "marker-leaderboard";
    const string Screen = "ending_scr";

    bool isExiting;
    bool isNoMoreMoveEnd;

    protected ResultInfo Result { get; private set; } = null!;

    /// <summary>The first result of this installation.</summary>
    protected bool FirstShowing { get; private set; }

    protected override void OnCreate()
    {
        UI.ContinueButton.actionClick = ClickContinue;
        UI.ReviewButton.actionClick = static () => AnalyticsBtnClick.Click("view_btn", Screen);
        UI.ReviewButton.actionPress = OnReviewPointerDown;
        UI.ReviewButton.actionRelease = OnReviewPointerUp;
        UI.VideoWidget.DisApply();
    }

    protected override void OnShow(bool reshow)
    {
        if (Arg is not ResultInfo)
            D.Error($"[{GetType().Name}]: 打开{GetType().Name}页面时传的参数不对");
        Result = Arg as ResultInfo ?? new() { GameMode = GameMode.Instance.CurGameMode };
        isExiting = isNoMoreMoveEnd = false;
        FirstShowing = !Env.Flag(Ranked);
        Env.Mark(Ranked);
        UI.Reset();
        Run(ShowBeforeNoMoreMoves());
    }

    protected bool IsRecord => Result is { CreateBestRecord: true, AlreadyPlayBestEffect: true };

    protected virtual bool ShouldPlayRanking() => FirstShowing || IsRecord;

    protected virtual float Shade => .703125f;

    IEnumerator<Wait> ShowBeforeNoMoreMoves()
    {
        yield return Wait.Seconds(1); // the last move wants to be seen
        UI.NoMoreMoves.Play();
        AudioPlayer.PlayAudio(GameAudioType.AudioNoMoreMoves);
        yield return Wait.Seconds(1.5f);
        UI.Darken(Shade);
        if (ShouldPlayRanking())
            ShowMiniLeaderBoard();
        else
        {
            ShowMainBoard();
            AnalyticsCommon.SendScrShow(Screen, UISourceType.MainScr);
        }
    }

    void ShowMiniLeaderBoard()
    {
        var strip = UI.LeaderBoard.Add(new LeaderboardWidget());
        strip.DisAppearAction += ShowMainBoard;
        InitWidget(strip);
        AnalyticsCommon.SendScrShow("leaderboard_ui_scr", UISourceType.MainScr);
        UI.PlayRecordEffect();
    }

    protected virtual void InitWidget(LeaderboardWidget strip) => strip.Apply(Result.BestScore, Result.PrevBestScore);

    protected virtual void ShowMainBoard()
    {
        UI.MainBoard.Active = true;
        ShowContent();
        PlayInAnimation();
    }

    protected abstract void ShowContent();

    protected void ShowButtons() =>
        UI.ShowButtons(withHint: GameInfo.Instance.NewGameCount == 1 && Env.IsSameOrLaterLaunchVersion(new(1, 3, 0)));

    protected override void OnInAnimationFinished() => isNoMoreMoveEnd = true;

    /// <summary>What is offered after a game: once, and not to a player who has gone on already.</summary>
    protected void OnBoardAnimEnd()
    {
        if (isExiting)
            return;
        var rates = CheckAndroidRateUs();
        GameManager.Instance.ShowInterAd(isNewGame: false, null);
        if (UI.FirstGameHint.Active)
            return;
        UI.VideoWidget.Apply(Result.CurScore, Result.BestScore, Result.GameMode);
        if (!rates)
            ShowNativeBanner();
    }

    /// <summary>After the second game of the first day, or when the game has been here for a while.</summary>
    static bool CheckAndroidRateUs()
    {
        var days = Env.DaysSinceFirstLaunch();
        var due =
            days >= 15
            || days == 1 && GameStatistics.Instance.Query(GameStatistics.Group.DAY, DataKind.GAME_TIMES_END) == 2;
        if (!due || RateLogic.NoPuzzleRateIsShowed() || RateLogic.IsNoNeed())
            return false;
        UIManager.Instance.ShowAndroidRateUs("ending", null);
        return UIManager.Instance.IsUIOpened(UIType.Rate);
    }

    void ShowNativeBanner() => UI.NativeBannerWidget.Show(UIType.Result, new(675, 1032), new(0, -51), new(-1, 40));

    void ClickContinue()
    {
        AnalyticsBtnClick.Click("restart_btn", Screen);
        Leave();
    }

    protected override bool OnBackClicked()
    {
        if (isNoMoreMoveEnd)
            Leave();
        return true;
    }

    void Leave()
    {
        if (isExiting)
            return;
        isExiting = true;
        UI.Touchable = false;
        StopRoutines();
        UI.NativeBannerWidget.Hide();
        PlayOutAnimation();
        GameInfo.Instance.EndGame(Result.CurScore, Result.BestScore, EndGameSource.Result);
        StartNewGame(StartGameSource.Result);
        AnalyticsCommon.SendScrShow("main_scr", UISourceType.EndingScr);
    }

    void StartNewGame(StartGameSource source)
    {
        switch (Result.GameMode)
        {
            case EGameMode.Hell:
                HellManager.Instance.StartNewGame(source, false);
                break;
            case EGameMode.Tradition:
                TraditionalManager.Instance.StartNewGame(source, false);
                break;
            default:
                D.Error("GameMode 错误 : " + Result.GameMode);
                break;
        }
    }

    protected override void OnClose() => StopRoutines();

    protected override void OnOutAnimationFinished()
    {
        UI.VideoWidget.DisApply();
        UIManager.Instance.Close(Type);
    }

    void OnReviewPointerDown()
    {
        UI.ReviewFadeGroup.Alpha = 0;
        UI.NativeBannerWidget.Hide();
        AudioPlayer.PlayAudio(GameAudioType.AudioClick);
    }

    void OnReviewPointerUp()
    {
        if (UI.ReviewFadeGroup.Alpha == 1)
            return;
        UI.ReviewFadeGroup.Alpha = 1;
        ShowNativeBanner();
    }

    // Whoever comes back finds the result, though the eye was held when the game went away.
    protected override void OnAppPause(bool paused) => OnReviewPointerUp();

    protected override void OnAppFocus(bool focused) => OnReviewPointerUp();
}
