/*
 * Puts a caption on a filled box and runs the given action on a click. The primary flag only picks
 * the fill: accent or quiet.
 */
namespace Device.Kit;

public sealed class PlainButton : Box, IClick
{
    const float Height = 112;

    readonly Action clicked;

    public PlainButton(string caption, Action clicked, bool primary = true)
        : base(primary ? PlainLook.Accent : PlainLook.Quiet, PlainLook.Radius)
    {
        this.clicked = clicked;
        Size = new(360, Height);
        Caption = Add(
            new PlainText(caption)
            {
                Anchor = Anchor.Fill,
                Size = new(-32, 0),
                MinFontSize = 24,
            }
        );
    }

    public PlainText Caption { get; }

    public void OnClick(Pointer pointer) => clicked();

    /// <summary>
    /// Takes the width that is offered, or Size.X (360 unless changed) when the offer is zero or
    /// less.
    /// </summary>
    protected override Vector2 Measure(float width) => new(width > 0 ? width : Size.X, Size.Y);
}
