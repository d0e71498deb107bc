namespace Game.Modes.Puzzle;

/// <summary>A puzzle on the player's list.</summary>
[Unbuilt]
public sealed class PuzzleData
{
    public int cfg_id;
    public int puzzle_type;
    public int difficulty;
    public string cfg_file_name = "";
    public int time_cost;
}
