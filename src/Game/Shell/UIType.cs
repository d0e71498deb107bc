/*
 * Numbers every screen, so that managers, tables and configuration can refer to one by value.
 * Members without a number follow on from the one before, so a new screen belongs at the end,
 * where it would get 99; inserting one elsewhere shifts those behind it.
 */
namespace Game.Shell;

/// <summary>Every screen there can be. Configuration names them too, so names and numbers stay.</summary>
public enum UIType
{
    NormalPlayPage = 0, HellPlayPage, PuzzlePlayPage, PlayPageBoard, HomePage, Result, ResultHell, NewResult, NameSurvey, Setting = 11, SettingMusic,
    SettingHell, SettingHellMusic, DashBoard, Trophy, Prompt, Calendar, Gallery, Revival, RewardADFail, Mask, FirstGift, FirstGiftInRotateAward,
    /// <summary>
    /// The explicit numbers keep gaps in the sequence: 9 and 10, 25 and 26, 34, and 58 are not
    /// used.
    /// </summary>
    FirstFragmentUI = 27, FirstRotateGift, ExitConfirm, Rate, Feedback, Menu, MenuBgm, Toast = 35, PreloadAD, TransferUI, KeyExchange, QuestionUI,
    QuestionUI_US, Puzzle_Guide, Puzzle_Task, Puzzle_ResultSucceed, Puzzle_ResultFailed, Puzzle_TaskGuide, Puzzle_ExitConfirm, Puzzle_HintGuide,
    Puzzle_ExitConfirmBox, Puzzle_KeyTips, RankBoard, LoginTip, FacebookTip, LoginFbDialog, LoginBoard, RestartConfirm, RestartConfirmHell,
    /// <summary>
    /// Unknown is 67 and stands for no screen in BaseUI and DialogQueue. A default UIType is 0,
    /// which is NormalPlayPage, so "none" must be set explicitly.
    /// </summary>
    Pop_Up_Dialog, Loading = 59, Result_Board, HellGuide, ATTDialog, ATTSettingDialog, BubblePopUp, MagnetAdTip, MagnetTutorial, Unknown,
    ActivityPlayPage, ActivityGuide, ActivityComplete, ActivityLevelPage, ActivityLevelSucceed, ActivityLevelFailure, ActivityTimeOverDialog,
    ActivityTutorial, CollectionPage, DailyRewardPopup, GameSlogan, Privacy, TotalScoreBubble, StatisticsData, BackupLogin, BackupHome,
    BackupLoginNotice, BackupGetDataNotice, BackupLoadConfirm, BackupLoading, BackupLoadSuccess, BackupLoadFailed, NoCollectionNotice,
    BattlePlayPage, BattleNotify, BattleChoose, SurveyGuide, SurveyMain, SurveyFinish, Android13Push, GiftReward,
}
