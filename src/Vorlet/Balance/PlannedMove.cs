namespace Vorlet.Balance;

/// <summary>An offered piece at a place on the board.</summary>
readonly record struct PlannedMove(int Slot, Placement Place);

readonly record struct Placement(IntVector2 Anchor, UInt128 Cells);
