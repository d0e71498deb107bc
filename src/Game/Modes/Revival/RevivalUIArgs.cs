namespace Game.Modes.Revival;

/// <param name="Slots">The pieces that fitted nowhere.</param>
public sealed record RevivalUIArgs(List<BlockConfig> Slots, Action Success, Action Failure);
