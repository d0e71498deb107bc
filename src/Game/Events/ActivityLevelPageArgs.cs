namespace Game.Events;

/// <param name="Player">The event whose levels the page shows.</param>
public sealed record ActivityLevelPageArgs(ActivityPlayer? Player);
