namespace Game.Analytics.Actions;

/// <summary>Reports the screen that explains the tracking permission.</summary>
public sealed class ScreenAttGuide : Analyze
{
    public void Send() => SendEvent("att_guide_scr_show", "scr_name", "att_guide_scr");
}

/// <summary>Reports the answer to the request for the notification permission.</summary>
public sealed class ActionNotificationIOS : Analyze
{
    public void Send(bool allow) => SendEvent("notification_ios", "state", allow ? "allow" : "not_allow");
}
