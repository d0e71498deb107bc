/*
 * Lays keys out in slots of equal width. Arrange first finds one font size that suits all
 * captions, then sizes, arranges and places key by key; the row becomes as high as its highest
 * key.
 */
namespace Game.Shell.Kit;

/// <summary>A key and its name below it.</summary>
public sealed class LabeledIconButton : Column
{
    public readonly UIButton Button;
    public readonly Caption Caption;

    public LabeledIconButton(Sprite icon, string name)
        : base(Theme.GapSmall)
    {
        Button = new(icon, 112);
        Caption = new(name) { MinFontSize = 0 };
        Add(new Row { Button });
        Add(Caption);
    }
}

/// <summary>Named keys in equal places. All names are written alike: as large as the longest of their words allows.</summary>
public sealed class IconButtonRow : LayoutGroup
{
    public IconButtonRow(params ReadOnlySpan<LabeledIconButton> keys)
        : base(Theme.GapSmall, default)
    {
        foreach (var key in keys)
            Add(key);
    }

    protected override Vector2 Arrange(List<Node> children, float width)
    {
        var place = (width - Gap * (children.Count - 1)) / children.Count;
        var letters = Theme.CaptionFont;
        var height = 0f;
        // Word width is taken to grow with font size: a 250 wide word at size 32 in a 200 wide
        // slot asks for 25.6, and the smallest such size wins.
        foreach (LabeledIconButton key in children)
            letters = Math.Min(letters, place / key.Caption.LongestWord * key.Caption.FontSize);
        for (var i = 0; i < children.Count; i++)
        {
            // Right to left only changes which key a slot gets; with three keys, slot 0 takes
            // child 2.
            var key = (LabeledIconButton)children[App.Terms.RightToLeft ? children.Count - 1 - i : i];
            key.Caption.FontSize = Math.Max(Theme.MinFont, letters);
            key.Size = new(place, 0);
            key.Arrange();
            PlaceChild(key, new(i * (place + Gap) + place / 2, key.Size.Y / 2), key.Size);
            height = Math.Max(height, key.Size.Y);
        }
        return new(width, height);
    }
}
