/*
 * Builds the shelves of one block and fills their places with medals. Init sets the number of
 * shelves through GenerateFloors, then SetPlacementItem hangs three items on each shelf and
 * records them in one list, shelf by shelf. Either SetInfo pairs that list with its data by
 * position, so Init has to come first. Places that get no medal keep the empty look they were
 * given at the start.
 */
using Game.Events.Medals;

namespace Game.Events.Collections;

/// <summary>A block of shelves, with or without a title.</summary>
public sealed class CollectionGroup : Column
{
    public const int PlacesPerShelf = 3;
    const float PlaceWidth = 320;

    public readonly Node Title = new() { Size = new(ShelfView.Width, 104) };
    public readonly PageText TitleText = new("", Theme.RowFont)
    {
        Size = new(ShelfView.Width - 2 * Theme.Gap, 0),
        Align = TextAlign.Start,
    };
    public readonly ShelfView Floors = new();

    readonly List<CollectionItem> items = [];

    public CollectionGroup()
        : base(gap: 0) => this.With(Title.With(TitleText), Floors);

    public int Rows { get; private set; }

    /// <summary>Puts up enough shelves for <paramref name="number"/> medals, with every place empty.</summary>
    public void Init(int number, Func<CollectionItem> itemPref, bool useGroup)
    {
        Title.Active = useGroup;
        // Rounds up to whole shelves: 7 medals give (7 + 2) / 3 = 3 shelves, and 0 give none.
        GenerateFloors((number + PlacesPerShelf - 1) / PlacesPerShelf);
        SetPlacementItem(itemPref);
    }

    public void GenerateFloors(int row)
    {
        Rows = row;
        // The old items hang on shelves that Repeat destroys, so SetInfo must not reach them any
        // more.
        items.Clear();
        Floors.Repeat(row);
    }

    public void SetPlacementItem(Func<CollectionItem> itemPref)
    {
        // Places 0, 1 and 2 lie at -320, 0 and 320; the negative step mirrors them for
        // right-to-left reading.
        var step = App.Terms.RightToLeft ? -PlaceWidth : PlaceWidth;
        foreach (var shelf in Floors.Children)
            for (var place = 0; place < PlacesPerShelf; place++)
            {
                var item = shelf.Add(itemPref());
                item.Anchor = Anchor.Top;
                item.Position = new((place - 1) * step, 0);
                item.SetDefault();
                items.Add(item);
            }
    }

    public void SetActivityTitle(string title) => TitleText.Value = title;

    /// <summary>Shows all medals of one event.</summary>
    public void SetInfo(ActivityMedal entry)
    {
        // Zip ends with the shorter list, so medals beyond the last place are not shown.
        foreach (var (item, medal) in items.Zip(entry.Medals))
            Show(item, entry, medal);
    }

    /// <summary>Shows the latest medal of each event.</summary>
    public void SetInfo(List<ActivityMedal> entries)
    {
        // An event without medals still uses up its place, which stays empty.
        foreach (var (item, entry) in items.Zip(entries))
            if (entry.Medals is [.., var latest])
                Show(item, entry, latest);
    }

    static void Show(CollectionItem item, ActivityMedal entry, Medal medal) =>
        item.SetData(medal.ResRoot > 0 ? medal.ResRoot : entry.Id, entry.TitleKey, entry.TitleDefault, medal);
}
