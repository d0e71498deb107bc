/*
 * Turns the phone's enter and background messages into analytics reports. Each message starts a
 * routine that waits, frame by frame, until the managers it reads from are ready, and Report then
 * sends the start and the session check. PlayerLifeCycle is told without waiting for those
 * managers.
 */
using Engine.Platform;
using Game.Analytics.Sessions;
using Game.Modes;
using Game.Modes.Classic;
using Game.Platform.Links;
using Game.Platform.Notifications;

namespace Game.Platform.Ios;

/// <summary>Reports app starts from the life-cycle messages of iOS.</summary>
public sealed class IOSFrom : Component
{
    protected override void OnWake() =>
        Node.Add(new PhoneReceiver(nameof(IOSFrom)) { ["enter"] = OnEnter, ["background"] = OnBackground });

    /// <summary>
    /// The order matters: each Exists is tested before that manager's Instance is used, and the
    /// first false ends the check.
    /// </summary>
    public static bool IsCanReport() =>
        NotificationManager.Exists
        && NotificationManager.Instance.IsInit()
        && DeepLinkManager.Exists
        && DeepLinkManager.Instance.IsInited
        && TraditionalManager.Exists;

    void OnEnter(string _)
    {
        Run(ReportEnter());
        PlayerLifeCycle.AppToForeground();
    }

    void OnBackground(string _)
    {
        Run(ReportBackground());
        PlayerLifeCycle.AppToBackground();
    }

    static IEnumerator<Wait> ReportEnter()
    {
        while (!IsCanReport())
            yield return Wait.Frame;
        Report(AnalyticsStartApp.TYPE_NORMAL);
    }

    static IEnumerator<Wait> ReportBackground()
    {
        while (!IsCanReport())
            yield return Wait.Frame;
        // Yields at least once even if the managers are ready, unlike ReportEnter.
        yield return Wait.Frame;
        Report(AnalyticsStartApp.TYPE_BACKGROUND);
    }

    static void Report(int type)
    {
        // A deep link takes precedence: if it launched the game, neither the notification flag nor
        // the best score is sent.
        if (DeepLinkManager.Instance.IsLaunchedByDeeplink)
            AnalyticsStartApp.StartFromDeepLink(type);
        else
            AnalyticsStartApp.Start(
                NotificationManager.Instance.IsFromNotification(),
                type,
                TraditionalManager.Instance.GetBestScore()
            );
        AnalyticsSes.CheckSendSesStart(isLaunch: type == AnalyticsStartApp.TYPE_NORMAL);
    }
}
