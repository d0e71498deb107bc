namespace Game.Platform.Notifications;

public delegate void NotificationEvent(string id, string txtKey);

/// <summary>A platform's local notifications.</summary>
public interface INotification
{
    /// <param name="onLaunch">Called if the game was opened from a notification.</param>
    void Init(NotificationEvent onLaunch);
    void AddNotification(NotificationData data, int bestScore);
    void ResumeNotification();
    void PauseNotification();
    void CancelNotification(int groupId);
    void CheckLaunchNotification();
    bool IsFromNotification();
}

/// <summary>For a platform without notifications.</summary>
public sealed class EditorNotification : INotification
{
    public void Init(NotificationEvent onLaunch) { }

    public void AddNotification(NotificationData data, int bestScore) { }

    public void ResumeNotification() { }

    public void PauseNotification() { }

    public void CancelNotification(int groupId) { }

    public void CheckLaunchNotification() { }

    public bool IsFromNotification() => false;
}
