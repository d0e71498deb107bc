using Game.Board.Pieces;

namespace Game.Props.Markers;

/// <summary>Describes a piece that was placed on the board.</summary>
/// <param name="Position">The board cell of the piece's anchor.</param>
/// <param name="FillResult">The number of lines cleared.</param>
public sealed record FillEvent(BlockSlot BlockSlot, IntVector2 Position, int FillResult, bool Modify);
