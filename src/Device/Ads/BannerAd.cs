/*
 * Lays out a strip of fixed width from left to right: picture, two lines of text, mark. The
 * constructor builds it all, since the text gets the width that the other two leave over.
 * AdService creates it, calls Place on every update and destroys it; a click only sends a message
 * to the placement's receiver.
 */
using Device.Kit;

namespace Device.Ads;

/// <summary>A placeholder as a strip: the picture, two lines and the mark.</summary>
public sealed class BannerAd : Box, IClick
{
    const float Width = 1008;
    const float Gap = 24;

    readonly Placement placement;

    internal BannerAd(Placement placement, Creative creative, float height)
        : base(PlainLook.Card, PlainLook.Radius)
    {
        this.placement = placement;
        Size = new(Width, height);
        // The picture keeps a shape of 4 to 3: a height of 90 makes it 120 wide.
        var picture = Add(
            new Image(creative.Picture)
            {
                Anchor = Anchor.Left,
                Pivot = new(0, .5f),
                Size = new(height * 4 / 3, height),
            }
        );
        var mark = Add(
            new AdMark
            {
                Anchor = Anchor.Right,
                Pivot = new(1, .5f),
                Position = new(-Gap, 0),
            }
        );
        var left = picture.Size.X + Gap;
        // Two gaps are taken off on the right, one between text and mark and one between mark and
        // edge.
        var width = Width - left - mark.Size.X - 2 * Gap;
        AddLine(creative.Title, PlainLook.BodySize, PlainLook.Ink, y: 22);
        AddLine(App.Current.Terms["device_ad_placeholder"], 26, PlainLook.FaintInk, y: -26);

        void AddLine(string text, float size, SKColor color, float y) =>
            Add(
                new PlainText(text, size)
                {
                    Anchor = Anchor.Left,
                    Pivot = new(0, .5f),
                    Position = new(left, y),
                    Size = new(width, 50),
                    Align = TextAlign.Start,
                    MinFontSize = 20,
                    Color = color,
                }
            );
    }

    public void OnClick(Pointer pointer) => placement.Send("OnADClick");

    /// <summary>
    /// Y grows upwards. The pivot is the banner's outer edge, so a positive offset moves it inwards
    /// from either side: 80 at the top becomes a position of -80.
    /// </summary>
    internal void Place(bool atTop, float offset)
    {
        Anchor = atTop ? Anchor.Top : Anchor.Bottom;
        Pivot = new(.5f, atTop ? 1 : 0);
        Position = new(0, atTop ? -offset : offset);
    }
}
