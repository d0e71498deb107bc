using Engine.Platform;

namespace Device.AdvertisingId;

/// <summary>Makes up the phone's advertising id on request, and keeps it.</summary>
public sealed class AdvertisingIdService : DeviceService<AdvertisingIdService>
{
    const string Key = "advertising-id";

    /// <summary>Empty until it has been requested.</summary>
    public string Id => App.DevicePrefs.GetText(Key);

    protected override void OnWake() =>
        App.Phone.Add(
            new("com.oskaro.engine.AAIDUtils") { ["requestAAID"] = (PhoneClass activity) => Responder.Later(Fetch) }
        );

    void Fetch()
    {
        if (Id == "" && !Responder.Refuses)
            App.DevicePrefs.SetText(Key, App.NewId());
    }
}
