namespace Dev.Balance;

/// <summary>An offered piece at a place on the board.</summary>
readonly record struct PlannedMove(int Slot, Placement Placement);

/// <summary>Where a piece is anchored, and the cells that it covers there as a bitboard.</summary>
readonly record struct Placement(IntVector2 Anchor, UInt128 Cells);
