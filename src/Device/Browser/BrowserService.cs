using Device.Sharing;

namespace Device.Browser;

/// <summary>
/// Opens web pages in the system's browser, and the store's in a <see cref="StorePanel"/>. Any other address could start
/// a program, and is refused.
/// </summary>
public sealed class BrowserService : DeviceService<BrowserService>
{
    protected override void OnWake() => App.Phone.Add(new("android.Browser") { ["open"] = Open });

    void Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https")
            Responder.Later(() => Route(uri));
        else
            App.Log.Warn($"[Browser] Not a web address: {address}");
    }

    void Route(Uri page)
    {
        if (!new Uri($"{App.Network.StoreHost}/store/").IsBaseOf(page))
            Show(page.AbsoluteUri);
        else if (App.SystemLayer.Find<StorePanel>() == null)
            App.SystemLayer.Add(new StorePanel(() => Show(page.AbsoluteUri)));
    }

    // Without a browser the player can still take the address elsewhere.
    void Show(string page)
    {
        if (Responder.Refuses || !App.Phone.OpenInBrowser(page))
            SharingService.Instance.CopyLink(page);
    }
}
