using Game.Shell.Kit;

namespace Game.Progression;

/// <summary>The way to the key exchange.</summary>
[Unbuilt]
public sealed class KeyExchangeEntry() : EntryCard("", new Node());
