/*
 * Wraps the puzzle button's visibility, click handlers and badge; the caller decides when each
 * changes and supplies the count.
 */
namespace Game.Modes.Hud;

/// <summary>The button that opens the puzzles, with a badge that counts the unsolved ones.</summary>
public sealed class PuzzleBtn : UIButton
{
    readonly Badge puzzleRedPoint = new("", Theme.Coral)
    {
        Anchor = Anchor.TopRight,
        Position = new(-10, -8),
        Active = false,
    };

    public PuzzleBtn()
        : base(Sprites.IconPuzzle) => Add(puzzleRedPoint);

    public void Init(bool isPuzzleKey) =>
        puzzleRedPoint.Color = isPuzzleKey ? Theme.Mix(Theme.Coral, Theme.Ink, .2f) : Theme.Coral;

    public void AddClickListener(Action action) => actionClick += action;

    /// <summary>
    /// Takes effect only with the same method and target that were added; a new lambda would not
    /// match.
    /// </summary>
    public void RemoveClickListener(Action action) => actionClick -= action;

    public void SetPuzzleButtonState(bool active) => Active = active;

    public void PlayPuzzleTipAni() { }

    public void SetPuzzleRedPoint(bool active, int count)
    {
        puzzleRedPoint.Active = active;
        // A hidden badge keeps its old text, so the count is written whenever it is shown.
        if (active)
            puzzleRedPoint.Value = $"{count}";
    }
}
