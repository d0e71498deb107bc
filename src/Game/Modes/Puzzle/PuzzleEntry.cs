using Game.Modes.Puzzle.Dialogs;

namespace Game.Modes.Puzzle;

/// <summary>The home page's card that opens the puzzles, with how many are unsolved and the time left.</summary>
public sealed class PuzzleEntry : EntryCard
{
    readonly PuzzleCountdown countdown;

    public PuzzleEntry()
        : base(
            TextString.ui_home_puzzles,
            new Image(Sprites.PicturePuzzle) { Size = new(128), BlocksPointer = false }
        ) => countdown = Add(new PuzzleCountdown(time => Note = time) { Enabled = false });

    public void SetClickAction(Action action) => actionClick = action;

    /// <summary>The time runs on when all puzzles are solved: it then tells when the next one comes.</summary>
    public void SetState(bool active) => Active = countdown.Enabled = active;

    public void SetPuzzleCount(int count) => Count = Active ? count : 0;

    public void SetLeftTime(long seconds) => countdown.Show(seconds);
}
