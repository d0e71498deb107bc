/*
 * Shows the medals collected for one type of event as shelves in a scrolling tab. Init empties the
 * tab and fills it from MedalManager: a climb gets a titled group for each event, while gardens
 * share one untitled group. Both are padded with empty places up to a minimum number of shelves.
 */
using Game.Events.Medals;

namespace Game.Events.Collections;

/// <summary>One tab of the collection: a scrolling wall of shelves.</summary>
public sealed class CollectionFragment(EActivityType type)
    : ScrollView(new Column(gap: 0, padding: new(0, Theme.Gap)) { Size = new(Stage.CanvasSize.X, 0) })
{
    public EActivityType ActivityType => type;
    public Node GroupCarrier => Content;
}

/// <summary>Fills a tab: a climb has shelves of its own, while the gardens share theirs, with one flower each.</summary>
public sealed class CollectionFragmentLogic : Component
{
    const int MinShelves = 4;
    const int MinPlaces = MinShelves * CollectionGroup.PlacesPerShelf;

    public EActivityType ActivityType => UI.ActivityType;

    CollectionFragment UI => (CollectionFragment)Node;

    public void Init()
    {
        // Shelves are only ever appended, so the old ones must go first or they would show twice.
        ClearContent();
        ShowContent();
    }

    public void ClearContent() => UI.GroupCarrier.DestroyChildren();

    public void OnActive() => UI.JumpTo(0);

    public void ShowContent()
    {
        var entries = MedalManager.Instance.GetCollectedMedals(ActivityType);
        // With no medals and no running event, ShowCollect gets the empty list and still draws
        // empty shelves.
        if (entries.Count == 0 && ActivityManager.Instance.HsaActivityRunning())
            GenerateEmptyGroup();
        else
            ShowCollect(entries);
    }

    public void GenerateEmptyGroup() => AddGroup(MinPlaces, titled: false);

    public void ShowCollect(List<ActivityMedal> entries)
    {
        if (ActivityType == EActivityType.Climbing)
            GenerateMedalGroup(entries);
        else
            GenerateFlowerGroup(entries);
    }

    void GenerateMedalGroup(List<ActivityMedal> entries)
    {
        var shelves = 0;
        // Events without medals are skipped, so no title stands over an empty group.
        foreach (var entry in entries.Where(static entry => entry.Medals.Count > 0))
        {
            var group = AddGroup(entry.Medals.Count, titled: true);
            group.SetActivityTitle(CollectionItem.TitleOf(entry.TitleKey, entry.TitleDefault));
            group.SetInfo(entry);
            shelves += group.Rows;
        }
        // Fills up by rows, not groups: 3 rows get one blank shelf, 5 get none.
        for (; shelves < MinShelves; shelves++)
            AddGroup(CollectionGroup.PlacesPerShelf, titled: false);
    }

    /// <summary>
    /// Each garden takes one place, and the group grows once there are more than MinPlaces.
    /// </summary>
    void GenerateFlowerGroup(List<ActivityMedal> entries) =>
        AddGroup(Math.Max(MinPlaces, entries.Count), titled: false).SetInfo(entries);

    CollectionGroup AddGroup(int places, bool titled)
    {
        var group = UI.GroupCarrier.Add(new CollectionGroup());
        // Widgets carry their own labels only where the group has no title.
        group.Init(places, () => new CollectionWidget(labelled: !titled), titled);
        return group;
    }
}
