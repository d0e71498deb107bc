namespace Device.Notifications;

/// <summary>A notification that is waiting for its time.</summary>
public sealed record Alarm(int Id, long UnixMilliseconds, string Title, string Content, string TxtKey);
