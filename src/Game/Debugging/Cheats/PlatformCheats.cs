/*
 * Imitates from the console what the device would otherwise supply: the consent dialog, an opened
 * link, a notification or a country. The commands hand their arguments to the platform managers,
 * and only the consent code is checked here first.
 */
using Game.Board;
using Game.Debugging.Commands;
using Game.Platform.DeviceTools;
using Game.Platform.Links;
using Game.Platform.Notifications;
using Game.Platform.Tracking;
using EGuideType = Game.Platform.Tracking.EGuideType;

namespace Game.Debugging.Cheats;

/// <summary>Commands for what comes from the device: tracking consent, links, notifications and the country.</summary>
static class PlatformCheats
{
    const int TestNotificationId = 10086;

    /// <summary>
    /// A code that EGuideType does not define becomes None instead of throwing, so the dialog call
    /// is made for any number.
    /// </summary>
    [DebugConsoleCheatCommand("ShowATT", "显示ATT弹窗")]
    static void ShowATT(int code) =>
        AdTrackerManager.Instance.ShowDebugDialog(
            Enum.IsDefined((EGuideType)code) ? (EGuideType)code : EGuideType.None
        );

    [DebugConsoleCheatCommand("IntentUrl", "测试从链接打开游戏")]
    static void IntentUrl(string url) => DeepLinkManager.Instance.TestDeepLink(url);

    /// <summary>
    /// The delay counts from the app's clock: 90 at 12:00:00 gives 12:01:30. The best score is read
    /// when the command runs.
    /// </summary>
    [DebugConsoleCheatCommand("DebugNotification", "显示一个测试通知")]
    static void DebugNotification(int delaySeconds) =>
        NotificationManager.Instance.AddNotificationWeekly(
            TestNotificationId,
            App.Current.Clock.Now.AddSeconds(delaySeconds),
            "测试通知 - 延迟20秒 - 单次",
            "测试内容哦",
            "debugNotification",
            App.Current.Prefs.GetInt(GameConst.Tradition.BestScoreSync)
        );

    [DebugConsoleCheatCommand("CountryCode", "Change the Country Code In PlatformTools")]
    static void CountryCode(string code)
    {
        // The country is set both in the platform tools and in Env; changing only one could leave
        // the two in disagreement.
        PlatformTools.Instance.SetCountryCodeInDebug(code);
        Env.ModifyTheCountryCode(code);
    }

    [DebugConsoleCheatCommand("SetCampaignId", "设置CampaignId")]
    static void SetCampaignId(string id) { }

    [DebugConsoleCheatCommand("TriggerAfCallback", "触发Af 回调")]
    static void TriggerAfCallback() { }
}
