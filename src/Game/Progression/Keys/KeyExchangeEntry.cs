namespace Game.Progression.Keys;

/// <summary>The home page's card for the key exchange.</summary>
[Unbuilt]
public sealed class KeyExchangeEntry() : EntryCard("", new Node())
{
    public void StopAnimation() { }
}
