using Game.Board;

namespace Vorlet.Balance;

/// <summary>An offered piece at a place on the board.</summary>
readonly record struct Step(int Slot, Place Place);

readonly record struct Place(IntVector2 Anchor, UInt128 Cells);
