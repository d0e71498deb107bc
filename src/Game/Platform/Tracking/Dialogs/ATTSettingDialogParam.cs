/*
 * Carries the texts of a settings guide and carries out the player's answer to it. For picks the
 * subclass, which supplies the content, the analytics name and the settings page to open. Show
 * passes the object itself as the dialog's argument, and ATTSettingLogic then calls ReportShown
 * and one of the two click methods.
 */
using Game.Analytics.Senders;
using Game.Platform.Tracking.Sdk;

namespace Game.Platform.Tracking.Dialogs;

/// <summary>The texts and actions of a guide to the settings.</summary>
public abstract class ATTSettingDialogParam(string content, string analyticsName)
{
    public string Title { get; init; } = TextString.ui_att_dlg_allow_tracking;
    public string Content { get; init; } = content;
    public string SureText { get; init; } = TextString.ui_att_dlg_goto_settings;
    public string RejectText { get; init; } = "";
    public UISourceType SourceType { get; init; }
    /// <summary>
    /// When false, the dialog cycles through the pictures that lead to the phone's switch; when
    /// true, it keeps its single picture.
    /// </summary>
    public abstract bool IsAppSetting { get; }

    /// <summary>
    /// For "att_guide_setting" the screen is "att_guide_setting_scr", its show event
    /// "att_guide_setting_scr_show" and its click event "att_guide_setting_btn_click".
    /// </summary>
    string ScreenName => analyticsName + "_scr";

    /// <summary>Returns null for a guide that does not lead to the settings.</summary>
    public static ATTSettingDialogParam? For(EGuideType type, string rejectText, UISourceType source) =>
        type switch
        {
            EGuideType.OpenPhoneSetting => new ATTPhoneSettingDialogParam
            {
                RejectText = rejectText,
                SourceType = source,
            },
            EGuideType.OpenAppSetting => new ATTAppSettingDialogParam { RejectText = rejectText, SourceType = source },
            _ => null,
        };

    public void Show() => UIManager.Instance.Show(UIType.ATTSettingDialog, this, audioType: GameAudioType.AudioDlgShow);

    public void ReportShown()
    {
        // Other sources, such as the Unknown that ShowDebugDialog passes, are reported as an empty
        // string.
        var source = SourceType switch
        {
            UISourceType.HomeScr => "home_scr",
            UISourceType.MainScr => "main_scr",
            _ => "",
        };
        AnalyticsATT.DlgShow(ScreenName + "_show", ScreenName, source);
    }

    /// <summary>
    /// Closing the dialog is left to the caller.
    /// </summary>
    public void OnSureClicked()
    {
        OpenSettings();
        ReportClick("go_to_setting");
    }

    public void OnRejectClicked() => ReportClick("not_now");

    protected abstract void OpenSettings();

    void ReportClick(string button) => AnalyticsATT.BtnClick(analyticsName + "_btn_click", button, ScreenName);
}

public sealed class ATTPhoneSettingDialogParam()
    : ATTSettingDialogParam(TextString.ui_att_dlg_tracking, "att_tracking_switch")
{
    public override bool IsAppSetting => false;

    protected override void OpenSettings() => iOSAdTracking.OpenSystemSettings();
}

public sealed class ATTAppSettingDialogParam()
    : ATTSettingDialogParam(TextString.ui_att_dlg_vorlet_tracking, "att_guide_setting")
{
    public override bool IsAppSetting => true;

    protected override void OpenSettings() => iOSAdTracking.OpenAppSettings();
}
