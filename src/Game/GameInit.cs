/*
 * Brings the game up in two phases. OnWake connects the layers and creates the basic services at
 * once; OnStart then runs a routine that is spread over frames, so that the loading screen can
 * draw. Start prepares the experiments, the loading screen and the tables, and Startup goes on
 * with the privacy policy, the device's services, the saved data, the managers and the first page.
 * StartOrFail wraps both and ends the app if no ready GameManager comes out of them. Each stage
 * uses what earlier ones created, so moving a step means checking what it needs.
 */
using Game.Ads;
using Game.Ads.Interstitials;
using Game.Analytics;
using Game.Analytics.Actions;
using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Analytics.Growth;
using Game.Analytics.Senders;
using Game.Analytics.Sessions;
using Game.Board;
using Game.Board.Pieces;
using Game.Debugging.Cheats;
using Game.Events;
using Game.Events.Guides;
using Game.Events.LevelPages;
using Game.Events.Medals;
using Game.Events.Play.Panels;
using Game.Foundation.Commands;
using Game.Home;
using Game.Legacy;
using Game.Modes;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Modes.Puzzle;
using Game.Modes.Tray;
using Game.Online.Accounts;
using Game.Online.Backup;
using Game.Online.Ranks;
using Game.Online.Ranks.Simulated;
using Game.Platform.Attribution;
using Game.Platform.Crashes;
using Game.Platform.DeviceTools;
using Game.Platform.Intents;
using Game.Platform.Links;
using Game.Platform.NativeApi;
using Game.Platform.Privacy;
using Game.Platform.Startup;
using Game.Platform.Tracking;
using Game.Progression.Jigsaw;
using Game.Progression.Keys;
using Game.Progression.Statistics;
using Game.Progression.Today;
using Game.Progression.Wheel;
using Game.Props;
using Game.Props.Effects;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Records;
using Game.Shell;
using Game.Shell.Assets;
using Game.Surveys;
using Game.Surveys.Chat;
using Game.Surveys.Questionnaire;
using Game.Tutorials;

namespace Game;

/// <summary>
/// Starts the game over several frames and ends by creating the <see cref="GameManager"/>. The wait for the device's
/// services times out, so that they cannot keep the player from the board.
/// </summary>
public sealed class GameInit : Component
{
    const float TimeoutSeconds = 5;

    /// <summary>
    /// Set by ShowLoading in Start, before Startup begins; the uses with "!" rely on that order.
    /// HideLoading destroys the node but leaves the field set, so nothing should use it afterwards.
    /// </summary>
    LoadingUI? loading;
    /// <summary>
    /// Set when the answer to QueryGeography arrives, and read once, for the region event; until
    /// then the event carries state 0.
    /// </summary>
    bool geographyInfoArrived;

    /// <summary>
    /// Upper case, so that comparisons such as the one with "US" do not depend on how the country
    /// was written. Null when the country is not known.
    /// </summary>
    static string? Country => ABTestManager.GetCountry()?.ToUpperInvariant();

    /// <summary>Lets the lower layers reach the areas above them. Tests and tools that skip start-up call it themselves.</summary>
    public static void ConnectLayers()
    {
        FoundationHost.Connect(new GameFoundationHost());
        BoardHost.Connect(new GameBoardHost());
        ShellHost.Connect(new GameShellHost());
    }

    public static void AddDebugTool() => CheatManager.Init();

    protected override void OnWake()
    {
        // Comes first, so that nothing created below can find a host missing.
        ConnectLayers();
        _ = Scheduler.Instance; // creates it, so that delayed calls run from now on
        AssetManager.Create(new AssetSettings().SetMainAssetBundlePath(Bundle.MainBundlePath));
        DontDestory.Create();
        CrashReporter.Init();
        AnalyticsPrefMonitor.Init();
        App.Root.Add(new AndroidIntentMono());
        if (App.Settings.Debug)
            AddDebugTool(); // before the screens, so that the console gets Escape first
        UIManager.Create();
        GameTutorial.Create();
    }

    /// <summary>
    /// Begins only after OnWake, so the routine can count on the scheduler, the crash reporter and
    /// the UI manager.
    /// </summary>
    protected override void OnStart() => Run(StartOrFail());

    // An exception ends only its routine, which would leave the player before the loading screen for ever.
    IEnumerator<Wait> StartOrFail()
    {
        // Control comes back here whether Start finished, broke off or threw, so the check below
        // covers every ending. The first logged error is given as the reason, since later ones may
        // only follow from it.
        yield return Run(Start());
        if (!App.WantsToQuit && !(GameManager.Exists && GameManager.Instance.IsReady))
            App.Fail(App.Log.Errors.FirstOrDefault().Text);
    }

    IEnumerator<Wait> Start()
    {
        Env.Init();
        GameAnalytics.Init(new());
        AFConversionManager.Get().Init();
        AnalyticsSes.InitSesId();
        // Waited for, because later steps read the experiments, such as the choice of a slogan in
        // Startup.
        yield return Run(GameABTest.Init(false));
        GameABTest.Request();

        ShowLoading();
        SDKManager.Create();
        SDKManager.Instance.InitLuid();
        SDKManager.Instance.InitAnalyze();
        SDKManager.Instance.InitPushSDK();
        AnalyticsCommon.SendScrShow("splash_scr", UISourceType.AppStart);
        yield return Wait.Frame;

        ResourceManager.Create();
        // LoadTables has already told the app to fail, so the routine just ends and Startup never
        // touches the missing tables.
        if (!LoadTables())
            yield break;
        yield return Wait.Frame;

        UIManager.Instance.InitUiInfoAttributes(Screens.All);
        yield return Run(Startup());
    }

    IEnumerator<Wait> Startup()
    {
        AnalyticsCommon.SendScrShow("loading_scr", UISourceType.SplashScr);
        AnalyticsPrefMonitor.SendPerfMonitor("splash_scr");
        yield return Wait.Frame;

        StateTagManager.SetState("GameStart_BeginInitAbtest");
        // Holds start-up until the policy check is over, so the device's services below are not
        // initialised before it. The dialog sits on the loading screen, which must therefore exist
        // by now.
        yield return Run(WaitCheckPrivacyPolicy());

        StartLoadTipCountDown();
        WarmUp.Start(App);
        StateTagManager.SetState("GameStart_InitSDK");
        // A timeout is not an error here: the routine is stopped and start-up goes on with
        // whatever was initialised by then.
        yield return WithTimeout(Run(SDKManager.Instance.Init()), "the device's services");

        // The saved game and round are read before the managers are created, so that these can
        // find them when they wake.
        GameInfo.LoadGame();
        RoundInfo.LoadRound();
        RoundStepInfo.LoadRound();
        yield return Wait.Frame;

        StateTagManager.SetState("GameStart_CreateManager");
        CreateManagers();
        yield return Wait.Frame;

        // Not waited for, so slow ads cannot hold up the first page. The routine itself waits
        // until the UI manager reports the game module as ready.
        Run(InitAndLoadAds());
        Analyze.Get<GlobalAnalyze>().Init();
        // Counted once per start; GameManager later takes an all-time count of 1 to mean the first
        // launch.
        GameStatistics.Instance.Report(DataKind.SCREEN_SPLASH, 1, -1);
        StateTagManager.SetState("GameStart_BeginSocialLogin");
        yield return Wait.Frame;

        AudioPlayer.Init();
        DeepLinkManager.Create();
        AIHelpManager.Create().Init();
        // Keeps the slogan up for its minimum time. If loading took longer than that, the loop
        // ends at once.
        if (GameABTest.IsSlogan() || GameABTest.IsJpSlogan())
            while (loading!.GetSloganShowTime() < Const.WAITING_SLOGAN_TIME)
                yield return Wait.Frame;
        yield return Wait.Seconds(1);
        loading!.FadeContentOut();
        yield return Wait.Seconds(.5f);

        HideLoading();
        // Created last, because waking it opens the first mode and page, which needs the managers
        // made in CreateManagers. If that fails, IsReady stays false and StartOrFail reports it.
        GameManager.Create();
        UIManager.Instance.OnInit();
        yield return Wait.Frame;
        AndroidNativeBridge.ReportFullyDrawn();
    }

    void ShowLoading() => loading = App.Root.Add(new LoadingUI());

    void StartLoadTipCountDown() => loading!.StartCountDown();

    void HideLoading()
    {
        AnalyticsPrefMonitor.SendPerfMonitor("loading_scr");
        loading!.Destroy();
    }

    // The game cannot run with missing or damaged tables, so it quits.
    bool LoadTables()
    {
        // Only failures to read or accept the files are turned into advice for the player. Any
        // other exception ends Start, and StartOrFail then fails the app.
        try
        {
            ConfigLoadManager.Init();
            ConfigManager.Initialize();
            return true;
        }
        catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            var reason = $"{ContentFile.Advice} {e.Message}";
            App.Log.Error(reason, stack: "");
            App.Fail(reason);
            return false;
        }
    }

    /// <summary>Waits for a routine, and stops it after the timeout.</summary>
    Wait WithTimeout(Routine work, string what)
    {
        // With the clock at 12 when the wait begins, the work has until 17. Completion is tested
        // before the deadline, so work that is done by the check at 17 or later still counts as
        // finished and brings no warning.
        var until = App.Clock.Time + TimeoutSeconds; // game time, since the work stands still while minimised
        return Wait.Until(() =>
        {
            if (work.Done)
                return true;
            if (App.Clock.Time < until)
                return false;
            App.Log.Warn($"[GameInit] {what} did not answer within {TimeoutSeconds} s: going on without");
            work.Stop();
            return true;
        });
    }

    /// <summary>The order matters: later managers use earlier ones.</summary>
    static void CreateManagers()
    {
        RoundEndAdHandler.Init();
        Auth2Manager.Create();
        DataBackupHandler.Init();
        CommandManager.Create();
        BlockPool.Create();
        GuideManager.Create().Init();
        TodayScoreManager.Create();
        SingleGameScoreManager.Create();
        ScorePanels.RegisterTemplates();
        Templates.Register(BoxItemUI.TemplatePath, static () => new BoxItemUI());
        HolderManager.Create();
        PropManager.Create();
        JigsawManager.Create();
        RotateManager.Create();
        NativeApiManager.Create();
        QuestionManager.Create();
        BlockRotateRelationships.Create();
        TraditionalManager.Create();
        HellManager.Create();
        PuzzleManager.Create();
        TimeManager.Create();
        GameMode.Create();
        NewbieTargetStatistics.Init();
        KeyExchangeManager.Create();
        BoardEffectManager.Create();
        DummyLeaderBoardManager.Create();
        RankManager.Create();
        AdTrackerManager.Create().Init();
        SerializeDataManager.Create().Init();
        GamePlayManager.Create().Init();
        GuideTemplates.Register();
        MedalManager.Create().Init();
        SurveyManager.Create();
        ActivityLevelPageLogic.RegisterBuilders();
        ActivityManager.Create().Init();
        DailyRewardHandler.Create();
        TotalScoreManager.Create();
        ClickEffectManager.Create();
        SaveWarning.Create();
    }

    public void QueryGeography() => PrivacyPolicyManager.QueryGeography(Country, _ => geographyInfoArrived = true);

    /// <summary>
    /// Not an iterator itself: the region event is sent as soon as this is called, and the returned
    /// routine is the policy check, for the caller to wait on.
    /// </summary>
    IEnumerator<Wait> WaitCheckPrivacyPolicy()
    {
        const string sentFlag = "has-send-ip-status";
        if (Country == "US" && !Env.Flag(sentFlag))
        {
            // Marked so that the event is not sent again while the flag is kept.
            Env.Mark(sentFlag);
            GameAnalytics.SendEvent("ip_region_status", new() { ["state"] = geographyInfoArrived ? "1" : "0" });
        }
        return PrivacyPolicyManager.CheckCustomPolicy(Country, ShowPrivacyPolicyDlg);
    }

    /// <summary>
    /// The template has to be registered before the resource manager can build the dialog from it.
    /// </summary>
    void ShowPrivacyPolicyDlg()
    {
        Templates.Register(PrivacyDialogLogic.Template, PrivacyDialogLogic.CreateDialog);
        ResourceManager.Instance.CreateUIComponent(UIType.Privacy, PrivacyDialogLogic.Template, loading!);
        AnalyticsCommon.SendDlgShow("terms_policy_dlg", UIActiveType.Auto, UISourceType.LoadingScr);
    }

    /// <summary>Runs in the background. New players' ads are loaded only after the tutorial.</summary>
    IEnumerator<Wait> InitAndLoadAds()
    {
        yield return Wait.Until(static () => GameAdManager.Instance.Initialized && UIManager.Instance.GameModuleInit);
        // A new player leaves here without ads, unless they came from a low campaign;
        // GameManager's AfterTutorial takes over the loading for them.
        if (Env.IsNewUser && !AFConversionManager.IsLowCampaign())
            yield break;
        GameAdManager.Instance.LoadBannerAds();
        // A returning player who has not finished the main tutorial keeps the ad protection,
        // though the ads are still loaded.
        if (MainTutorialStage.FinishTutorial)
            GameAdManager.Instance.SetAdProtect(false);
        yield return Wait.Frame;
        yield return Run(GameAdManager.Instance.LoadOtherAds());
    }
}
