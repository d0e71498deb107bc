/*
 * Builds the table that ties each UIType to its layer, template path, view, logic and options.
 * Entries go through Page or Dialog, or through a special helper where the view's constructor
 * takes arguments; all of these end in Screen, which completes the path and makes the ScreenInfo.
 * The table holds factories, so building it creates no view or logic. The static usings let
 * entries write bare UIType and UIOption names; where a screen class has the same name as its
 * type, as with CollectionPage, the entry needs the UIType prefix.
 */
using Game.Ads;
using Game.Ads.Offers;
using Game.Events.Collections;
using Game.Events.Guides;
using Game.Events.LevelPages;
using Game.Events.Play;
using Game.Events.Play.Results;
using Game.Home;
using Game.Legacy.Battle.Pages;
using Game.Modes;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Modes.Puzzle;
using Game.Modes.Puzzle.Dialogs;
using Game.Modes.Puzzle.Dialogs.List;
using Game.Modes.Puzzle.Dialogs.Results;
using Game.Modes.Results;
using Game.Modes.Revival;
using Game.Online.Backup.Dialogs;
using Game.Online.Ranks.Dialogs;
using Game.Platform.Reminders;
using Game.Platform.Tracking.Dialogs;
using Game.Progression.Bests;
using Game.Progression.Jigsaw;
using Game.Progression.Keys;
using Game.Progression.Statistics;
using Game.Progression.Today;
using Game.Progression.Trophies;
using Game.Progression.Wheel;
using Game.Props.Holder;
using Game.Props.Magnet;
using Game.Props.Rotate;
using Game.Shell.Dialogs;
using Game.Surveys.Dialogs;
using Game.Surveys.Feedback;
using Game.Surveys.Rating;
using static Game.Shell.Ui.UIOption;
using static Game.Shell.Ui.UIType;

namespace Game;

/// <summary>Lists every screen. The table stands above the areas, so that they need not know one another.</summary>
/// <remarks>
/// Paths are below "Prefab/". One that ends in a slash means the template named like its folder: "Dialog/Toast/" is
/// "Prefab/Dialog/Toast/Toast".
/// </remarks>
public static class Screens
{
    // csharpier-ignore
    public static readonly ScreenInfo[] All =
    [
        // Shell
        Page<TransferPageUI, TransferLogic>(TransferUI, "Page/TransformPage/", Cache | Preload),
        Dialog<ExitConfirmUI, ExitConfirmLogic>(ExitConfirm, "Dialog/ExitConfirmUI/", Cache),
        Dialog<ToastUI, ToastLogic>(UIType.Toast, "Dialog/Toast/"),
        Dialog<PopUpDialogUI, PopUpDialogLogic>(Pop_Up_Dialog, "Dialog/PopUpDialog/"),
        Dialog<BubblePopUpUI, BubblePopUpLogic>(BubblePopUp, "Dialog/BubblePopUp/"),
        Dialog<MaskUI, MaskLogic>(UIType.Mask, "UI/MaskUI/"),
        Dialog<PromptUI, PromptLogic>(Prompt, "Dialog/PromptUI/"),

        // Home
        Page<HomePageUI, HomePageLogic>(HomePage, "Page/HomePage/", Cache),
        MenuDialog(Menu, "Dialog/Menu/", music: false),
        MenuDialog(MenuBgm, "Dialog/Menu/MenuBgm", music: true),
        SettingsDialog(Setting, "Dialog/Settings/", EGameMode.Tradition, music: false),
        SettingsDialog(SettingMusic, "Dialog/Settings/SettingsBgm", EGameMode.Tradition, music: true),
        SettingsDialog(SettingHell, "Dialog/Settings_Hell/", EGameMode.Hell, music: false),
        SettingsDialog(SettingHellMusic, "Dialog/Settings_Hell/Settings_HellBgm", EGameMode.Hell, music: true),
        Dialog<RestartConfirmDialog, RestartConfirmLogic>(RestartConfirm, "Dialog/RestartConfirm/"),
        Dialog<RestartConfirmDialog, RestartConfirmLogic>(RestartConfirmHell, "Dialog/RestartConfirm_Hell/", Cache),
        Dialog<SloganUI, SloganUILogic>(GameSlogan, "Dialog/GameSlogan/ABTestSlogan"),

        // Classic and hard mode
        Page<NormalPlayPageUI, NormalPlayPageLogic>(NormalPlayPage, "Page/PlayPage/PlayPageNormal"),
        Page<HellPlayPageUI, HellPlayPageLogic>(HellPlayPage, "Page/PlayPage/PlayPageHell"),
        Dialog<HellGuideUI, HellGuideLogic>(HellGuide, "Dialog/HellGuide/"),
        Dialog<GameResultUI, ResultLogic>(Result, "Dialog/ResultUI/", Cache),
        Dialog<GameResultUI, ResultLogic>(ResultHell, "Dialog/ResultUI_Hell/", Cache),
        Dialog<NewResultUI, NewResultLogic>(NewResult, "Dialog/ResultUI/NewResult"),
        Dialog<RevivalUI, RevivalLogic>(Revival, "Dialog/Revival/"),

        // Puzzles
        Page<PuzzlePlayPageUI, PuzzlePlayPageLogic>(PuzzlePlayPage, "Page/PlayPage/PlayPagePuzzle"),
        Dialog<PuzzleGuideUI, PuzzleGuideLogic>(Puzzle_Guide, "Puzzle/Dialog/PuzzleGuide/", Cache),
        Dialog<PuzzleTaskUI, PuzzleTaskLogic>(Puzzle_Task, "Puzzle/Dialog/PuzzleTask/", Cache),
        Dialog<PuzzleTaskGuideUI, PuzzleTaskGuideLogic>(Puzzle_TaskGuide, "Puzzle/Dialog/PuzzleTaskGuide/"),
        Dialog<PuzzleHintGuideUI, PuzzleHintGuideLogic>(Puzzle_HintGuide, "Puzzle/Dialog/PuzzleHintGuide/"),
        Dialog<PuzzleResultSucceedUI, PuzzleResultSucceedLogic>(Puzzle_ResultSucceed, "PuzzleResult/PuzzleResultSucceed/", Cache),
        Dialog<PuzzleResultFailedUI, PuzzleResultFailedLogic>(Puzzle_ResultFailed, "PuzzleResult/PuzzleResultFailed/", Cache),
        PuzzleExitDialog(Puzzle_ExitConfirm, "Puzzle/Dialog/PuzzleExitConfirm/", withBox: false),
        PuzzleExitDialog(Puzzle_ExitConfirmBox, "Puzzle/Dialog/PuzzleExitConfirm_Box/", withBox: true),
        Dialog<PuzzleKeyTipsUI, PuzzleKeyTipsLogic>(Puzzle_KeyTips, "Puzzle/Dialog/PuzzleKeyTips/"),

        // Props
        Dialog<RotateGiftUI, RotateGiftLogic>(FirstRotateGift, "Dialog/FirstRotateUI/"),
        Dialog<MagnetPropAdTipUI, MagnetPropAdTipLogic>(MagnetAdTip, "Dialog/MagnetProp/MagnetAdTip"),
        Dialog<MagnetPropTutorialUI, MagnetTutorialLogic>(MagnetTutorial, "Dialog/MagnetProp/MagnetTutorial"),

        // Bests and statistics
        Dialog<DashBoardUI, DashBoardLogic>(DashBoard, "Dialog/DashBoard/"),
        Dialog<NewTrophyUI, TrophyLogic>(Trophy, "Dialog/NewTrophyUI/"),
        Dialog<CalendarUI, CalendarLogic>(Calendar, "Dialog/CalendarUI/"),
        Dialog<TotalScoreBubbleUI, TotalScoreBubbleLogic>(TotalScoreBubble, "Dialog/StatisticsData/TotalScoreBubble"),
        Dialog<StatisticsDataUI, StatisticsDataLogic>(StatisticsData, "Dialog/StatisticsData/"),

        // Gifts and keys
        Dialog<FirstGiftUI, FirstGiftLogic>(FirstGift, "Dialog/FirstGiftUI/"),
        Dialog<RewardGiftUI, RewardGiftLogic>(GiftReward, "Dialog/RewardGift/"),
        Dialog<DailyRewardPopupUI, DailyRewardPopupLogic>(DailyRewardPopup, "Dialog/DailyRewardPopup/"),
        Dialog<KeyExchangeUI, KeyExchangeLogic>(KeyExchange, "Dialog/KeyExchange/"),

        // Jigsaw
        Dialog<GalleryUI, GalleryLogic>(Gallery, "Dialog/Gallery/"),
        Dialog<FirstFragmentUI, FirstFragmentLogic>(UIType.FirstFragmentUI, "Dialog/FirstFragmentUI/"),

        // Ads
        Dialog<PreAdDialogUI, PreAdLoadLogic>(PreloadAD, "Dialog/PreAdDialog/", Cache),
        Dialog<RewardAdFailUI, RewardADFailLogic>(RewardADFail, "UI/RewardAdFailUI/"),

        // Leaderboard and sign-in
        Dialog<RankBoardDialog, RankBoardLogic>(RankBoard, "Dialog/RankBoard/", Cache),
        Dialog<LoginBoardUI, LoginBoardLogic>(LoginBoard, "Dialog/LoginBoard/"),
        Dialog<LoginTipUI, LoginTipLogic>(LoginTip, "Dialog/LoginTip/"),
        Dialog<FaceBookTipUI, FaceBookTipLogic>(FacebookTip, "Dialog/FacebookTip/"),
        Dialog<LoginFbDialogUI, LoginFbDialogLogic>(LoginFbDialog, "Dialog/LoginFbDialog/"),

        // Backup
        Dialog<BackupLogInUI, BackupLogInLogic>(BackupLogin, "Dialog/DataBackup/BackupLogin"),
        Dialog<BackupHomeUI, BackupHomeLogic>(BackupHome, "Dialog/DataBackup/BackupHome"),
        Dialog<BackupNoticeUI, LogInNoticeLogic>(BackupLoginNotice, "Dialog/DataBackup/LogInNotice"),
        Dialog<BackupNoticeUI, GetDataNoticeLogic>(BackupGetDataNotice, "Dialog/DataBackup/GetDataNotice"),
        Dialog<LoadConfirmUI, LoadConfirmLogic>(BackupLoadConfirm, "Dialog/DataBackup/LoadConfirm"),
        Dialog<BackupLoadingUI, LoadingLogic>(BackupLoading, "Dialog/DataBackup/Loading"),
        Dialog<LoadSuccessUI, LoadSuccessLogic>(BackupLoadSuccess, "Dialog/DataBackup/LoadSuccess"),
        Dialog<LoadFailedUI, LoadFailedLogic>(BackupLoadFailed, "Dialog/DataBackup/LoadFailed"),

        // Events
        Page<ActivityPlayPageUI, ActivityPlayPageLogic>(ActivityPlayPage, "Activity/PlayPage/PlayPage_Activity", Cache),
        Dialog<LevelPageFrame, ActivityLevelPageLogic>(UIType.ActivityLevelPage, "Activity/LevelPage/ActivityLevelPage", Cache),
        Dialog<ActivityGuideUI, ActivityGuideLogic>(ActivityGuide, "Activity/GuideDialog/ActivityGuide"),
        Dialog<ActivityTutorialUI, ActivityTutorialDialogLogic>(ActivityTutorial, "Activity/GuideDialog/ActivityTutorial"),
        Dialog<ActivitySuccessUI, ActivitySuccessLogic>(ActivityLevelSucceed, "Activity/ActivityLevelSuccess/"),
        Dialog<ActivityFailureUI, ActivityFailureLogic>(ActivityLevelFailure, "Activity/ActivityLevelFailure/"),
        Dialog<ActivityCompleteUI, ActivityCompleteLogic>(ActivityComplete, "Activity/GuideDialog/ActivityComplete"),
        Dialog<ActivityTimeOverUI, ActivityTimeOverLogic>(ActivityTimeOverDialog, "Activity/GuideDialog/ActivityTimeOver"),

        // Collections
        Dialog<CollectionPage, CollectionPageLogic>(UIType.CollectionPage, "Activity/Collections/CollectionsPage", Cache),
        Dialog<NoCollectionNoticeUI, NoCollectionNoticeLogic>(NoCollectionNotice, "Dialog/Collections/NoCollectionNotice"),

        // Battle
        Page<BattlePlayPageUI, BattlePlayPageLogic>(BattlePlayPage, "UI/BattlePlayPage/"),
        Dialog<BattleNotifyUI, BattleNotifyLogic>(BattleNotify, "UI/BattlePlayPage/BattleNotify"),
        Dialog<BattleChooseUI, BattleChooseLogic>(BattleChoose, "UI/BattlePlayPage/BattleChoose"),

        // Platform
        Dialog<ATTDialogUI, ATTDialogLogic>(ATTDialog, "Dialog/iOSATTDialog/"),
        Dialog<ATTSettingDialog, ATTSettingLogic>(UIType.ATTSettingDialog, "Dialog/iOSATTSettingDialog/"),
        Dialog<Android13PushUI, Android13PushLogic>(Android13Push, "Dialog/Android13Push/"),

        // Surveys and rating
        Dialog<NameSurveyUI, NameSurveyLogic>(NameSurvey, "Dialog/NameSurvey/NameSurveyUI"),
        Dialog<SurveyGuideUI, SurveyGuideLogic>(SurveyGuide, "Dialog/Survey/SurveyGuide"),
        Dialog<SurveyUI, SurveyLogic>(SurveyMain, "Dialog/Survey/SurveyMain"),
        Dialog<SurveyFinishUI, SurveyFinishLogic>(SurveyFinish, "Dialog/Survey/SurveyFinish"),
        Dialog<RateDialog, RateLogic>(Rate, "Dialog/RateUsUI/"),
        Dialog<FeedbackDialog, FeedbackLogic>(Feedback, "Dialog/FeedbackUI/"),
    ];

    /// <summary>
    /// Fixes the layer to UILayer.Page and turns TView into a factory, which is why TView needs a
    /// parameterless constructor. TLogic is only passed on, since Screen makes that factory itself.
    /// Options can be combined: the TransferUI entry passes Cache | Preload with
    /// "Page/TransformPage/" and gets the path "Prefab/Page/TransformPage/TransformPage". An entry
    /// that names no options, such as NormalPlayPage, gets Normal.
    /// </summary>
    static ScreenInfo Page<TView, TLogic>(UIType type, string path, UIOption options = Normal)
        where TView : Node, new()
        where TLogic : BaseUI, new() => Screen<TLogic>(type, UILayer.Page, path, static () => new TView(), options);

    /// <summary>
    /// Differs from Page only in the layer. The layer follows from the helper an entry calls, not
    /// from its class name or path: ActivityLevelPage and CollectionPage have "Page" in their names
    /// but are registered here and so lie on UILayer.Dialog. Moving a screen to the other layer
    /// therefore means changing the helper in its entry, while the type arguments, path and options
    /// can stay as they are.
    /// </summary>
    static ScreenInfo Dialog<TView, TLogic>(UIType type, string path, UIOption options = Normal)
        where TView : Node, new()
        where TLogic : BaseUI, new() => Screen<TLogic>(type, UILayer.Dialog, path, static () => new TView(), options);

    /// <summary>
    /// SettingUI takes constructor arguments, so the generic Dialog helper cannot create it; this
    /// lambda captures music instead and passes it each time a view is made. The menu shares
    /// SettingUI and SettingLogic with the settings dialogs and is told apart by EGameMode.None and
    /// isSetting: false. The flag is not derived from the path, so an entry must give a matching
    /// pair: "Dialog/Menu/MenuBgm" goes with music: true. Options stay Normal, unlike in
    /// SettingsDialog.
    /// </summary>
    static ScreenInfo MenuDialog(UIType type, string path, bool music) =>
        Screen<SettingLogic>(type, UILayer.Dialog, path, () => new SettingUI(EGameMode.None, isSetting: false, music));

    /// <summary>
    /// Gives the same view class a real game mode and isSetting: true. The four entries cover
    /// Tradition and Hell, each with and without music, and each has its own UIType and template.
    /// SettingHellMusic, for example, yields "Prefab/Dialog/Settings_Hell/Settings_HellBgm" with
    /// mode Hell and music true. Cache is fixed here, so it applies to all four and an entry cannot
    /// choose otherwise.
    /// </summary>
    static ScreenInfo SettingsDialog(UIType type, string path, EGameMode mode, bool music) =>
        Screen<SettingLogic>(type, UILayer.Dialog, path, () => new SettingUI(mode, isSetting: true, music), Cache);

    /// <summary>
    /// Both exit dialogs share one view class and one logic class; only the type, the template and
    /// the captured withBox differ. Since the logic is created without arguments, the flag reaches
    /// the view alone. As in MenuDialog, the flag and the path must be kept in step by the entry,
    /// and the options are Normal.
    /// </summary>
    static ScreenInfo PuzzleExitDialog(UIType type, string path, bool withBox) =>
        Screen<PuzzleExitConfirmLogic>(type, UILayer.Dialog, path, () => new PuzzleExitConfirmUI(withBox));

    /// <summary>
    /// The common end of all the helpers. The view comes as a Func&lt;Node&gt; rather than a type
    /// argument because some views need constructor arguments, while every logic class can be made
    /// with new TLogic(). Each call of either factory makes a new object, so any reuse is up to the
    /// code that holds the ScreenInfo. The path must arrive without "Prefab/", since TemplatePath
    /// adds it and would otherwise double it.
    /// </summary>
    static ScreenInfo Screen<TLogic>(
        UIType type,
        UILayer layer,
        string path,
        Func<Node> view,
        UIOption options = Normal
    )
        where TLogic : BaseUI, new() =>
        new(type, layer, TemplatePath(path), view, static () => new TLogic()) { Options = options };

    /// <summary>
    /// The last slash is cut off before GetFileName, which returns an empty string for a path that
    /// ends in a separator. The path itself keeps its slash, so none is added before the repeated
    /// name. "UI/BattlePlayPage/" thus becomes "Prefab/UI/BattlePlayPage/BattlePlayPage", while
    /// "UI/BattlePlayPage/BattleNotify" only gains the prefix. Dropping the slash from an entry of
    /// the first kind would make it point at the folder's own path instead of the template inside.
    /// </summary>
    static string TemplatePath(string path) =>
        path.EndsWith('/') ? $"Prefab/{path}{Path.GetFileName(path[..^1])}" : $"Prefab/{path}";
}
