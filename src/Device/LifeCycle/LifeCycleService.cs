using Device.Notifications;

namespace Device.LifeCycle;

/// <summary>
/// Tells the game of its start and of its moves between foreground and background. Only a minimised window is in the
/// background: neither a lost focus nor a panel of the system is.
/// </summary>
public sealed class LifeCycleService : DeviceService<LifeCycleService>
{
    const string ReceiverName = "AndroidCallbacks";
    const string PlainIntent = """{"action":"android.intent.action.MAIN","extras":{}}""";
    const string NotificationIntent =
        """{"action":"android.intent.action.MAIN","extras":{"isFromNotification":true}}""";

    protected override void OnWake() =>
        App.Phone.Add(
            new("com.oskaro.engine.AppDelegate") { ["getForbidAliveFlagKey"] = static () => "forbid_alive_flag" }
        );

    public void Launch()
    {
        App.MinimisedChanged += OnMinimisedChanged;
        var intent = AlarmService.Instance.Clicked == null ? PlainIntent : NotificationIntent;
        Send("onCreate", intent);
        EnterForeground(intent);
    }

    /// <summary>A banner can only be clicked in a restored window, so the game leaves and comes back through it.</summary>
    public void EnterFromNotification()
    {
        Send("toBackground");
        Send("onNewIntent", NotificationIntent);
        EnterForeground(NotificationIntent);
    }

    void OnMinimisedChanged(bool minimised)
    {
        if (minimised)
        {
            AlarmService.Instance.Clicked = null;
            Send("toBackground");
        }
        else
            EnterForeground(PlainIntent);
    }

    void EnterForeground(string intent)
    {
        Send("onResume", intent);
        Send("toForeground");
    }

    void Send(string message, string intent = "") => Responder.Send(ReceiverName, message, intent);
}
