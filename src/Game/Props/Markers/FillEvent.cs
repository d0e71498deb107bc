using Game.Board.Pieces;

namespace Game.Props.Markers;

/// <summary>A piece was placed.</summary>
/// <param name="Position">The cell of its anchor.</param>
/// <param name="FillResult">Lines cleared.</param>
public sealed record FillEvent(BlockSlot BlockSlot, IntVector2 Position, int FillResult, bool Modify);
