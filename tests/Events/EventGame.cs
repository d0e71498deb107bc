using Game.Events;

namespace Tests.Events;

/// <summary>A player on the home page of day 3, offline, with an event installed and its guide seen.</summary>
/// <param name="pack">"climb" or "garden".</param>
public abstract class EventGame(string pack, params string[] settings) : StartedGame(settings)
{
    protected override string Event => pack;

    protected static ActivityPlayer Player => ActivityManager.Instance.GetCurrentPlayer()!;
}
