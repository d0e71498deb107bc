/*
 * Receives named messages from the phone and sorts them by kind. Events and user properties arrive
 * as JSON and go on to ATTEventHelper. The other two messages are mere signals: their text is
 * ignored, and the area or status is read from iOSAdTracking at that moment.
 */
using Engine.Platform;

namespace Game.Platform.Tracking.Sdk;

/// <summary>Receives the messages of the system's tracking prompt.</summary>
public sealed class ATTDialog : Manager<ATTDialog>
{
    /// <summary>
    /// Holds one callback, which a later ShowAttDialog replaces and which stays set after it has
    /// been called.
    /// </summary>
    Action<EATTStatus>? closed;
    Action<Rect>? measured;

    public static ATTDialog GetInstance() => Instance;

    public static void ShowAttDialog(Action<EATTStatus> onAttClose) => Instance.closed = onAttClose;

    public static void GetRect(Action<Rect> onRect) => Instance.measured = onRect;

    protected override void OnWake() =>
        Node.Add(
            new PhoneReceiver(nameof(ATTDialog))
            {
                ["SendEvent"] = SendEvent,
                ["SetUserProperty"] = SetUserProperty,
                ["OnRect"] = _ => measured?.Invoke(iOSAdTracking.GetRect()),
                ["OnDialogClose"] = _ => closed?.Invoke(iOSAdTracking.GetStatus()),
            }
        );

    static void SendEvent(string json)
    {
        var members = Json.ReadMap(json);
        // The name is taken out of the map so that it is not sent a second time as a member. If it
        // is missing, null is passed on.
        members.Remove("eventNameKey", out var name);
        ATTEventHelper.Instance.SendEvent(name?.ToString(), members);
    }

    static void SetUserProperty(string json)
    {
        var members = Json.ReadMap(json);
        ATTEventHelper.Instance.SetUserProperty(
            members.GetValueOrDefault("upName")?.ToString(),
            members.GetValueOrDefault("upValue")?.ToString()
        );
    }
}
