/*
 * Lays out the puzzle list page, with a title, the time left, a scrolling column of rows and a
 * back button. It starts without rows: the list's logic asks AddItem for as many as it needs, then
 * fills and reuses them.
 */
namespace Game.Modes.Puzzle.Dialogs.List;

public sealed class PuzzleTaskUI : Page
{
    public readonly UIButton closeButton = PinToCorner(92, 92, BackArrow());
    /// <summary>
    /// Keeps a time such as "5h 12m" in that order in right-to-left languages too.
    /// </summary>
    public readonly PageText timeText = new("") { LeftToRight = true };
    public readonly List<PuzzleTaskItem> itemList = [];
    public readonly ScrollView scrollRect;

    readonly Column itemContainer = new(gap: 36, padding: new(Theme.Margin, Theme.GapLarge)) { Size = new(1080, 0) };

    public PuzzleTaskUI()
        : base(Sprites.PagePuzzle)
    {
        scrollRect = new(itemContainer) { Position = At(540, 1020), Size = new(1080, 1560) };
        this.With(
            new BlossomBranch(.5f),
            new PageText(TextString.ui_home_puzzles, Theme.PageTitleFont)
            {
                Position = At(540, 100),
                Size = new(640, 0),
            },
            new Row(Theme.GapSmall) { Position = At(540, 188) }.With(
                new PageText(TextString.ui_challenge_time_left),
                timeText
            ),
            scrollRect,
            closeButton
        );
        Add(new Motion("in", static n => n.FadeTo(1, .24f, from: 0)));
        Add(new Motion("out", static n => n.FadeTo(0, .16f, Ease.InQuad, from: 1)));
        // The list swells slightly while the page fades in. It has no "out" of its own and just
        // fades with the page.
        scrollRect.Add(new Motion("in", static n => n.ScaleTo(1, .3f, Ease.OutBack, from: .94f)));
    }

    public PuzzleTaskItem AddItem()
    {
        // The row goes into both the column and itemList, so that an index in the list matches the
        // place on the screen.
        var item = itemContainer.Add(new PuzzleTaskItem());
        itemList.Add(item);
        return item;
    }
}
