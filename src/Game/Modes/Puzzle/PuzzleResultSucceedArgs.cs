namespace Game.Modes.Puzzle;

/// <param name="PlayAnimation">False when the dialog returns only to hand out the chests of an earlier win.</param>
public sealed record PuzzleResultSucceedArgs(PuzzleData Data, bool PlayAnimation);
