/*
 * Draws one square preview with rounded corners, a rim and a close button, and remembers the
 * picture's path; ImageSelector sets what the close button does.
 */
namespace Game.Surveys.Feedback;

/// <summary>The preview of a chosen picture, with a button that takes it off the form.</summary>
public sealed class ImageSelectItem : Node
{
    public const float Side = 168;
    public const float Radius = 28;

    public readonly Image PreviewImg;
    public readonly UIButton CloseBtn = new(Sprites.IconClose, 64)
    {
        Anchor = Anchor.TopRight,
        Position = new(-22, -22),
    };

    public ImageSelectItem(string path, Sprite preview)
    {
        Path = path;
        Size = new(Side);
        PreviewImg = new(preview) { Size = Size };
        // The rim shows 3 units on each side: 174 wide behind a picture of 168.
        Add(new Box(Theme.PorcelainEdge, Radius + 3) { Size = new(Side + 6) });
        Add(PreviewImg.With(new Mask(Radius)));
        Add(CloseBtn.With(new HotArea { Size = new(Theme.TouchSize) }));
    }

    public string Path { get; }
}
