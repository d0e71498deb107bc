using Engine.Platform;
using Game.Events;
using Game.Platform.NativeApi;

namespace Game.Platform.Links;

/// <summary>Opens the running event for a <c>vorlet://activity</c> link, and ignores all other links.</summary>
public sealed class DeepLinkManager : Manager<DeepLinkManager>
{
    public bool IsLaunchedByDeeplink { get; private set; }
    public bool IsInited { get; private set; }

    /// <summary>The phone keeps the link that the game was opened with until the game ends.</summary>
    static string LaunchUrl => NativeApiManager.Instance.GetDeeplink();

    protected override void OnWake() => Init();

    void Init()
    {
        Node.Add(new PhoneReceiver(nameof(DeepLinkManager)) { [nameof(OnDeepLinkActivated)] = OnDeepLinkActivated });
        if (LaunchUrl != "")
            OnDeepLinkActivated(LaunchUrl);
        IsInited = true;
    }

    public void OnApplicationEnter() => IsLaunchedByDeeplink = LaunchUrl != "";

    public void TestDeepLink(string url) => OnDeepLinkActivated(url);

    public void OnDeepLinkActivated(string url)
    {
        try
        {
            IsLaunchedByDeeplink =
                Uri.TryCreate(url, UriKind.Absolute, out var uri)
                && uri is { Scheme: DeeplinkDefine.Schema, Host: DeeplinkDefine.HostActivity };
            if (IsLaunchedByDeeplink)
                StartActivity();
        }
        catch (Exception e)
        {
            D.Error($"[DeepLink]: error on DeepLinkManagerV2.OnDeepLinkActivated, {e.Message}, url: {url}");
            IsLaunchedByDeeplink = false;
        }
    }

    /// <summary>Opens the event's level page, unless that would interrupt a game or a dialog.</summary>
    public static void StartActivity()
    {
        var events = ActivityManager.Instance;
        if (events.GetCurrentPlayer() is not { } player || !events.IsUnlocked() || !events.HsaActivityRunning())
            return;
        if (UIManager.Instance.Front != UIType.HomePage)
            return;
        UIManager.Instance.Close(UIType.HomePage);
        UIManager.Instance.Show(
            UIType.ActivityLevelPage,
            new ActivityLevelPageArgs(player),
            UISourceType.DeepLink,
            audioType: GameAudioType.AudioDlgShow
        );
    }
}
