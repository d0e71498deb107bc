namespace Game.Shell.Kit;

/// <summary>A card on the home page that leads to a feature: a picture, a name, a status line and a count.</summary>
public class EntryCard : UIButton
{
    readonly Caption note = new("") { Position = new(0, -94) };
    readonly Badge badge = new("", Theme.Coral)
    {
        Anchor = Anchor.TopRight,
        Position = new(-24, -10),
        Active = false,
    };

    public EntryCard(string name, Node picture)
        : base(Panel.Style(52))
    {
        Size = new(320, 252);
        picture.Position = new(0, 48);
        Add(picture);
        Add(
            new Label(name)
            {
                Position = new(0, -52),
                Size = new(280, 0),
                MinFontSize = Theme.MinFont,
                Light = false,
            }
        );
        Add(note);
        Add(badge);
    }

    public string Note
    {
        set => note.Value = value;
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
