/*
 * Keeps the list of placements in static state outside the panel, so that placements can be added
 * or cleared before the panel exists. Changes only set IsDirty; the panel rebuilds its table in
 * its next update, or on waking. Show creates the panel on first use and later activates the same
 * one, while Close only deactivates it.
 */
using Game.Debugging.Widgets;

namespace Game.Debugging.Panels;

/// <summary>Loads and shows the ads of each placement by hand, and counts what they report.</summary>
public sealed class AdTestTool : TestPanel
{
    sealed class State
    {
        public readonly List<string> Placements = [];
        public bool IsDirty;
        public AdTestTool? Tool;
    }

    static readonly PerRun<State> state = new(() => new());

    readonly ConsoleText currConfig = new();
    readonly Column table = new(2 * ConsoleTheme.Margin);

    AdTestTool()
        : base("Ads")
    {
        Add(new Layer { Order = int.MaxValue - 2 }); // right behind the console
        AddRows(currConfig, table, Buttons(("Load all but banners", LoadAllWithoutBanner), ("Close", Close)));
    }

    public static void AddPlacement(string placementId)
    {
        // A placement has one listener, so a second row for it would take the events away from the
        // first.
        if (state.Value.Placements.Contains(placementId))
            return;
        state.Value.Placements.Add(placementId);
        state.Value.IsDirty = true;
    }

    public static void ClearPlacements()
    {
        state.Value.Placements.Clear();
        state.Value.IsDirty = true;
    }

    public static void Show() => (state.Value.Tool ??= App.Current.Root.Add(new AdTestTool())).Active = true;

    public static void Hide() => state.Value.Tool?.Close();

    public void Close() => Active = false;

    /// <summary>
    /// Makes new rows with new listeners, so the counts start again from zero.
    /// </summary>
    public void Rebuild()
    {
        state.Value.IsDirty = false;
        table.DestroyChildren();
        foreach (var placement in state.Value.Placements)
            table.Add(new AdTestElement()).Init(placement, placement);
        currConfig.Value = "当前配置:unknown";
    }

    public void LoadAllWithoutBanner()
    {
        // The name alone decides, and case matters: "main_banner" is skipped, "main_Banner" is
        // loaded.
        foreach (var row in table.OfType<AdTestElement>())
            if (!row.Placement.Contains("banner"))
                row.Load();
    }

    protected override void OnWake() => Rebuild();

    protected override void OnUpdate()
    {
        if (state.Value.IsDirty)
            Rebuild();
    }
}
