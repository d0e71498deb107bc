using Game.Events.Medals;

namespace Game.Events.Collections;

/// <summary>A place on a shelf. Its origin is on the shelf's upper edge.</summary>
public abstract class CollectionItem : Node
{
    /// <summary>An event's term leaves with its pack; the title is then shown as it read at the time.</summary>
    public static string TitleOf(string titleKey, string titleDefault) =>
        App.Current.Terms.Has(titleKey) ? App.Current.Terms[titleKey] : titleDefault;

    /// <param name="activityId">The event whose pictures hold the medal.</param>
    public abstract void SetData(int activityId, string titleKey, string titleDefault, Medal medal);

    /// <summary>Shows the place as empty.</summary>
    public abstract void SetDefault();
}
