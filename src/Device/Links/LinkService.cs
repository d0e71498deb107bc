namespace Device.Links;

/// <summary>
/// Hands links to the game. One that comes during start-up finds no screen to open, so it is delivered again when the
/// first page stands.
/// </summary>
public sealed class LinkService : DeviceService<LinkService>
{
    bool isGameReady;

    /// <summary>Empty until a link has opened the game.</summary>
    public string LatestLink { get; private set; } = "";

    protected override void OnWake() => LatestLink = App.Setup.Link;

    /// <summary>Acts as a click on the link in another program: the game comes to the front and is given it.</summary>
    public void Open(string link)
    {
        LatestLink = link;
        App.Pause(false);
        Deliver();
    }

    internal void OnGameReady()
    {
        isGameReady = true;
        Deliver();
    }

    void Deliver()
    {
        if (isGameReady && LatestLink != "")
            Responder.Send("DeepLinkManager", "OnDeepLinkActivated", LatestLink);
    }
}
