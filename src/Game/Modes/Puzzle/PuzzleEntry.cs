namespace Game.Modes.Puzzle;

/// <summary>The home page's card that opens the puzzles.</summary>
[Unbuilt]
public sealed class PuzzleEntry() : EntryCard(TextString.ui_home_puzzles, new Node())
{
    public void SetState(bool active, bool hasPuzzle) => Active = active;

    public void SetPuzzleCount(int count) => Count = count;

    public void SetPuzzleLeftTime(long seconds) { }
}
