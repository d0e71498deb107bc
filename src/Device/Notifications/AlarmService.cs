using System.Text.Json;
using Device.Kit;
using Device.LifeCycle;

namespace Device.Notifications;

/// <summary>
/// Keeps the scheduled notifications. One that falls due while the game is in the background flashes the window and
/// waits there as a banner; one that falls due while the game is in front, or closed, is dropped.
/// </summary>
public sealed class AlarmService : DeviceService<AlarmService>
{
    const string FileName = "device/alarms.json";
    const float BannerSeconds = 8;

    List<Alarm> alarms = [];
    (int id, PlainBanner banner)? shown;
    bool paused = true;

    public IReadOnlyList<Alarm> Alarms => alarms;

    /// <summary>The notification through which the player came into the game last, if any.</summary>
    public Alarm? Clicked { get; set; }

    protected override void OnWake()
    {
        alarms = App.Files.Read(FileName, Parse) ?? [];
        App.SystemLayer.Add(new AlarmClock(this));
        App.Phone.Add(
            new("com.oskaro.engine.alarm.AlarmUtils")
            {
                ["getFromNotification"] = () => Clicked != null,
                ["getNotificationTxtKey"] = () => Clicked?.TxtKey ?? "",
                ["getNotificationId"] = () => $"{Clicked?.Id}",
                ["setAlarm"] = Set,
                ["cancelAlarm"] = Cancel,
                ["dismissNotification"] = Dismiss,
                ["pauseNotification"] = void () => paused = true,
                ["resumeNotification"] = void () => paused = false,
            }
        );
    }

    static List<Alarm>? Parse(byte[] bytes) =>
        JsonSerializer
            .Deserialize<List<Alarm>>(bytes)
            ?.FindAll(static alarm => alarm is { Title: not null, Content: not null, TxtKey: not null });

    void Set(int id, long unixMilliseconds, string title, string content, string txtKey)
    {
        Cancel(id);
        alarms.Add(new(id, unixMilliseconds, title, content, txtKey));
        Save();
    }

    void Cancel(int id)
    {
        if (alarms.RemoveAll(alarm => alarm.Id == id) > 0)
            Save();
    }

    void Save() => App.Files.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(alarms));

    void Dismiss(int id)
    {
        if (shown?.id == id)
            shown.Value.banner.Destroy();
    }

    void RingDueAlarms()
    {
        var now = App.Clock.WallClock.GetUtcNow().ToUnixTimeMilliseconds();
        for (var i = 0; i < alarms.Count; i++)
            if (alarms[i].UnixMilliseconds <= now)
            {
                Ring(alarms[i]);
                return; // the list has changed; the next one rings in the next frame
            }
    }

    void Ring(Alarm alarm)
    {
        Cancel(alarm.Id);
        if (paused || !NotificationPermission.Instance.Granted)
            return;
        shown?.banner.Destroy();
        var banner = new PlainBanner(alarm.Title, alarm.Content)
        {
            SecondsLeft = BannerSeconds,
            Clicked = () => Open(alarm),
        };
        shown = (alarm.Id, App.SystemLayer.Add(banner));
        if (App.Minimised)
            App.SystemLayer.FlashWindow();
    }

    void Open(Alarm alarm)
    {
        Clicked = alarm;
        var launch = new
        {
            from = true,
            txtKey = alarm.TxtKey,
            id = $"{alarm.Id}",
        };
        Responder.Send("NotificationManager", "ReceiveAndroid", JsonSerializer.Serialize(launch));
        LifeCycleService.Instance.EnterFromNotification();
    }

    /// <summary>Lives on the system's layer, which also runs while the window is minimised.</summary>
    sealed class AlarmClock(AlarmService service) : Component
    {
        protected override void OnUpdate() => service.RingDueAlarms();
    }
}
