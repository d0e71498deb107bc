/*
 * Builds the events for shown screens, shown dialogs and toggled switches, and translates the
 * game's UI enums into reported names. The plain screen and dialog methods wrap their arguments in
 * a parameter object and pass it to the Rv variants, which build the event. Sources go through one
 * table, NameOf, whose flags tell which of the two event kinds accepts a name. A source that the
 * event kind doesn't accept is reported as Unknown, so the event is still sent.
 */
using Game.Analytics.Catalogue;
using static Game.Shell.Ui.UISourceType;

namespace Game.Analytics.Senders;

/// <summary>Reports opened screens and dialogs, and toggled switches.</summary>
public static class AnalyticsCommon
{
    /// <summary>
    /// Sent in place of a dialog timing or source that has no reported name.
    /// </summary>
    const string Unknown = "Unknown";

    /// <summary>
    /// Sets just the name and source, so the ad fields of the parameter object keep their defaults.
    /// </summary>
    public static void SendScrShow(ScrShow.ScrNameEnum name, UISourceType source) =>
        SendRvScrShow(new() { name = name, sourceType = source });

    /// <summary>
    /// The source is translated with the screen flag of NameOf, so HardMainScr, which is accepted
    /// for dialogs but not for screens, arrives here as Unknown.
    /// </summary>
    public static void SendRvScrShow(AnalyticsRvScrParam param) =>
        GameAnalytics.SendEvent(
            new ScrShow
            {
                ScrName = param.name,
                Source = UISourceTypeToScrSource(param.sourceType),
                AdShowId = param.adShowId,
                Placement = param.placementId,
                Position = param.positionId,
                PlacementType = param.placementType,
            }
        );

    /// <summary>
    /// Takes a source that is already in reported form, so it bypasses NameOf and its Unknown
    /// fallback, and sends no ad fields.
    /// </summary>
    public static void SendVorletRvScrShow(ScrShow.ScrNameEnum name, ScrShow.SourceEnum source) =>
        GameAnalytics.SendEvent(new ScrShow { ScrName = name, Source = source });

    public static void SendDlgShow(DlgShow.DlgNameEnum name, UIActiveType activeType, UISourceType source) =>
        SendRvDlgShow(
            new()
            {
                name = name,
                activeType = activeType,
                sourceType = source,
            }
        );

    /// <summary>
    /// Timing and source are translated separately: an unmapped source becomes Unknown without
    /// affecting the timing, and the other way round.
    /// </summary>
    public static void SendRvDlgShow(AnalyticsRvDlgParam param) =>
        GameAnalytics.SendEvent(
            new DlgShow
            {
                DlgName = param.name,
                Timing = UIActiveTypeToDlgTiming(param.activeType),
                Source = UISourceTypeToDlgSource(param.sourceType),
                PlacementType = param.placementType,
                Placement = param.placementId,
                AdShowId = param.adShowId,
                Position = param.positionId,
            }
        );

    public static void SendSwClick(SwClick.SwNameEnum name, bool isOn, SwClick.SourceEnum source) =>
        GameAnalytics.SendEvent(
            new SwClick
            {
                SwName = name,
                State = isOn ? SwClick.StateEnum.StateOn : SwClick.StateEnum.StateOff,
                Source = source,
            }
        );

    /// <summary>
    /// Sends a fixed "-" as the push id.
    /// </summary>
    public static void SendPushSet() => GameAnalytics.SendEvent(new PushSet { PushId = "-" });

    /// <summary>
    /// The strings convert implicitly to the event's own timing type.
    /// </summary>
    public static DlgShow.TimingEnum UIActiveTypeToDlgTiming(UIActiveType activeType) =>
        activeType switch
        {
            UIActiveType.UserClick => "click",
            UIActiveType.Auto => "auto",
            _ => Unknown,
        };

    /// <summary>
    /// Matches on the dialog flag and ignores the screen flag. For example, ShopScr yields
    /// ("shop_scr", false, true), so the pattern fails and the result is Unknown, while MenuDlg
    /// yields "menu_dlg".
    /// </summary>
    public static DlgShow.SourceEnum UISourceTypeToDlgSource(UISourceType source) =>
        NameOf(source) is (var name, true, _) ? name : Unknown;

    /// <summary>
    /// The mirror of the dialog version, matching on the third element. PuzzleEndingScr yields
    /// ("puzzle_ending_scr", true, false) and so becomes Unknown. To let screen events report a
    /// source, set that flag in NameOf.
    /// </summary>
    public static ScrShow.SourceEnum UISourceTypeToScrSource(UISourceType source) =>
        NameOf(source) is (var name, _, true) ? name : Unknown;

    /// <summary>Returns a source's reported name, and whether dialog events and screen events accept it.</summary>
    static (string name, bool dialogs, bool screens) NameOf(UISourceType source) =>
        source switch
        {
            HomeScr => ("home_scr", true, true),
            MainScr => ("main_scr", true, true),
            HardMainScr => ("hard_main_scr", true, false),
            PuzzleScr => ("puzzle_scr", true, true),
            SettingDlg => ("setting_dlg", true, true),
            PuzzleEndingScr => ("puzzle_ending_scr", true, false),
            PuzzleListDlg => ("puzzle_list_dlg", false, true),
            RefreshBtn => ("refresh_btn", false, true),
            UISourceType.AppStart => ("app_start", false, true),
            SplashScr => ("splash_scr", false, true),
            LoadingScr => ("loading_scr", true, true),
            ShopScr => ("shop_scr", false, true),
            GuideScr => ("guide_scr", false, true),
            PuzzleGuideScr => ("puzzle_guide_dlg", false, true),
            MenuDlg => ("menu_dlg", true, true),
            EndingScr => ("ending_scr", true, true),
            LeaderBoardUiScr => ("leaderboard_ui_scr", false, true),
            DcEndingScr => ("dc_ending_scr", false, true),
            TrophyScr => ("trophy_scr", false, true),
            DcCalendarScr => ("dc_calendar_scr", true, true),
            DcMainScr => ("dc_main_scr", true, true),
            ActivityMain => ("event_main_scr", false, true),
            OrrivaneEndScr => ("event_ending_scr", false, true),
            OrrivaneListScr => ("event_list_scr", true, true),
            CollectScr => ("event_collection_scr", false, true),
            WaterScr => ("event_watering_scr", false, true),
            Turntable1 => ("turntable1_scr", false, true),
            Turntable2 => ("turntable2_scr", false, true),
            Turntable3 => ("turntable3_scr", false, true),
            _ => (Unknown, false, false),
        };
}
