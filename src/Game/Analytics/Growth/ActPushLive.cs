namespace Game.Analytics.Growth;

/// <summary>Reports a change in whether the phone may keep the game alive for push messages.</summary>
public sealed class ActPushLive : Analyze
{
    public void Send(bool forbid) =>
        Send("push_alive", "state", forbid ? "1" : "0", AnalyticsPlatform.Firebase | AnalyticsPlatform.Harvolt);
}
