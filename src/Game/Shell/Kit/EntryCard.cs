namespace Game.Shell.Kit;

/// <summary>A way from the home page to something: a picture, its name, what there is to know now, and perhaps a number.</summary>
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

    /// <summary>Nothing shows for 0.</summary>
    public int Count
    {
        set
        {
            badge.Active = value > 0;
            badge.Value = value.ToString(System.Globalization.CultureInfo.InvariantCulture);
        }
    }
}
