namespace Game.Analytics.Senders;

/// <summary>Reports the tracking dialogs. Each dialog has event names of its own.</summary>
public static class AnalyticsATT
{
    public static void BtnClick(string eventName, string btnName, string source) =>
        GameAnalytics.SendEvent(eventName, new() { ["btn_name"] = btnName, ["source"] = source });

    public static void DlgShow(string eventName, string dlgName, string source) =>
        GameAnalytics.SendEvent(eventName, new() { ["scr_name"] = dlgName, ["source"] = source });
}
