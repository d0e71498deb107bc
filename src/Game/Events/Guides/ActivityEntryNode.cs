/*
 * Holds the running event's card and swaps it when the event changes. SetActivity loads a card for
 * a new id, refreshes the present one for the same id, and hides the node when there is no event
 * or no card.
 */
namespace Game.Events.Guides;

/// <summary>The place on the home page for the running event's card, which comes from the event's pack.</summary>
public sealed class ActivityEntryNode : Node
{
    /// <summary>
    /// The lowest int means that no card has been asked for yet.
    /// </summary>
    int activityId = int.MinValue;
    ActivityEntry? entry;

    public ActivityEntryNode() => Size = EntryCard.CardSize;

    public void SetActivity(ActivitySwitch? cfg)
    {
        Active = cfg != null;
        if (cfg == null)
            return;
        if (cfg.Id != activityId)
        {
            ClearLastEntry();
            entry = LoadActivityEntry(cfg.ResRoot + "Prefabs/ActivityEntry", cfg.Variant);
            // Stored even when loading failed, so the same event is not loaded again until
            // ClearLastEntry resets the id.
            activityId = cfg.Id;
        }
        if (entry == null)
        {
            App.Log.Warn("[Activity] Can't load  ActivityEntry for activity:" + activityId);
            Active = false;
            return;
        }
        entry.SetActivity(cfg);
    }

    public void ClearLastEntry()
    {
        entry?.Destroy();
        entry = null;
        activityId = int.MinValue;
    }

    public ActivityEntry? LoadActivityEntry(string path, string? variant) =>
        ActivityHelper.CreateGameObject(path, variant, this) as ActivityEntry;
}
