using Device.Sharing;

namespace Device.Browser;

/// <summary>Opens web pages in the system's browser. Any other address could start a program, and is refused.</summary>
public sealed class BrowserService : DeviceService<BrowserService>
{
    protected override void OnWake() => App.Phone.Add(new("android.Browser") { ["open"] = Open });

    void Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https")
            Responder.Later(() => Show(uri.AbsoluteUri));
        else
            App.Log.Warn($"[Browser] Not a web address: {address}");
    }

    // Without a browser the player can still take the address elsewhere.
    void Show(string page)
    {
        if (Responder.Refuses || !App.Phone.OpenInBrowser(page))
            SharingService.Instance.CopyLink(page);
    }
}
