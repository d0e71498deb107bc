/*
 * Gives the game static access to push messaging. Requests go out through the bridge, while
 * messages come back through PushMsgReceiver, which uses Log here for its debug output. Init must
 * run first to connect the callbacks.
 */
namespace Game.Platform.Push;

/// <summary>The game's side of the phone's push service.</summary>
public static class PushManager
{
    static readonly IPushBridge bridge = new AndroidPushBridge();
    static readonly PerRun<PushSettings> current = new(static () => new());

    public static void Init(PushSettings settings)
    {
        current.Value.IsDebug = settings.IsDebug;
        // The receiver gets its callbacks before the service starts, so a message sent during the
        // start can be delivered.
        PushMsgReceiver.Create().Init(settings.OnPushMsgForeground, settings.PushPermissionCallback);
        bridge.Init();
    }

    public static void SetLuid(string? luid)
    {
        // A null or empty luid is logged as an error and does not reach the service.
        if (string.IsNullOrEmpty(luid))
            D.Error("Empty luid set to push sdk!");
        else
            bridge.SetLuid(luid);
    }

    public static void SetPushActive(bool isActive) => bridge.SetPushActive(isActive);

    public static bool IsPermissionEnabled() => bridge.IsPermissionEnabled();

    /// <summary>Shows the service's own dialog. The outcome goes to the permission callback of the settings.</summary>
    public static void RequestPermission(string titleText, string contentText, string cancelText, string confirmText) =>
        bridge.RequestPermission(titleText, contentText, cancelText, confirmText);

    public static void Log(string msg)
    {
        // Stays silent until Init has copied a true IsDebug, because new settings start with
        // false.
        if (current.Value.IsDebug)
            App.Current.Log.Info("[PUSH]:" + msg);
    }
}
