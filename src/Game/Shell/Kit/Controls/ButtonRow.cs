namespace Game.Shell.Kit.Controls;

/// <summary>Buttons that share a panel's width, with the largest font size that fits all their captions.</summary>
public sealed class ButtonRow : Row
{
    /// <summary>A caption that would need a smaller font wraps instead.</summary>
    const float MinFontSize = Theme.ButtonFont * .75f;

    readonly UIButton[] buttons;

    public ButtonRow(params UIButton[] buttons)
        : base(Theme.Gap)
    {
        this.buttons = buttons;
        foreach (var button in buttons)
            Add(button).Grows = true;
    }

    protected override Vector2 Arrange(List<Node> children, float width)
    {
        var fontSize = Theme.ButtonFont;
        var buttonWidth = (width - Gap * (children.Count - 1)) / children.Count;
        foreach (var button in buttons)
            fontSize = Math.Min(fontSize, button.MaxFontSizeFor(buttonWidth));
        foreach (var button in buttons)
            button.FontSize = Math.Max(MinFontSize, fontSize);
        return base.Arrange(children, width);
    }
}
