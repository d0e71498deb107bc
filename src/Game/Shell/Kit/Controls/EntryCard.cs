namespace Game.Shell.Kit.Controls;

/// <summary>A card on the home page that leads to a feature: a picture, a name, a status line and a count.</summary>
public class EntryCard : UIButton
{
    public static readonly Vector2 CardSize = new(320, 252);

    readonly Label title = new("")
    {
        Position = new(0, -52),
        Size = new(280, 0),
        MinFontSize = Theme.MinFont,
        Light = false,
    };
    readonly Badge badge = new("", Theme.Coral)
    {
        Anchor = Anchor.TopRight,
        Position = new(-24, -10),
        Active = false,
    };

    public EntryCard(string name, Node picture)
        : base(Panel.Style(52))
    {
        Size = CardSize;
        Title = name;
        picture.Position = new(0, 50);
        this.With(picture, title, NoteText, badge);
    }

    protected Caption NoteText { get; } = new("") { Position = new(0, -94) };

    public string Title
    {
        set => title.Value = value;
    }

    public string Note
    {
        set => NoteText.Value = value;
    }

    /// <summary>The badge is hidden at 0.</summary>
    public int Count
    {
        set
        {
            badge.Active = value > 0;
            badge.Value = value.ToString(System.Globalization.CultureInfo.InvariantCulture);
        }
    }
}
