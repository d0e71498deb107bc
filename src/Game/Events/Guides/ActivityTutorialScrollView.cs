/*
 * Turns the pages of a tutorial that lie side by side on a strip behind a masked window. OnWake
 * places the filled pages and adds a dot for each. Arrows, main button and the end of a drag all
 * go through TurnTo, which sets CurrentIndex and updates dots and buttons but does not move the
 * strip. OnUpdate then glides the strip towards that index, except during a drag, when OnDrag
 * moves it directly.
 */
using Game.Analytics.Senders;

namespace Game.Events.Guides;

/// <summary>The pages of a pack's tutorial, turned one at a time by a drag, the arrows or the main button.</summary>
public sealed class ActivityTutorialScrollView : Column, IDrag
{
    const float PageWidth = 744;
    const float PageStep = PageWidth + Theme.GapLarge;
    const float GlideRate = 8;

    static readonly string[] reportedPages = ["event_teach1_dlg", "event_teach2_dlg", "event_teach3_dlg"];

    public readonly EventPoster Page1 = new();
    public readonly EventPoster Page2 = new();
    public readonly EventPoster Page3 = new();
    public readonly EventPoster Page4 = new();
    public readonly UIButton leftBtn = new(Sprites.IconBack, Theme.TouchSize);
    public readonly UIButton rightBtn = new(Sprites.IconNext, Theme.TouchSize);
    public readonly UIButton Ok = new("", ButtonStyle.Primary);

    /// <summary>How many of the pages the template has filled, at least two.</summary>
    public int pages = 2;

    readonly HotArea window = new() { Size = new(PageWidth, 620) };
    readonly Node strip = new() { Anchor = Anchor.Top };
    readonly Row dots = new(Theme.GapSmall) { Grows = true };

    /// <summary>Counted in pages, and between two while they move.</summary>
    float scrolled;
    /// <summary>
    /// The value of scrolled when the drag began; null while there is none, which lets OnUpdate
    /// move the strip.
    /// </summary>
    float? dragStart;

    public ActivityTutorialScrollView()
        : base(Theme.Gap)
    {
        leftBtn.actionClick = PageToLast;
        rightBtn.actionClick = PageToNext;
        Ok.actionClick = OkBtnClick;
        this.With(
            window.With(new Mask(), strip),
            new Row { KeepingPlace(leftBtn), dots, KeepingPlace(rightBtn) },
            new ButtonRow(Ok)
        );
    }

    /// <summary>Raised by the main button on the last page.</summary>
    public event Action? Finished;

    public int CurrentIndex { get; private set; }

    bool IsOnLastPage => CurrentIndex == pages - 1;

    /// <summary>The side on which the next page lies.</summary>
    int Forward => App.Terms.RightToLeft ? -1 : 1;

    /// <summary>
    /// The holder keeps the arrow's size when the arrow is inactive, so the dots do not shift on
    /// the first and last page.
    /// </summary>
    static Node KeepingPlace(UIButton arrow) => new Node { Size = arrow.Size }.With(arrow);

    protected override void OnWake()
    {
        EventPoster[] all = [Page1, Page2, Page3, Page4];
        // Keeps the count between 2 and the 4 posters that exist.
        pages = Math.Clamp(pages, 2, all.Length);
        // A horizontal scale of -1 mirrors the arrows for right-to-left reading.
        leftBtn.Scale = rightBtn.Scale = new(Forward, 1);
        foreach (var (index, page) in all.Take(pages).Index())
        {
            page.Size = new(PageWidth, 0);
            page.Pivot = new(.5f, 1);
            page.Position = new(index * PageStep * Forward, 0);
            // Arranged here because the page was given a height of 0 and the window below is
            // measured from the real heights.
            strip.Add(page).Arrange();
            dots.Add(new Box(Theme.PorcelainEdge, 12) { Size = new(24) });
        }
        // The tallest page sets the height, so the window does not change size from page to page.
        window.Size = new(PageWidth, strip.Children.Max(static page => page.Size.Y) + Theme.GapSmall);
        TurnTo(0);
    }

    public void PageToNext() => TurnTo(CurrentIndex + 1);

    public void PageToLast() => TurnTo(CurrentIndex - 1);

    public void OkBtnClick()
    {
        if (IsOnLastPage)
            Finished?.Invoke();
        else
            PageToNext();
    }

    public void OnBeginDrag(Pointer pointer) => dragStart = scrolled;

    public void OnDrag(Pointer pointer)
    {
        if (dragStart is not { } start)
            return;
        // Turns the pointer's way into pages, positive towards the next one: reading left to
        // right, a pull of half a PageStep to the left gives .5.
        var pulled = (pointer.PressedAt.X - pointer.Position.X) * Forward / WorldScale / PageStep;
        // The inner clamp allows one page per drag, the outer one keeps to the pages there are:
        // from page 1 a pull of 1.7 ends at 2, and from page 0 a pull of -.4 stays at 0.
        ScrollTo(Math.Clamp(start + Math.Clamp(pulled, -1, 1), 0, pages - 1));
    }

    public void OnEndDrag(Pointer pointer) => CheckPage();

    /// <summary>Ends a drag: more than half a page turns it.</summary>
    public void CheckPage()
    {
        // From page 1, scrolled at 1.6 gives .6 and turns to page 2, while 1.4 gives .4 and glides
        // back. Without a drag start the difference is 0.
        var pulled = scrolled - (dragStart ?? scrolled);
        dragStart = null;
        TurnTo(CurrentIndex + (Math.Abs(pulled) > .5f ? Math.Sign(pulled) : 0));
    }

    void TurnTo(int index)
    {
        // The clamp makes a turn past either end stay on the first or last page.
        CurrentIndex = Math.Clamp(index, 0, pages - 1);
        CheckPoints();
        SendAnalytic();
    }

    public void CheckPoints()
    {
        // The dots were added in page order, so a dot's index is its page's index.
        foreach (var (index, dot) in dots.OfType<Box>().Index())
            dot.Color = index == CurrentIndex ? Theme.Lake : Theme.PorcelainEdge;
        leftBtn.Active = CurrentIndex > 0;
        rightBtn.Active = !IsOnLastPage;
        Ok.Caption = IsOnLastPage ? TextString.ui_common_ok : TextString.ui_survey_next;
    }

    public void SendAnalytic()
    {
        // The fourth page has no name in the list and is not reported.
        if (CurrentIndex < reportedPages.Length)
            AnalyticsCommon.SendDlgShow(reportedPages[CurrentIndex], UIActiveType.Auto, UISourceType.OrrivaneListScr);
    }

    protected override void OnUpdate()
    {
        if (dragStart != null || scrolled == CurrentIndex)
            return;
        // Covers a share of the remaining way that grows with the frame time; the cap at 1
        // prevents overshooting, as a frame of .2 s would give 1.6.
        var next = float.Lerp(scrolled, CurrentIndex, Math.Min(1, GlideRate * App.Clock.Delta));
        // Snaps to the page within half a unit, since the shrinking steps would otherwise keep the
        // glide going long after it can be seen.
        ScrollTo(Math.Abs(next - CurrentIndex) * PageStep < .5f ? CurrentIndex : next);
    }

    void ScrollTo(float page)
    {
        scrolled = page;
        // The strip moves against the reading direction to bring later pages into the window.
        strip.Position = new(-page * PageStep * Forward, 0);
    }
}
