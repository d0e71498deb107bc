/*
 * Fills the list, minimap, progress and flight widgets with made-up data. The lists get callbacks
 * that create an item and later write its number; the flights are launched in a loop once their
 * widget is on the page. Nothing is kept between calls.
 */
using Game;
using Game.Shell.Widgets.Flights;
using Game.Shell.Widgets.Lists;
using Game.Shell.Widgets.Pictures;

namespace Dev.Gallery.Basics;

/// <summary>Lists, flying icons, minimaps, progress bars and masked images.</summary>
sealed class WidgetSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages => [new("lists", Lists, "en", "ar"), new("flights", Flights, "en")];

    static Node Lists()
    {
        var across = new HorizontalLoopView
        {
            Size = new(1080, 360),
            ItemSize = new(200, 220),
            ItemSpace = 38,
            ItemOffset = Theme.Margin,
        };
        var down = new VerticalLoopView
        {
            Size = new(1080, 900),
            ItemSize = new(840, 132),
            ItemSpace = 16,
            ItemOffset = 24,
        };
        var page = GalleryPage.Layout(new Row { across }, new Row { down });
        // Comes after the layout and after ItemSize is set, since the item callback reads the size
        // back from the view.
        across.Initialize(50, 7, _ => Item(across.ItemSize), null, ShowNumber);
        down.Initialize(12, 0, _ => Item(down.ItemSize), null, ShowNumber);
        return page;
    }

    static LoopViewItem Item(Vector2 size) =>
        new(new Surface(ButtonStyle.Plain.Raised(36)) { Size = size }.With(new Label("", Theme.TitleFont)));

    /// <summary>
    /// Relies on Item having put a Label inside; an item without one would fail here. Indexes start
    /// at zero, so index 0 shows "1".
    /// </summary>
    static void ShowNumber(int index, LoopViewItem item) => item.Obj.Find<Label>()!.Value = $"{index + 1}";

    static Node Flights()
    {
        var flights = new FlyAnimWidget(static () => new StarPotRotateFly(Sprites.MarkStar));
        var page = GalleryPage
            .Layout(
                new Row { Bar(.02f), Bar(.35f), Bar(1) },
                new Row { Map(), Map() },
                new Row
                {
                    new MaskEffectImage(Sprites.GiftClosed) { Size = new(300), speed = 260 },
                    new OptionalMaskableImage(Sprites.Crown) { Size = new(200) },
                }
            )
            .With(flights);
        // Each flight starts .06 after the one before, from 0 up to .3, so the icons form a trail.
        // Even ones fly in a line and odd ones jump, which shows both types over the same route.
        for (var i = 0; i < 6; i++)
            flights.Fly(
                new(new(-400, -700), new(400, 700), .8f)
                {
                    IsHead = true,
                    DelayWhenStart = i * .06f,
                    Type = i % 2 == 0 ? FlyType.Line : FlyType.Jump,
                },
                null
            );
        return page;
    }

    static ProgressBar Bar(float value) => new() { Value = value, Size = new(300, 44) };

    static GridMinimap Map()
    {
        var map = new GridMinimap();
        // Covers a 10 by 10 grid with a fixed pattern of the values 0 to 2, so each run draws the
        // same map. For i = 23 the key is (2, 3), and 161 % 11 = 7, 7 % 3 = 1.
        var cells = Enumerable.Range(0, 100).ToDictionary(i => new IntVector2(i / 10, i % 10), i => i * 7 % 11 % 3);
        map.Show(new(.5f), default, cells);
        return map;
    }
}
