/*
 * Stands between the game and the phone's local notifications. Init creates the Android
 * implementation and hands it OnLaunchFromNotification, and the scheduling calls are forwarded to
 * it; until then they do nothing and IsFromNotification is false. Clicks come in through that
 * callback or as JSON to ReceiveAndroid, and both paths end in OnNotificationClick.
 */
using Engine.Platform;
using static Game.Platform.Notifications.NotificationData;

namespace Game.Platform.Notifications;

/// <summary>
/// Schedules local notifications and hears of clicks on them. Before <see cref="Init"/> it schedules nothing.
/// </summary>
public sealed class NotificationManager : Manager<NotificationManager>
{
    sealed record Launch(bool from = false, string txtKey = "", string id = "");

    INotification? platform;

    public static NotificationManager SharedInstance => Instance;

    public event NotificationEvent? OnNotificationClick;

    /// <summary>Fills the placeholders of a notification's text, given the best score.</summary>
    public event Func<string, int, string>? OnParamsConvert;

    protected override void OnWake() =>
        Node.Add(new PhoneReceiver("NotificationManager") { ["ReceiveAndroid"] = ReceiveAndroid });

    public void Init()
    {
        // The field is set before the platform starts, so a click reported during that start
        // already finds IsInit true.
        platform = new AndroidNotification();
        platform.Init(OnLaunchFromNotification);
    }

    public bool IsInit() => platform != null;

    public void ReceiveAndroid(string json)
    {
        // The pattern drops a null result as well as one whose from is false or absent, since from
        // defaults to false. {"from":true,"id":"7","txtKey":"k"} raises the click event with "7",
        // then "k".
        if (Json.Read<Launch>(json) is { from: true } launch)
            OnLaunchFromNotification(launch.id, launch.txtKey);
    }

    public void OnLaunchFromNotification(string id, string txtKey) => OnNotificationClick?.Invoke(id, txtKey);

    /// <summary>
    /// Without a subscriber, or when it returns null, the content comes back unchanged. With
    /// several subscribers, C# returns the last one's result.
    /// </summary>
    public string ContentRender(string content, int bestScore) =>
        OnParamsConvert?.Invoke(content, bestScore) ?? content;

    public void AddNotification(
        int id,
        DateTime time,
        string title,
        string message,
        string txtKey,
        int loopType,
        DateTime deadline,
        int bestScore
    ) => platform?.AddNotification(new(id, time, title, message, txtKey, loopType, deadline), bestScore);

    /// <summary>
    /// Only a daily notification has a last day, so DateTime.MinValue merely fills the deadline
    /// here and in AddNotificationOnce.
    /// </summary>
    public void AddNotificationWeekly(
        int id,
        DateTime time,
        string title,
        string message,
        string txtKey,
        int bestScore
    ) => AddNotification(id, time, title, message, txtKey, LoopTypeWeekly, DateTime.MinValue, bestScore);

    public void AddNotificationDaily(
        int id,
        DateTime time,
        string title,
        string message,
        string txtKey,
        DateTime deadline,
        int bestScore
    ) => AddNotification(id, time, title, message, txtKey, LoopTypeDaily, deadline, bestScore);

    public void AddNotificationOnce(
        int id,
        DateTime time,
        string title,
        string message,
        string txtKey,
        int bestScore
    ) => AddNotification(id, time, title, message, txtKey, LoopTypeOnce, DateTime.MinValue, bestScore);

    public void CancelNotification(int groupId) => platform?.CancelNotification(groupId);

    public void ResumeNotification() => platform?.ResumeNotification();

    public void PauseNotification() => platform?.PauseNotification();

    public void CheckLaunchNotification() => platform?.CheckLaunchNotification();

    public bool IsFromNotification() => platform?.IsFromNotification() ?? false;
}
