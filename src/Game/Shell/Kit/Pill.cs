namespace Game.Shell.Kit;

/// <summary>A short note on a rounded background, for use on a panel. It is as wide as its text and icon.</summary>
public sealed class Pill : Box
{
    const float Height = 72;
    const float MaxWidth = 720;
    const float Padding = 40;
    const float IconSize = 48;
    const float IconGap = 12;

    readonly Image picture = new(null) { Size = new(IconSize), BlocksPointer = false };
    readonly Label label = new("") { Light = false, MinFontSize = Theme.MinFont };

    public Pill()
        : base(Theme.Bisque, 32) =>
        Add(new Row(IconGap) { Anchor = Anchor.FillWidth, Size = new(-Padding, 0) }.With(picture, label));

    /// <param name="isGood">Good news is green.</param>
    public void Show(string note, Sprite? icon = null, bool isGood = false)
    {
        Color = isGood ? Theme.LeafPale : Theme.Bisque;
        picture.Sprite = icon;
        picture.Active = icon != null;
        label.Color = isGood ? Theme.Leaf : Theme.InkSoft;
        label.Value = note;
        var width = label.PreferredWidth + 2 * Padding + (picture.Active ? IconSize + IconGap : 0);
        Size = new(Math.Min(MaxWidth, width), Height);
    }
}
