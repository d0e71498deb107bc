using Device.Kit;
using Engine.Platform;

namespace Device.Sharing;

/// <summary>Stands in for the phone's share sheet: it puts the link on the clipboard and says so.</summary>
public sealed class SharingService : DeviceService<SharingService>
{
    PlainBanner? notice;

    protected override void OnWake() =>
        App.Phone.Add(new("com.quindle.enginebridge.ShareUtils") { ["shareUrl"] = Share });

    void Share(PhoneClass activity, string title, string url) => Responder.Later(() => CopyLink(url, title));

    internal void CopyLink(string url, string title = "")
    {
        App.Keyboard.WriteClipboard(url);
        notice?.Destroy();
        notice = App.SystemLayer.Add(new PlainBanner(App.Terms["device_link_copied"], title));
    }
}
