namespace Game.Platform.Push;

/// <summary>Receives the outcome of a request for the notification permission.</summary>
public sealed class PushPermissionCallback(
    Action<PushPermissionCallback.PermissionResultStatus>? onPermissionResult,
    Action<string>? onPermissionError
)
{
    public enum PermissionResultStatus
    {
        /// <summary>The permission had been granted before.</summary>
        Had = 0,
        Allow = 1,
        Refuse = 2,
    }

    public void OnResult(int result) =>
        onPermissionResult?.Invoke(result is 0 or 1 ? (PermissionResultStatus)result : PermissionResultStatus.Refuse);

    public void OnError(string errorMessage) => onPermissionError?.Invoke(errorMessage);
}
