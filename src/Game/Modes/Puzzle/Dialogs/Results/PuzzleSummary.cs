/*
 * Builds the headline and goal panel that the won and the lost dialog share. The constructor fixes
 * the headline, the colours and the entrance motions by outcome, and Show fills in the picture,
 * the description and the progress of one puzzle, so it has to be called before the panel is seen.
 */
namespace Game.Modes.Puzzle.Dialogs.Results;

/// <summary>The head of both result dialogs: a headline, and a panel with the goal and how much of it was reached.</summary>
public sealed class PuzzleSummary : Node
{
    public readonly Label puzzleDesc = new("", Theme.ButtonFont) { Size = new(744, 80), MinFontSize = Theme.MinFont };
    /// <summary>
    /// Fixed left to right, so the reached amount stays before the goal in right-to-left languages
    /// too.
    /// </summary>
    public readonly Text puzzleProcess = new("", Theme.BodyFont) { LeftToRight = true };

    readonly Image descImage = new(null)
    {
        Position = new(0, 166),
        Size = new(224),
        BlocksPointer = false,
    };

    public PuzzleSummary(string headline, bool won)
    {
        Size = new(840, 320);
        puzzleProcess.Color = won ? Theme.Leaf : Theme.InkSoft;
        var title = new PageText(headline, Theme.HeadlineFont)
        {
            Color = won ? Theme.Honey : Theme.Porcelain,
            Position = new(0, won ? 436 : 376), // clear of the board's frame behind it
            Size = new(1000, 150),
        };
        var progress = new Box(won ? Theme.LeafPale : Theme.Bisque, 32) { Position = new(0, -84), Size = new(220, 72) };
        var panel = new Surface(Panel.Style(64)) { Size = Size };
        this.With(title, panel.With(descImage, puzzleDesc, progress.With(puzzleProcess)));
        // The three motions share a name but differ in length: the panel settles after .24
        // seconds, the headline after .4 and the picture after .5.
        title.Add(new Motion("in", static n => n.ScaleTo(1, .4f, Ease.OutBack, from: .6f)));
        panel.Add(new Motion("in", static n => n.ScaleTo(1, .24f, Ease.OutBack, from: .92f)));
        descImage.Add(new Motion("in", static n => n.ScaleTo(1, .5f, Ease.OutBack, from: .3f)));
    }

    public void Show(PuzzleData puzzle, string description, string slash)
    {
        descImage.Sprite = puzzle.GoalPicture();
        puzzleDesc.Value = description;
        // The caller chooses the separator: 3 of 10 reads "3 / 10" with " / " and "3/10" with "/".
        puzzleProcess.Value = $"{puzzle.GetProgressCurrent()}{slash}{puzzle.GetProgressMax()}";
    }
}
