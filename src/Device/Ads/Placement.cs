using System.Text.Json.Nodes;

namespace Device.Ads;

enum AdKind
{
    Banner,
    Interstitial,
    Rewarded,
}

/// <summary>Holds at most one ad. Once it has been asked to load, it keeps trying until it has one.</summary>
sealed class Placement(string id, AdService service)
{
    public const string Network = "engineads";

    const float LoadSeconds = .5f;
    const float RetrySeconds = 2;

    bool loaded;
    double? loadEnd;
    bool reportedNoFill;

    public string Id => id;

    public AdKind Kind { get; } =
        id.EndsWith("banner", StringComparison.Ordinal) ? AdKind.Banner
        : id.EndsWith("interstitial", StringComparison.Ordinal) ? AdKind.Interstitial
        : AdKind.Rewarded;

    /// <summary>The game's receiver of this placement's events, if it has named one.</summary>
    public string? Receiver { get; set; }
    public bool IsReady => loaded && HasFill && !(Kind == AdKind.Interstitial && Now < service.NextInterstitial);

    double Now => service.App.Clock.RealTime;

    bool HasFill =>
        Kind switch
        {
            AdKind.Banner => service.Fill.Banner,
            AdKind.Interstitial => service.Fill.Interstitial,
            _ => service.Fill.Rewarded,
        };

    /// <summary>Keeps an ad that is ready, and a load that is under way.</summary>
    public void Load()
    {
        reportedNoFill = false;
        if (!loaded)
            loadEnd ??= Now + LoadSeconds;
    }

    public void Empty() => loaded = false;

    public void Update()
    {
        if (loadEnd == null || Now < loadEnd)
            return;
        loaded = HasFill;
        loadEnd = loaded ? null : Now + RetrySeconds;
        if (loaded)
            Send("OnADLoaded");
        else if (!reportedNoFill)
            SendError(1200, "no fill");
        reportedNoFill = !loaded;
    }

    public void Send(string method, string text = Network)
    {
        if (Receiver != null)
            service.Responder.Send(Receiver, method, text);
    }

    public void SendError(int code, string message)
    {
        var error = new JsonObject
        {
            ["platform"] = Network,
            ["code"] = $"{code}",
            ["msg"] = message,
        };
        Send("OnError", error.ToJsonString());
    }
}
