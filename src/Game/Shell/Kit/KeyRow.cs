/*
 * Shares the row's width equally among keys and writes their names in one font size. The size has
 * to be settled over all captions before the first key is arranged, since a key's height is read
 * back after its own Arrange.
 */
using Game.Shell.Widgets;

namespace Game.Shell.Kit;

/// <summary>A key and its name below it.</summary>
public sealed class NamedKey : Column
{
    public readonly UIButton Key;
    public readonly Caption Caption;

    public NamedKey(Sprite icon, string name) : base(Look.GapSmall)
    {
        Key = new(icon, 112);
        Caption = new(name) { Fit = 0 };
        Add(new Row { Key });
        Add(Caption);
    }
}

/// <summary>Named keys in equal places. All names are written alike: as large as the longest of their words allows.</summary>
public sealed class KeyRow : Stack
{
    public KeyRow(params ReadOnlySpan<NamedKey> keys) : base(Look.GapSmall, default)
    {
        foreach (var key in keys) Add(key);
    }

    protected override Vector2 Arrange(List<Node> children, float width)
    {
        // Three keys in 632 with a gap of 16 get 200 each.
        var place = (width - Gap * (children.Count - 1)) / children.Count;
var letters = Look.Caption;
var height = 0f;
        foreach (NamedKey key in children) letters = Math.Min(letters, place / key.Caption.LongestWord * key.Caption.FontSize);
        for (var i = 0; i < children.Count; i++)
        {
            var key = (NamedKey)children[App.Terms.RightToLeft ? children.Count - 1 - i : i];
            // The floor beats the fit: a computed 25.6 becomes 26, even if the longest word is
            // then wider than its slot.
            key.Caption.FontSize = Math.Max(Look.Smallest, letters);
            key.Size = new(place, 0);
            key.Arrange();
            Put(key, new(i * (place + Gap) + place / 2, key.Size.Y / 2), key.Size);
            height = Math.Max(height, key.Size.Y);
        }
        return new(width, height);
    }
}
