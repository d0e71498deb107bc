/*
 * Registers a named receiver for the phone's push messages and passes their text to the callbacks
 * given to Init. A later Init replaces both callbacks, and a null one means that its messages are
 * only logged.
 */
using System.Globalization;
using Engine.Platform;

namespace Game.Platform.Push;

/// <summary>Turns the push service's messages into calls.</summary>
public sealed class PushMsgReceiver : Manager<PushMsgReceiver>
{
    OnPushMsgForeground? onMessage;
    PushPermissionCallback? onPermission;

    public void Init(OnPushMsgForeground? onPushMsgForeground, PushPermissionCallback? pushPermissionCallback)
    {
        onMessage = onPushMsgForeground;
        onPermission = pushPermissionCallback;
    }

    /// <summary>
    /// The receiver and message names are the contract with the phone's side, so renaming one here
    /// alone cuts off its messages.
    /// </summary>
    protected override void OnWake() =>
        Node.Add(
            new PhoneReceiver("PushEngineObject")
            {
                ["ReceiveAndroid"] = ReceiveMessage,
                ["ReceiveIOS"] = ReceiveMessage,
                ["ReceivePermissionResult"] = ReceivePermissionResult,
                ["ReceivePermissionError"] = ReceivePermissionError,
            }
        );

    void ReceiveMessage(string text)
    {
        PushManager.Log("receive msg:" + text);
        onMessage?.Invoke(text);
    }

    void ReceivePermissionResult(string text)
    {
        PushManager.Log("ReceivePermissionResult :" + text);
        // Text that is no integer reaches neither callback. "1" arrives as Allow, and "7" as
        // Refuse, because OnResult maps numbers other than 0 and 1 to that.
        if (int.TryParse(text, CultureInfo.InvariantCulture, out var result))
            onPermission?.OnResult(result);
    }

    void ReceivePermissionError(string text)
    {
        PushManager.Log("ReceivePermissionError :" + text);
        onPermission?.OnError(text);
    }
}
