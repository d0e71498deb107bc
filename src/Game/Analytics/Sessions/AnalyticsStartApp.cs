using Game.Analytics.Catalogue;

namespace Game.Analytics.Sessions;

/// <summary>Reports how the player came into the game.</summary>
public static class AnalyticsStartApp
{
    public const int TYPE_NORMAL = 0;
    public const int TYPE_BACKGROUND = 1;

    /// <param name="score">Not reported.</param>
    public static void Start(bool isNotification, int type, int score) =>
        Send(isNotification ? "push" : "normal", type);

    public static void StartFromDeepLink(int type) => Send("deeplink", type);

    /// <summary>Reports a click on a local notification.</summary>
    public static void Click(string txtKey, string id) =>
        GameAnalytics.SendEvent(new PushClick { PushId = id, TxtKey = txtKey });

    static void Send(AppStart.SourceEnum source, int type) =>
        GameAnalytics.SendEvent(
            new AppStart { Source = source, Type = type == TYPE_BACKGROUND ? "background" : "normal" }
        );
}
