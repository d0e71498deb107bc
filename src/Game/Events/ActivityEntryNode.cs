namespace Game.Events;

/// <summary>The way to the event that runs now.</summary>
[Unbuilt]
public sealed class ActivityEntryNode() : EntryCard("", new Node())
{
    public void SetActivity(object? activity) => Active = activity != null;
}
