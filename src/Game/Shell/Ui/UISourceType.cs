/*
 * Labels that callers hand to UIManager.Show or ShowDialogAsync and that travel on to the screen's
 * ProcessShow. The manager doesn't choose by them whether or where a screen opens, and both
 * default to Unknown when a caller leaves them out.
 */
namespace Game.Shell.Ui;

/// <summary>Where a screen was opened from.</summary>
public enum UISourceType
{
    Unknown = 0,
    HomeScr = 1,
    MainScr = 2,
    HardMainScr = 3,
    PuzzleScr = 4,
    SettingDlg = 5,
    PuzzleEndingScr = 6,
    PuzzleListDlg = 7,
    RefreshBtn = 8,
    AppStart = 9,
    SplashScr = 10,
    LoadingScr = 11,
    ShopScr = 12,
    GuideScr = 13,
    PuzzleGuideScr = 14,
    MenuDlg = 15,
    EndingScr = 16,
    LeaderBoardUiScr = 17,
    DcEndingScr = 18,
    TrophyScr = 19,
    DcCalendarScr = 20,
    DcMainScr = 21,
    ActivityMain = 22,
    OrrivaneEndScr = 23,
    OrrivaneListScr = 24,
    CollectScr = 25,
    WaterScr = 26,
    Turntable1 = 27,
    Turntable2 = 28,
    Turntable3 = 29,
    DeepLink = 30,
}

/// <summary>Whether the player or the game opened a screen.</summary>
public enum UIActiveType
{
    Unknown,
    UserClick,
    Auto,
}
