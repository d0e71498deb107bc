namespace Game.Shell.Kit;

/// <summary>Buttons that share the width of a panel. Their captions are written alike: as large as the longest allows.</summary>
public sealed class ButtonRow : Row
{
    /// <summary>A caption that needs smaller letters takes two lines instead.</summary>
    const float MinFontSize = Theme.ButtonFont * .75f;

    readonly UIButton[] buttons;

    public ButtonRow(params UIButton[] buttons)
        : base(Theme.Gap)
    {
        this.buttons = buttons;
        foreach (var button in buttons)
            Add(button);
    }

    protected override Vector2 Arrange(List<Node> children, float width)
    {
        var letters = Theme.ButtonFont;
        var place = (width - Gap * (children.Count - 1)) / children.Count;
        foreach (var button in buttons)
            letters = Math.Min(letters, button.MaxFontSizeFor(place));
        foreach (var button in buttons)
            button.FontSize = Math.Max(MinFontSize, letters);
        return base.Arrange(children, width);
    }
}
