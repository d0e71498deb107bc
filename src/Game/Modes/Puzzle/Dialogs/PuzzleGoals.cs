namespace Game.Modes.Puzzle.Dialogs;

/// <summary>How the dialogs tell the two kinds of puzzle apart.</summary>
static class PuzzleGoals
{
    public static Sprite GoalPicture(this PuzzleData puzzle) =>
        puzzle.Type == EPuzzleType.Clean ? Sprites.GoalClear : Sprites.GoalCollect;

    /// <summary>Picks the text for the puzzle's kind. An unknown kind is logged under the screen's name.</summary>
    public static string Describe(this PuzzleData puzzle, string clean, string collect, string screen)
    {
        switch (puzzle.Type)
        {
            case EPuzzleType.Clean:
                return clean;
            case EPuzzleType.Collect:
                return collect;
            default:
                D.Error($"{screen}.GetPuzzleDesc: Unexpected type - {puzzle.puzzle_type}");
                return "";
        }
    }
}
