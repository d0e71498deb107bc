namespace Game.Platform.Notifications;

/// <summary>One scheduled notification.</summary>
/// <param name="Time">When it is due, in local time.</param>
/// <param name="TxtKey">The key of its text, which comes back when the notification is clicked.</param>
/// <param name="Deadline">The last day of a daily notification.</param>
public readonly record struct NotificationData(
    int GroupId,
    DateTime Time,
    string Title,
    string Content,
    string TxtKey,
    int LoopType,
    DateTime Deadline
)
{
    public const int LoopTypeWeekly = 0;
    public const int LoopTypeDaily = 1;
    public const int LoopTypeOnce = 2;
}
