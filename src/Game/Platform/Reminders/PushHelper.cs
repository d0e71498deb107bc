/*
 * Remembers one result callback per request and forwards the push service's answer to it. A new
 * request replaces the callback of an unanswered one, and an error is only logged, without calling
 * it.
 */
using Game.Platform.Push;
using static Game.Platform.Push.PushPermissionCallback;

namespace Game.Platform.Reminders;

/// <summary>Routes the push service's answer to whoever asked for the permission last.</summary>
public static class PushHelper
{
    sealed class Request
    {
        public Action<PermissionResultStatus>? OnResult;
    }

    static readonly PerRun<Request> lastRequest = new(static () => new());

    public static bool IsPermissionEnabled() => PushManager.IsPermissionEnabled();

    public static void RequestPermission(
        string title,
        string content,
        string cancelText,
        string confirmText,
        Action<PermissionResultStatus>? onResult
    )
    {
        // Stored before the service is asked, so even an immediate answer finds its callback.
        lastRequest.Value.OnResult = onResult;
        PushManager.RequestPermission(title, content, cancelText, confirmText);
    }

    public static void PushPermissionResultAction(PermissionResultStatus status) =>
        lastRequest.Value.OnResult?.Invoke(status);

    public static void PushPermissionErrorAction(string error) => D.Error(error);
}
