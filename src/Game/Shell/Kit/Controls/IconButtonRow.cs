/*
 * Lays its buttons out in equal columns and gives their captions one common font size. Arrange
 * first finds the size at which the longest word of each caption fits a column, then sizes,
 * arranges and places the buttons, and reports the tallest as its height.
 */
namespace Game.Shell.Kit.Controls;

/// <summary>Labelled icon buttons in equal columns, with the largest font size that fits their longest word.</summary>
public sealed class IconButtonRow : LayoutGroup
{
    public IconButtonRow(params ReadOnlySpan<LabeledIconButton> buttons)
        : base(Theme.GapSmall, default)
    {
        foreach (var button in buttons)
            Add(button);
    }

    protected override Vector2 Arrange(List<Node> children, float width)
    {
        var columnWidth = (width - Gap * (children.Count - 1)) / children.Count;
        var fontSize = Theme.CaptionFont;
        var height = 0f;
        foreach (LabeledIconButton button in children)
            fontSize = Math.Min(fontSize, columnWidth / button.Caption.LongestWord * button.Caption.FontSize);
        for (var i = 0; i < children.Count; i++)
        {
            // Right-to-left languages fill the columns from the last child to the first.
            var button = (LabeledIconButton)children[App.Terms.RightToLeft ? children.Count - 1 - i : i];
            button.Caption.FontSize = Math.Max(Theme.MinFont, fontSize);
            button.Size = new(columnWidth, 0);
            button.Arrange();
            PlaceChild(button, new(i * (columnWidth + Gap) + columnWidth / 2, button.Size.Y / 2), button.Size);
            height = Math.Max(height, button.Size.Y);
        }
        return new(width, height);
    }
}
