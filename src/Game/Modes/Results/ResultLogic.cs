/*
 * Controls the shared life of an end-of-game screen, from the banner to the start of the next
 * game. OnShow resets the view and starts a routine that plays the banner, darkens the board and
 * opens either the leaderboard or the main board; the leaderboard leads to the main board when it
 * disappears. The main board's in-animation ends in OnBoardAnimEnd, which brings the prompts and
 * ads. Leave ends the game and starts the next. Subclasses supply ShowContent and call ShowButtons
 * at their own time.
 */
using Game.Analytics.Counters;
using Game.Analytics.Senders;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Online.Ranks.Simulated;
using Game.Online.Ranks.Strip;
using Game.Records;
using Game.Surveys.Rating;

namespace Game.Modes.Results;

/// <summary>
/// Plays a result in three steps: the game-over banner, the leaderboard (after the first game and after records), then
/// the summary. Continuing starts the next game at once, while the result is still fading out.
/// </summary>
public abstract class ResultLogic<TView> : BaseUI<TView>
    where TView : ResultUI
{
    const string FirstResultFlag = DummyLeaderBoardManager.markerPlayedFirstLeaderBoard;
    const string ScreenName = "ending_scr";

    /// <summary>
    /// Set by the first Leave and cleared in OnShow, so a click followed by the back key starts
    /// only one new game.
    /// </summary>
    bool isExiting;
    bool isNoMoreMoveEnd;

    protected ResultInfo Result { get; private set; } = null!;

    /// <summary>True for the first result that this installation shows.</summary>
    protected bool FirstShowing { get; private set; }

    protected override void OnCreate()
    {
        UI.ContinueButton.actionClick = ClickContinue;
        UI.ReviewButton.actionPress = OnReviewPointerDown;
        UI.ReviewButton.actionRelease = OnReviewPointerUp;
        UI.VideoWidget.DisApply();
    }

    protected override void OnShow(bool reshow)
    {
        if (Arg is not ResultInfo)
            D.Error($"[{GetType().Name}]: 打开{GetType().Name}页面时传的参数不对");
        // After a wrong argument the scores are zero, but the current mode is kept so that Leave
        // can still start the right kind of game.
        Result = Arg as ResultInfo ?? new() { GameMode = GameMode.Instance.CurGameMode };
        isExiting = false;
        isNoMoreMoveEnd = false;
        // Read before the flag is marked in the next statement; the other way round, no showing
        // would count as the first.
        FirstShowing = !Env.Flag(FirstResultFlag);
        Env.Mark(FirstResultFlag);
        UI.Reset();
        Run(ShowBeforeNoMoreMoves());
    }

    /// <summary>
    /// A new best score counts only if its effect has been played as well.
    /// </summary>
    protected bool IsRecord => Result is { CreateBestRecord: true, AlreadyPlayBestEffect: true };

    protected virtual bool ShouldPlayRanking() => FirstShowing || IsRecord;

    protected virtual float ShadeAlpha => .703125f;

    IEnumerator<Wait> ShowBeforeNoMoreMoves()
    {
        yield return Wait.Seconds(1); // Lets the player see the last move.
        UI.NoMoreMoves.Play();
        AudioPlayer.PlayAudio(GameAudioType.AudioNoMoreMoves);
        // Lasts as long as the banner. Darken deactivates the banner, so a shorter wait would cut
        // off its fade-out.
        yield return Wait.Seconds(1.5f);
        UI.Darken(ShadeAlpha);
        if (ShouldPlayRanking())
            ShowMiniLeaderBoard();
        else
        {
            ShowMainBoard();
            AnalyticsCommon.SendScrShow(ScreenName, UISourceType.MainScr);
        }
    }

    void ShowMiniLeaderBoard()
    {
        var leaderboard = UI.LeaderBoard.Add(new LeaderboardWidget());
        // Hooked up before the widget gets its scores, because on this path its disappearance is
        // what brings up the main board.
        leaderboard.DisAppearAction += ShowMainBoard;
        InitWidget(leaderboard);
        AnalyticsCommon.SendScrShow("leaderboard_ui_scr", UISourceType.MainScr);
        UI.PlayRecordEffect();
    }

    protected virtual void InitWidget(LeaderboardWidget leaderboard) =>
        leaderboard.Apply(Result.BestScore, Result.PrevBestScore);

    protected virtual void ShowMainBoard()
    {
        UI.MainBoard.Active = true;
        ShowContent();
        PlayInAnimation();
    }

    protected abstract void ShowContent();

    static bool HasFirstGameHint =>
        GameInfo.Instance.NewGameCount == 1 && Env.IsSameOrLaterLaunchVersion(Const.Versions.V1_3_0);

    protected void ShowButtons() => UI.ShowButtons(HasFirstGameHint);

    protected override void OnInAnimationFinished() => OnBoardAnimEnd();

    /// <summary>Shows the rating prompt and the ads that follow a game. Only then does the back key work.</summary>
    void OnBoardAnimEnd()
    {
        isNoMoreMoveEnd = true;
        var askedToRate = CheckAndroidRateUs();
        GameManager.Instance.ShowInterAd(isNewGame: false, null);
        // The first-game hint and the video offer share one place on the page, so a result with
        // the hint ends here, without the offer or the native banner.
        if (HasFirstGameHint)
            return;
        UI.VideoWidget.Apply(Result.CurScore, Result.BestScore, Result.GameMode);
        if (!askedToRate)
            ShowNativeBanner();
    }

    /// <summary>
    /// Asks for a rating after the first day's second game, or from day 15 on. Returns whether the dialog opened.
    /// </summary>
    static bool CheckAndroidRateUs()
    {
        var days = Env.DaysSinceFirstLaunch();
        var due =
            days >= 15
            || days == 1 && GameStatistics.Instance.Query(GameStatistics.Group.DAY, DataKind.GAME_TIMES_END) == 2;
        if (!due || RateLogic.NoPuzzleRateIsShowed() || RateLogic.IsNoNeed())
            return false;
        UIManager.Instance.ShowAndroidRateUs("ending", null);
        // Checks whether the dialog is really open, because the caller leaves out the native
        // banner only in that case.
        return UIManager.Instance.IsUIOpened(UIType.Rate);
    }

    void ShowNativeBanner() => UI.NativeBannerWidget.Show(UIType.Result, new(675, 1032), new(0, -51), new(-1, 40));

    void ClickContinue()
    {
        AnalyticsBtnClick.Click("restart_btn", ScreenName);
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
        // Stops routines that are still waiting, such as the one that shows the buttons, so they
        // do not act during the fade-out.
        StopRoutines();
        UI.NativeBannerWidget.Hide();
        PlayOutAnimation();
        // The finished game is ended with its own scores before the manager starts the next one.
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

    protected override void OnClose()
    {
        StopRoutines();
        UI.VideoWidget.DisApply();
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);

    void OnReviewPointerDown()
    {
        UI.ReviewFadeGroup.Alpha = 0;
        UI.NativeBannerWidget.Hide();
        AudioPlayer.PlayAudio(GameAudioType.AudioClick);
        AnalyticsBtnClick.Click("view_btn", ScreenName);
    }

    void OnReviewPointerUp()
    {
        // Also runs on lost input, when the button may not have been held. Full alpha then means
        // there is nothing to restore, and the native banner must not be shown.
        if (UI.ReviewFadeGroup.Alpha == 1)
            return;
        UI.ReviewFadeGroup.Alpha = 1;
        ShowNativeBanner();
    }

    protected override void OnInputLost() => OnReviewPointerUp();
}
