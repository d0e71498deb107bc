using Game.Analytics.Catalogue;

namespace Game.Analytics.Actions;

/// <summary>Reports a change in whether the phone may keep the game alive for push messages.</summary>
public sealed class ActPushLive : Analyze
{
    public void Send(bool forbid) => GameAnalytics.SendEvent(new PushAlive { State = forbid ? "1" : "0" });
}
