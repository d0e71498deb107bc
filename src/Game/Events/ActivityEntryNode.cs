namespace Game.Events;

/// <summary>The home page's card for the current event.</summary>
[Unbuilt]
public sealed class ActivityEntryNode() : EntryCard("", new Node())
{
    public void SetActivity(ActivitySwitch? activity) => Active = activity != null;
}
