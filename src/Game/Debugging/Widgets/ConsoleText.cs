namespace Game.Debugging.Widgets;

/// <summary>Small light letters that run from left to right in every language.</summary>
public sealed class ConsoleText : Text
{
    public ConsoleText(string value = "")
        : base(value, ConsoleTheme.Font)
    {
        Color = ConsoleTheme.Ink;
        Align = TextAlign.Left;
        Light = true;
        LeftToRight = true;
    }

    public static ConsoleText Heading(string value) => new(value) { Color = ConsoleTheme.Accent };
}
