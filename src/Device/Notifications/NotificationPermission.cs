using Device.Facts;
using Device.Kit;

namespace Device.Notifications;

/// <summary>Whether the game may post notifications, and the system's question about it.</summary>
public sealed class NotificationPermission : DeviceService<NotificationPermission>
{
    const int FirstLevelThatAsks = 33;
    const string GrantedKey = "notifications-granted";

    public bool Granted =>
        App.Device.SystemLevel < FirstLevelThatAsks
        || App.Device.NotificationsAllowed
        || App.DevicePrefs.GetInt(GrantedKey) == 1;

    protected override void OnWake() =>
        App.Phone.Class(FactsService.UtilsClass)["requestNotificationPermission"] = Request;

    public void Grant() => App.DevicePrefs.SetInt(GrantedKey, 1);

    /// <summary>
    /// The game gets no answer: it is paused while the question is open, and looks when it resumes. A system that has
    /// nothing to ask, or refuses to, still pauses it for a moment.
    /// </summary>
    void Request() =>
        Responder.Later(() =>
        {
            var question = App.SystemLayer.Add(NewQuestion());
            if (Granted || Responder.Refuses)
                question.Destroy();
        });

    PlainQuestion NewQuestion() =>
        new(
            string.Format(App.Terms["device_notification_question"], App.Terms["app_name"]),
            text: "",
            decline: App.Terms["ui_pushrequire_button_notallow"],
            accept: App.Terms["ui_pushrequire_button_allow"],
            allowed =>
            {
                if (allowed)
                    Grant();
            }
        );
}
