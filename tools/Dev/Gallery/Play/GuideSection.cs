/*
 * Puts the overlay of the guides over the classic page, with two tips, the skip button, a dragging
 * and a tapping finger. The spotlight and the pointer of the centre tip are set once the overlay
 * has started.
 */
using Game;
using Game.Tutorials.Overlay;

namespace Dev.Gallery.Play;

/// <summary>The overlay of the guides, with its tips and fingers.</summary>
sealed class GuideSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages => [new("guide-overlay", Overlay, "en", "de", "ar") { Seconds = 1.5f }];

    static Node Overlay()
    {
        var mask = new SessionMaskUI();
        mask.Background.Dims = true;
        mask.Skip.Active = true;
        mask.TopTips.Show(TextString.ui_guide_step3_2);
        mask.CenterTips.Show($"{TextString.ui_guide_step1}\n{TextString.ui_guide_step2}");
        // The spotlight, the centre tip and the drag's target share this rectangle, so moving it
        // keeps the three together.
        var rows = new Rect(Page.At(54, 978), new(972, 204));
        mask.Add(new DragFinger(Page.At(412, 1544), () => rows.Center, speed: 300, light: false, small: false));
        mask.Add(new TapFinger(light: Vector2.Zero) { Position = Page.At(924, 1544) });
        mask.Add(
            new RunOnStart(() =>
            {
                mask.Background.Spotlight(rows);
                mask.CenterTips.PointAt(rows);
            })
        );
        return new Image(Sprites.PageClassic) { Anchor = Anchor.Fill }.With(mask);
    }
}
