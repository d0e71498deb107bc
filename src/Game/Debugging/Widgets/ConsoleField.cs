/*
 * Wraps a text field in a rounded box and styles it for the console, exposing the inner field so
 * that owners can work with it directly.
 */
namespace Game.Debugging.Widgets;

/// <summary>A text field on its background. It takes the spare width of its toolbar.</summary>
public sealed class ConsoleField : Box
{
    public ConsoleField(string placeholder)
        : base(ConsoleTheme.Page, ConsoleTheme.Radius)
    {
        Grows = true;
        Size = ConsoleTheme.Button;
        // Filling the box with no extra size makes the whole background part of the field, while
        // the inset keeps the letters off its edge.
        Input = Add(
            new TextField(ConsoleTheme.Font, leftToRight: true)
            {
                Anchor = Anchor.Fill,
                Size = Vector2.Zero,
                Inset = 16,
                Placeholder = placeholder,
                Color = ConsoleTheme.Ink,
                PlaceholderColor = ConsoleTheme.Faint,
                SelectionColor = ConsoleTheme.Selected,
            }
        );
    }

    public TextField Input { get; }
}
