/*
 * Shows a caption on a raised surface that sinks while it is pressed, and runs the given action on
 * a click.
 */
namespace Device.Kit;

/// <summary>A button on a panel that has the game's look.</summary>
public sealed class GameButton : Surface, IPress, IClick
{
    readonly Action clicked;

    public GameButton(string caption, ButtonStyle style, Action clicked)
        : base(style.Raised())
    {
        this.clicked = clicked;
        Size = new(360, 128);
        Add(
            new Text(caption, Theme.ButtonFont)
            {
                Anchor = Anchor.Fill,
                Size = new(-80, 0),
                Color = style.TextColor,
                MinFontSize = Theme.MinFont,
            }
        );
    }

    public void OnDown(Pointer pointer) => Style.PressDepth = 8;

    public void OnUp(Pointer pointer) => Style.PressDepth = 0;

    public void OnClick(Pointer pointer) => clicked();

    /// <summary>
    /// A width offered from outside wins and the height stays: with the initial size, 500 gives 500
    /// by 128 and 0 gives 360 by 128.
    /// </summary>
    protected override Vector2 Measure(float width) => new(width > 0 ? width : Size.X, Size.Y);
}
