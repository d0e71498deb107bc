/*
 * Gives the game its push calls. Most only store or read a value; a permission request runs later
 * through the responder and ends in a message to the receiver, either an error or one of the three
 * result codes. Only the case without a permission shows a question, and OnAnswer then reports the
 * choice.
 */
using Device.Kit;
using Device.Notifications;

namespace Device.Push;

/// <summary>
/// Registers the install for push messages, though no server sends any, and asks for the notification permission in the
/// game's words. Refusing, it answers that request with an error.
/// </summary>
public sealed class PushService : DeviceService<PushService>
{
    const string ReceiverName = "PushEngineObject";
    /// <summary>
    /// The permission was there already, so no question was shown.
    /// </summary>
    const string Had = "0";
    const string Allowed = "1";
    const string Refused = "2";

    public bool IsStarted { get; private set; }
    public bool IsActive { get; private set; }
    public string? Luid { get; private set; }

    static NotificationPermission Permission => NotificationPermission.Instance;

    protected override void OnWake() =>
        App.Phone.Add(
            new("com.harvolt.engine.push.PushEngineHelper")
            {
                ["init"] = void () => IsStarted = true,
                ["initLuid"] = void (string luid) => Luid = luid,
                ["enablePush"] = void (bool active) => IsActive = active,
                ["isPermissionEnabled"] = static () => Permission.Granted,
                ["requestPushPermission"] = RequestPermission,
            }
        );

    void RequestPermission(string title, string content, string cancel, string confirm) =>
        Responder.Later(() =>
        {
            if (Responder.Refuses)
                App.Phone.Send(ReceiverName, "ReceivePermissionError", "The permission dialog could not be shown.");
            else if (Permission.Granted)
                SendResult(Had);
            else
                App.SystemLayer.Add(new PlainQuestion(title, content, cancel, confirm, OnAnswer));
        });

    void OnAnswer(bool allowed)
    {
        // Granting comes before the result is sent, so a game that checks isPermissionEnabled on
        // receiving it sees the new state. A refusal is not stored, and the next request asks
        // again.
        if (allowed)
            Permission.Grant();
        SendResult(allowed ? Allowed : Refused);
    }

    /// <summary>
    /// Goes straight to the phone, so the responder's Repeats does not double it and its Delay is
    /// not applied a second time.
    /// </summary>
    void SendResult(string result) => App.Phone.Send(ReceiverName, "ReceivePermissionResult", result);
}
