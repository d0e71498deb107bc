namespace Game.Progression.Keys;

/// <summary>The way to the key exchange.</summary>
[Unbuilt]
public sealed class KeyExchangeEntry() : EntryCard("", new Node());
