/*
 * Builds one page of text effects by attaching an effect node to a PageText with With, apart from
 * the typed text, which is a widget of its own.
 */
using Game;
using Game.Shell.Widgets.Texts;

namespace Dev.Gallery.Basics;

/// <summary>Texts that move, bend, are typed or underlined.</summary>
sealed class TextSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages => [new("texts", Texts, GalleryPage.WritingSystems)];

    static Node Texts()
    {
        // No delay and a duration of 1 keep the typing short enough to be seen on the page.
        var typed = new TyperText(TextString.slogan_challenge_your_mind, Theme.RowFont)
        {
            StartDelay = 0,
            Duration = 1,
        };
        var arc = new CurvedText
        {
            radius = 420,
            density = .32f,
            offset = .18f,
        };
        var page = GalleryPage.Layout(
            new Row { typed },
            new Row { WithLine(new()), WithLine(new(UnderLineType.Center)) },
            new Row { new PageText("0", Theme.ScoreFont).With(Counting()) },
            Curved(arc, 450),
            Curved(new CurvedText(CurveType.Curve) { curveForText = new(new(0, 0), new(.5f, 120), new(1, 0)) }, 200),
            new PageText("12,345,678", Theme.HeadlineFont) { Wrap = false }.With(new UIDynamicAutoFixWidget(150))
        );
        // Typing starts once the text has its place in the page; null means that no callback is
        // given.
        typed.StartType(null);
        return page;
    }

    static Node WithLine(TextUnderLine line) => new PageText(TextString.ui_home_play, Theme.ButtonFont).With(line);

    /// <summary>
    /// The outer node reserves the height in the layout with zero width, and the text is shifted by
    /// half of it: a height of 450 gives -225. Wrap is off so that the effect bends a single line.
    /// </summary>
    static Node Curved(CurvedText curve, float height) =>
        new Node { Size = new(0, height) }.With(
            new PageText(TextString.slogan_relaxing_challenging, Theme.RowFont)
            {
                Size = new(860, 0),
                Wrap = false,
                Position = new(0, -height / 2),
            }.With(curve)
        );

    static DynamicAddedNumber Counting()
    {
        // The target is not a multiple of iStep: 27 times 457 is 12339, which leaves 141 for the
        // end of the count.
        var number = new DynamicAddedNumber { iStep = 457 };
        number.SetTarget(12480, isInit: false);
        return number;
    }
}
