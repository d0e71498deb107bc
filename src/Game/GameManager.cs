/*
 * Runs the game once start-up has created the other managers. Waking opens the first mode and page
 * and sets IsReady at the end; from then on it ticks several managers every frame and saves
 * progress when the app pauses or quits. It also carries out steps that span several managers,
 * such as showing an ad or ending a tutorial, and lets the current mode decide which manager
 * answers. SaveDataBeforeAdShow, SaveData and the pause handler share one flag, which keeps an ad
 * from causing a second save.
 */
using System.Globalization;
using Game.Ads;
using Game.Ads.Counters;
using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Analytics.Sessions;
using Game.Board.Pieces;
using Game.Events;
using Game.Modes;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Modes.Puzzle;
using Game.Modes.Puzzle.Hints;
using Game.Platform.Attribution;
using Game.Platform.Links;
using Game.Platform.Notifications;
using Game.Platform.Tracking;
using Game.Progression.Keys;
using Game.Progression.Statistics;
using Game.Progression.Wheel;
using Game.Props;
using Game.Props.Effects;
using Game.Props.Rotate;
using Game.Records;
using Game.Tutorials;

namespace Game;

/// <summary>Chooses the first mode and page, ticks the managers, and saves everything on pause and quit.</summary>
public sealed class GameManager : Manager<GameManager>
{
    /// <summary>
    /// True from the save before an ad until the next save or until half a second has passed,
    /// whichever comes first.
    /// </summary>
    bool savedDataBeforeAdSession;

    /// <summary>False when opening the first mode and page threw.</summary>
    public bool IsReady { get; private set; }

    protected override void OnWake()
    {
        GlobalSettings.Apply();
        // Comes before ChooseFirstMode, which asks the puzzle manager whether a puzzle was left
        // open.
        PuzzleManager.Instance.Init();
        ChooseFirstMode();
        foreach (var step in (ReadOnlySpan<string>)["Begin", "LoadGame", "ShowPlayPage", "InitBlockManager"])
            StateTagManager.SetState("GameManagerAwake_" + step);
        BlockRotateRelationships.Instance.Init();
        BoardEffectManager.Instance.LoadEffect(UIManager.Instance.UICanvas);
        GameStatistics.Instance.DataEvent += OnData;
        AnalyticsDeviceInfo.SendDeviceInfo();
        // Set last, so an exception in any step above leaves it false and GameInit fails the app.
        IsReady = true;
    }

    /// <summary>
    /// The statistics would otherwise keep a reference to this handler after the manager is gone.
    /// </summary>
    protected override void OnDestroy() => GameStatistics.Instance.DataEvent -= OnData;

    static void OnData(DataKind kind, int value, int parameter)
    {
        if (kind == DataKind.RECORD)
            Env.RateUsRequestCount++;
    }

    static void ChooseFirstMode()
    {
        var inPuzzle = PuzzleManager.Instance.CheckLastPuzzle();
        var guiding = GameABTest.IsGuideTeaching()
            ? GuideManager.Instance.HasTutorialForInit
            : !MainTutorialStage.FinishTutorial;
        // An open puzzle wins over the guide, and the guide over the stored score mode. A new
        // player without a puzzle thus starts in Tradition, whatever ScoreMode says.
        GameMode.Instance.ChangeMode(
            inPuzzle ? EGameMode.Puzzle
            : guiding ? EGameMode.Tradition
            : GameMode.Instance.ScoreMode
        );
        // A guided player goes straight to the board, without the home page.
        if (guiding)
            return;
        // A resumed puzzle also skips the home page; the score mode is noted as the last mode
        // instead, as no other mode was opened before the puzzle.
        if (inPuzzle)
            GameMode.Instance.InitLastGameMode(GameMode.Instance.ScoreMode);
        else
            UIManager.Instance.Show(
                UIType.HomePage,
                "splash",
                UISourceType.LoadingScr,
                UIActiveType.Auto,
                GameAudioType.AudioDlgShow
            );
    }

    protected override void OnStart()
    {
        StateTagManager.SetState("GameManagerAwake_InitNotification");
        GameNotification.Create().Init();
        // Brings the stored top score up to date with the best score of the mode just opened, so
        // it has to follow ChooseFirstMode.
        ReportScoreToLeaderBoard(GetBestScore());
    }

    protected override void OnUpdate()
    {
        SchedulerFuture.Instance.Update();
        GameAdManager.Instance.Update();
        ActivityManager.Instance.Update();
        KeyExchangeManager.Instance.Tick();
        PuzzleHintManager.Instance.Tick();
    }

    protected override void OnAppPause(bool paused)
    {
        if (!paused)
            DeepLinkManager.Instance.OnApplicationEnter();
        GameNotification.Instance.OnApplicationPause(paused, GetBestScore());
        // The pause that an ad causes is skipped, since SaveDataBeforeAdShow has just saved. The
        // notifications are told of it all the same.
        if (paused && !savedDataBeforeAdSession)
            SaveData();
    }

    protected override void OnAppQuit()
    {
        // Quitting is treated as a pause for the notifications, so they are prepared in either
        // case.
        GameNotification.Instance.OnApplicationPause(true, GetBestScore());
        SaveData();
    }

    public void SaveData()
    {
        // Cleared even when the tutorial stops the save below. SaveDataBeforeAdShow must therefore
        // set the flag after calling this, not before.
        savedDataBeforeAdSession = false;
        if (GuideManager.Instance.IsTutorialRunning)
            return; // the next start repeats the moves since the guide last saved
        GameInfo.Instance.SaveGame();
        GameStatistics.Instance.Flush();
        PuzzleManager.Instance.SaveData();
        TraditionalManager.Instance.SaveData();
        HellManager.Instance.SaveData();
        StaticsDataManager.Instance.Save();
        PropManager.Instance.SaveData();
        DailyRewardHandler.Instance.SaveStorage();
        ActivityManager.Instance.SaveActivityProcess();
        RoundStepInfo.SaveData();
        TotalScoreManager.Instance.Save();
    }

    /// <summary>Saves now and skips the save at the pause that the ad is about to cause.</summary>
    public void SaveDataBeforeAdShow()
    {
        SaveData();
        savedDataBeforeAdSession = true;
        Run(ForgetAdSession());
    }

    IEnumerator<Wait> ForgetAdSession()
    {
        // If the ad never pauses the app, the flag lapses, so that a later, real pause saves
        // again.
        yield return Wait.Seconds(.5f);
        savedDataBeforeAdSession = false;
    }

    /// <summary>
    /// The callback gets false when a new player is spared the ad, so a caller that waits for it
    /// can go on. Players from a low campaign see ads even when new.
    /// </summary>
    public void ShowInterAd(bool isNewGame, Action<bool>? isShowed)
    {
        if (AFConversionManager.IsLowCampaign() || !Env.IsNewUser)
            GameAdManager.Instance.ShowInterAd(GetInterPosition(isNewGame), isShowed);
        else
            isShowed?.Invoke(false);
    }

    public static string GetInterPosition(bool isNewGame) =>
        isNewGame ? GameAdsDefine.Position.StartGameInter : GameAdsDefine.Position.EndGameInter;

    /// <summary>
    /// Hell has its own best score; every other mode, puzzles included, gives the traditional one.
    /// </summary>
    public int GetBestScore() =>
        GameMode.Instance.CurGameMode == EGameMode.Hell
            ? HellManager.Instance.GetBestScore()
            : TraditionalManager.Instance.GetBestScore();

    /// <summary>Raises the stored top score of all modes; a lower score is ignored.</summary>
    public void ReportScoreToLeaderBoard(long score)
    {
        // With "1200" stored, 1500 replaces it, while 900 and 1200 change nothing. Text that is
        // not a number counts as no score, so any score replaces it.
        if (!long.TryParse(Env.TopScore, CultureInfo.InvariantCulture, out var top) || top < score)
            Env.TopScore = score.ToString(CultureInfo.InvariantCulture);
    }

    public void OnTutorialComplete(bool isSkip) => Run(AfterTutorial(isSkip));

    IEnumerator<Wait> AfterTutorial(bool isSkip)
    {
        // The pause follows a completed tutorial only; a skipped one is stopped at once.
        if (!isSkip)
            yield return Wait.Seconds(.5f);
        StopTutorial();
        // GameInit reports SCREEN_SPLASH once per start, so a total of 1 means that this is the
        // first launch.
        var firstLaunch = GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, DataKind.SCREEN_SPLASH) == 1;
        // Ads are held back only if all three hold: the ad test is on, the player is not from a
        // low campaign, and this is the first launch.
        if (!GameABTest.IsAdTest() || AFConversionManager.IsLowCampaign() || !firstLaunch)
            yield return Run(GameAdManager.Instance.LoadAdsAfterTutorial());
        AnalyticsCommon.SendScrShow("main_scr", UISourceType.GuideScr);
    }

    public static void StopTutorial()
    {
        // Modes other than these two have no tutorial to stop here.
        if (GameMode.Instance.CurGameMode == EGameMode.Hell)
            HellManager.Instance.StopTutorial();
        else if (GameMode.Instance.CurGameMode == EGameMode.Tradition)
            TraditionalManager.Instance.StopTutorial();
    }

    /// <summary>Asks for the tracking permission, on phones that require it.</summary>
    public static void RequestIOSRights() => AdTrackerManager.Instance.StartAgreeGuide(GameNotification.Instance.Init);

    public void Quit() => App.Quit();

    /// <summary>Starts pending tutorials. Called once the board has animated in.</summary>
    public static void StartTutorial()
    {
        StateTagManager.SetState("GameManagerAwake_StartGameCall");
        if (GameTutorial.Exists)
        {
            StateTagManager.SetState("GameManagerAwake_StartTutorial");
            GuideManager.Instance.CheckAllTutorials();
        }
        // Checked even when there is no GameTutorial, as the rotation tutorial belongs to
        // RotateManager.
        RotateManager.Instance.CheckCanStartRotateTutorial();
    }
}
