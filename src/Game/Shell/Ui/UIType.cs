/*
 * Identifies screens and the layer each belongs to. UIManager keys its tables of registered, open
 * and cached screens by UIType, so a type can be open only once at a time. UILayer picks the
 * parent node under which a screen is created.
 */
namespace Game.Shell.Ui;

/// <summary>Every screen. The names stand in tables, the numbers in messages.</summary>
public enum UIType
{
    /// <summary>
    /// The numbers have gaps (9, 10, 25, 26, 34 and 58), so position in the list says nothing about
    /// value. Since 0 is NormalPlayPage and Unknown is 67, a default UIType names a real screen,
    /// not a missing one.
    /// </summary>
    NormalPlayPage = 0, HellPlayPage = 1, PuzzlePlayPage = 2, PlayPageBoard = 3, HomePage = 4, Result = 5, ResultHell = 6, NewResult = 7,
    NameSurvey = 8, Setting = 11, SettingMusic = 12, SettingHell = 13, SettingHellMusic = 14, DashBoard = 15, Trophy = 16, Prompt = 17,
    Calendar = 18, Gallery = 19, Revival = 20, RewardADFail = 21, Mask = 22, FirstGift = 23, FirstGiftInRotateAward = 24,
    FirstFragmentUI = 27, FirstRotateGift = 28, ExitConfirm = 29, Rate = 30, Feedback = 31, Menu = 32, MenuBgm = 33, Toast = 35,
    PreloadAD = 36, TransferUI = 37, KeyExchange = 38, QuestionUI = 39, QuestionUI_US = 40, Puzzle_Guide = 41, Puzzle_Task = 42,
    Puzzle_ResultSucceed = 43, Puzzle_ResultFailed = 44, Puzzle_TaskGuide = 45, Puzzle_ExitConfirm = 46, Puzzle_HintGuide = 47,
    Puzzle_ExitConfirmBox = 48, Puzzle_KeyTips = 49, RankBoard = 50, LoginTip = 51, FacebookTip = 52, LoginFbDialog = 53, LoginBoard = 54,
    RestartConfirm = 55, RestartConfirmHell = 56, Pop_Up_Dialog = 57, Loading = 59, Result_Board = 60, HellGuide = 61, ATTDialog = 62,
    ATTSettingDialog = 63, BubblePopUp = 64, MagnetAdTip = 65, MagnetTutorial = 66, Unknown = 67, ActivityPlayPage = 68, ActivityGuide = 69,
    ActivityComplete = 70, ActivityLevelPage = 71, ActivityLevelSucceed = 72, ActivityLevelFailure = 73, ActivityTimeOverDialog = 74,
    ActivityTutorial = 75, CollectionPage = 76, DailyRewardPopup = 77, GameSlogan = 78, Privacy = 79, TotalScoreBubble = 80,
    StatisticsData = 81, BackupLogin = 82, BackupHome = 83, BackupLoginNotice = 84, BackupGetDataNotice = 85, BackupLoadConfirm = 86,
    BackupLoading = 87, BackupLoadSuccess = 88, BackupLoadFailed = 89, NoCollectionNotice = 90, BattlePlayPage = 91, BattleNotify = 92,
    BattleChoose = 93, SurveyGuide = 94, SurveyMain = 95, SurveyFinish = 96, Android13Push = 97, GiftReward = 98,
}

/// <summary>
/// Dialogs are drawn from a node added after the pages, and the search for the front screen looks
/// through them first.
/// </summary>
public enum UILayer { Page, Dialog }
