namespace Game.Modes.Puzzle;

/// <summary>How the screens tell the two kinds of puzzle apart.</summary>
static class PuzzleGoals
{
    public static Sprite GoalPicture(this PuzzleData puzzle) =>
        puzzle.Type == EPuzzleType.Clean ? Sprites.GoalClear : Sprites.GoalCollect;

    public static string GoalTitle(this PuzzleData puzzle) =>
        puzzle.Type switch
        {
            EPuzzleType.Clean => TextString.ui_challenge_clear_blocks,
            EPuzzleType.Collect => TextString.ui_challenge_collect_flowers,
            _ => "",
        };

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
