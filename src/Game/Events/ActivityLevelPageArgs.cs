namespace Game.Events;

/// <param name="Player">The event whose levels the page shows.</param>
[Unbuilt]
public sealed record ActivityLevelPageArgs(object Player);
