/*
 * Drives the home page: it wires the buttons, opens other pages and dialogs, and keeps badges,
 * counters and the dock up to date. OnCreate sets the click actions, and OnShow refreshes the page
 * on each visit. Between visits' refreshes, events registered in AddEvents redraw single areas,
 * while OnUpdate polls what also changes with time. The selected mode is held in a field until
 * StartGame hands it to GameMode. What AddEvents registers, RemoveEvents must take back.
 */
using Game.Ads;
using Game.Analytics.Actions;
using Game.Analytics.Experiments;
using Game.Analytics.Growth;
using Game.Analytics.Senders;
using Game.Events;
using Game.Events.Medals;
using Game.Foundation.Commands;
using Game.Modes;
using Game.Modes.Puzzle;
using Game.Online.Ranks;
using Game.Progression.Wheel;
using Game.Props.Rotate;
using Game.Surveys;
using Game.Surveys.Chat;

namespace Game.Home;

public sealed class HomePageLogic : BaseUI<HomePageUI>
{
    /// <summary>
    /// Follows the toggle: OnShow copies its selection and the change action updates it. StartGame
    /// reads this field, not the toggle.
    /// </summary>
    EGameMode curSelectMode = EGameMode.Tradition;

    protected override void OnCreate()
    {
        UI.Start.actionClick = StartGame;
        UI.Settings.actionClick = OpenMenu;
        UI.Leaderboard.actionClick = OpenLeaderboard;
        UI.Feedback.actionClick = static () => Open(UIType.Feedback);
        UI.Medals.actionClick = OpenCollection;
        UI.TotalScore.actionClick = OpenStatistics;
        UI.Dock.GetPuzzleEntry().SetClickAction(OpenPuzzles);
        UI.ModeToggle.AddChangeModeAction(mode => curSelectMode = mode);
    }

    protected override void AddEvents()
    {
        EventBus.Register(this, EventDef.PUZZLE_EXPIRED, _ => PuzzleManager.Instance.ShowGuideForDailyAdd());
        EventBus.Register(this, EventDef.PUZZLE_UPDATE, _ => ShowDock());
        EventBus.Register(this, EventDef.ActivityReady, _ => ShowDock());
        EventBus.Register(this, TimeManager.DAY_CHANGED, _ => ShowDock()); // events open on the third day
        EventBus.Register(this, EventDef.MedalUpdate, _ => ShowMedals());
        EventBus.Register(this, EventDef.EventMsgChange, _ => ShowMessages());
        // This listener is not tied to an owner as the EventBus ones are, so RemoveEvents has to
        // remove it separately, with the same method.
        RotateManager.Instance.AddRotateCountListener(OnRotateCount);
    }

    protected override void RemoveEvents()
    {
        EventBus.Unregister(this);
        RotateManager.Instance.RemoveRotateCountListener(OnRotateCount);
    }

    protected override void OnShow(bool reshow)
    {
        AudioHelper.PlayMusic(EGameMode.None);
        UI.FingerMask.Active = false;
        ShowMedals();
        UI.RotateItems.Count = RotateManager.Instance.ItemCount;
        Analyze.Get<GlobalAnalyze>().EnterHomePage();
        AnalyticsCommon.SendScrShow("home_scr", Source);
        // Apply comes before the selection is read, so that the field takes the mode the toggle
        // settles on for this visit.
        UI.ModeToggle.Apply();
        curSelectMode = UI.ModeToggle.SelectedMode;
        PopOneDialog();
        ShowDock();
        ShowMessages();
        UI.FadeContentIn();
    }

    protected override void OnClose()
    {
        // The bubble is a UI of its own and would not go away with this page.
        UIManager.Instance.Close(UIType.TotalScoreBubble);
        // ShowDock applies the dock on every refresh, so several Apply calls in one visit are
        // matched by this single DisApply.
        UI.Dock.DisApply();
        UI.ModeToggle.DisApply();
    }

    // These two also change with the time, and through the menu.
    protected override void OnUpdate()
    {
        if (!IsActive)
            return;
        // The free item becomes due by the clock alone, with no event to announce it, so it is
        // checked on each update.
        ShowFreeRotate();
        UI.LeaderboardNew.Active = RankManager.Instance.HasNewRankFlag();
    }

    /// <summary>
    /// Lets callers find a node by its role without knowing the view's layout. Types that this page
    /// does not offer give null.
    /// </summary>
    public override Node? GetExposedTrans(UIExposeTransType type) =>
        type switch
        {
            UIExposeTransType.HomePage_RotateButton => UI.RotateItems,
            UIExposeTransType.HomePage_RotateNumText => UI.RotateItems.Number,
            UIExposeTransType.HomePage_PUZZLE_BTN => UI.Dock.GetPuzzleEntry(),
            _ => null,
        };

    public void ShowSurveyIcon(bool isShow, SurveyController? controller)
    {
        // A call that repeats the present state ends here, so a different controller passed while
        // the icon is visible is not taken over.
        if (UI.SurveyIcon.Active == isShow)
            return;
        UI.SurveyIcon.Active = isShow;
        if (!isShow)
            return;
        UI.SurveyIcon.Controller = controller;
        UI.SurveyIcon.PlayShowAni();
    }

    /// <summary>Asks the areas, by priority, for a dialog to show; at most one opens per visit.</summary>
    static void PopOneDialog()
    {
        if (UIManager.Instance.IsUIOpened(UIType.PreloadAD))
            return; // an ad is on its way, and what is due comes with the next visit
        CommandManager.Instance.Execute(CommandDefine.HomeDialogPop, ReceiverType.AnyReceived);
        // Once the dialogs have been asked, DailyRewardHandler no longer takes part unless it is
        // registered again. The early return above skips this, so after a pending ad it can still
        // have its turn.
        CommandManager.Instance.RemoveCommandExecutor(CommandDefine.HomeDialogPop, DailyRewardHandler.Instance);
    }

    void ShowMedals()
    {
        UI.MedalNew.Active = MedalManager.Instance.HasNewMedal();
        UI.Medals.Active = MedalManager.Instance.GetCollectedMedals().Count > 0;
    }

    void OnRotateCount(RotateSourceType source, int change)
    {
        // Changes from SessionFree leave the number alone. For other sources the total is read
        // anew instead of adding the change, so a missed call cannot make it drift.
        if (source != RotateSourceType.SessionFree)
            UI.RotateItems.Count = RotateManager.Instance.ItemCount;
    }

    /// <summary>
    /// Free is set when the later of two times has passed: the next free ad and, only while the
    /// limit is reached, the refresh of that limit. With times 5000 and 9000 and the clock at 7000,
    /// the item is free without the limit but not with it.
    /// </summary>
    void ShowFreeRotate()
    {
        var rotate = RotateManager.Instance;
        var next = rotate.NextFreeAdTimeStamp;
        if (rotate.IsFreeRotateLimited())
            next = Math.Max(next, rotate.GetFreeRotateRefreshTimeStampMs());
        UI.RotateItems.Free = next <= App.Clock.Now.TimestampMs();
    }

    void ShowMessages() => UI.FeedbackNew.Active = AIHelpManager.Instance.GetMsgCount() > 0;

    /// <summary>
    /// Safe to repeat, as it reads the whole state from the managers each time. Either a current
    /// activity or an active puzzle is enough for the portrait layout, and without an activity the
    /// activity node receives null.
    /// </summary>
    void ShowDock()
    {
        var activity = ActivityManager.Instance.GetCurrentPlayer();
        UI.Dock.Apply();
        UI.Dock.SetPortrait(activity != null || PuzzleManager.Instance.PuzzleIsActived())
            .SetExchangeAvailable(!GameABTest.IsStarPot());
        UI.Dock.GetActivityNode().SetActivity(activity?.GetActivitySwitch());
        ShowPuzzles();
        UI.Dock.UpdatePortraitRotate();
    }

    void ShowPuzzles()
    {
        var left = PuzzleManager.Instance.GetUnCompletePuzzleCount();
        var entry = UI.Dock.GetPuzzleEntry();
        entry.SetState(PuzzleManager.Instance.PuzzleIsActived());
        entry.SetPuzzleCount(left);
        entry.SetLeftTime(PuzzleManager.Instance.GetPuzzleLeftSeconds());
    }

    void StartGame()
    {
        UI.Dock.StopAllEffects();
        AnalyticsBtnClick.Click("start_game_btn", "home_scr");
        // The callback reads curSelectMode when it runs, not at the click.
        UIManager.Instance.StartTransformUI(
            new(() =>
            {
                GameMode.Instance.ChangeMode(curSelectMode);
                // Must follow ChangeMode, since it asks for the controller of the mode that is
                // current by then. There may be none, hence the null check.
                GameMode.Instance.GetCurrentGameController()?.RestartModeEnterAnim();
                UIManager.Instance.Close(Type);
                AnalyticsCommon.SendScrShow("main_scr", UISourceType.HomeScr);
                // Only modes other than Tradition show this ad, and only within the experiment.
                if (GameMode.Instance.CurGameMode != EGameMode.Tradition && GameABTest.IsKeepOnInter())
                    GameAdManager.Instance.ShowInterAd(GameAdsDefine.Position.KeepOnInter, null);
            })
        );
    }

    void OpenMenu()
    {
        // Both types lead to the same menu; MenuBgm is the one for builds with music, and
        // SettingLogic treats the two alike.
        Open(AudioHelper.HasMusic() ? UIType.MenuBgm : UIType.Menu);
        AnalyticsBtnClick.Click("menu_btn", "home_scr");
    }

    void OpenLeaderboard()
    {
        AnalyticsBtnClick.Click("leaderboard_btn", "home_scr");
        Open(UIType.RankBoard);
    }

    void OpenPuzzles()
    {
        AnalyticsBtnClick.Click("puzzle_btn", "home_scr");
        Open(UIType.Puzzle_Task, 0);
    }

    /// <summary>
    /// Shared route for dialogs opened by a tap here, so that they all report the home screen as
    /// source and play the same sound.
    /// </summary>
    static void Open(UIType type, object? arg = null) =>
        UIManager.Instance.Show(type, arg, UISourceType.HomeScr, UIActiveType.UserClick, GameAudioType.AudioDlgShow);

    void OpenCollection()
    {
        // Hides the badge at once. The next ShowMedals asks MedalManager again, so it returns if a
        // medal still counts as new.
        UI.MedalNew.Active = false;
        UIManager.Instance.StartTransformUI(
            new(static () => UIManager.Instance.Show(UIType.CollectionPage, false), Duration: .2f)
        );
    }

    static void OpenStatistics()
    {
        AnalyticsBtnClick.Click("lifetime_score_h_btn", "home_scr");
        // The bubble goes first, so that it does not stay above the statistics.
        UIManager.Instance.Close(UIType.TotalScoreBubble);
        UIManager.Instance.Show(UIType.StatisticsData, audioType: GameAudioType.AudioDlgShow);
    }
}
