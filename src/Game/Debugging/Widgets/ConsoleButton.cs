/*
 * Draws a rounded box with a centred caption that shrinks to fit, and runs an action when clicked.
 * It is also the base of the switch and the tab, which pass no action and override OnClick.
 */
namespace Game.Debugging.Widgets;

/// <summary>A flat, silent button with a caption and an optional icon.</summary>
public class ConsoleButton : Box, IClick
{
    const float IconSize = 32;

    readonly Action? click;

    public ConsoleButton(string caption, Action? click = null, Sprite? icon = null)
        : base(ConsoleTheme.Normal, ConsoleTheme.Radius)
    {
        this.click = click;
        Size = ConsoleTheme.Button;
        // With an icon the caption starts at 8 + 32 + 4 = 44 units, clear of the icon that ends at
        // 40; without one it starts at 8.
        Label = Add(
            new ConsoleText(caption)
            {
                Anchor = Anchor.Fill,
                OffsetMin = new(ConsoleTheme.Gap + (icon == null ? 0 : IconSize + 4), 0),
                OffsetMax = new(-ConsoleTheme.Gap, 0),
                Align = TextAlign.Center,
                Wrap = false,
                Rich = false,
                MinFontSize = ConsoleTheme.Font / 2,
            }
        );
        if (icon != null)
            Add(
                new Image(icon)
                {
                    Anchor = Anchor.Left,
                    Position = new(ConsoleTheme.Gap + IconSize / 2, 0),
                    Size = new(IconSize),
                }
            );
    }

    public ConsoleText Label { get; }

    public bool Selected
    {
        // Overwrites the box's colour, including one that a derived class has set.
        set => Color = value ? ConsoleTheme.Selected : ConsoleTheme.Normal;
    }

    /// <summary>
    /// An override replaces the action unless it calls this method.
    /// </summary>
    public virtual void OnClick(Pointer pointer) => click?.Invoke();
}
