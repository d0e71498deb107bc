namespace Game.Analytics.Actions;

/// <summary>Reports a change in whether the phone may keep the game alive for push messages.</summary>
public sealed class ActPushLive : Analyze
{
    public void Send(bool forbid) => SendEvent("push_alive", "state", forbid ? "1" : "0");
}
