/*
 * Copies the icon's sprite and colour, the label's colour and the content's scale in OnStart,
 * overwrites them in OnDown and writes the copies back in OnUp. The copies are taken once, so a
 * look that other code sets after the start is lost at the next press or release.
 */
namespace Game.Shell.Widgets;

/// <summary>Changes a button's icon, colours or scale while it is held. What is not set stays as it is.</summary>
public sealed class PressedLook : Component, IPress
{
    Sprite? originIcon;
    SKColor originIconColor;
    SKColor originTextColor;
    Vector2 originScale;

    public Image? Icon { get; init; }
    public Sprite? IconPressed { get; init; }
    public SKColor? IconColorPressed { get; init; }
    public Text? BtnName { get; init; }
    public SKColor? TextColorPressed { get; init; }
    public Node? BtnContent { get; init; }
    public Vector2 ZoomScale { get; init; } = Vector2.One;

    protected override void OnStart()
    {
        if (Icon != null)
        {
            originIcon = Icon.Sprite;
            originIconColor = Icon.Color;
        }
        if (BtnName != null)
            originTextColor = BtnName.Color;
        if (BtnContent != null)
            originScale = BtnContent.Scale;
    }

    public void OnDown(Pointer pointer)
    {
        if (Icon != null)
        {
            // Falls back to the copy, so a button can be given a pressed sprite without a pressed
            // colour, or the reverse.
            Icon.Sprite = IconPressed ?? originIcon;
            Icon.Color = IconColorPressed ?? originIconColor;
        }
        BtnName?.Color = TextColorPressed ?? originTextColor;
        // Replaces the scale and does not multiply it: content at 0.5 with a ZoomScale of 0.9 goes
        // to 0.9, not 0.45.
        BtnContent?.Scale = ZoomScale;
    }

    public void OnUp(Pointer pointer)
    {
        if (Icon != null)
        {
            Icon.Sprite = originIcon;
            Icon.Color = originIconColor;
        }
        BtnName?.Color = originTextColor;
        BtnContent?.Scale = originScale;
    }
}
