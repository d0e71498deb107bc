/*
 * Lays out up to three collect targets in a row, with a label for clear levels beside them. Show
 * fills the items, and the score panels then look them up by target id to count or to aim at them.
 */
using Game.BrickBoard.Saves;

namespace Game.Events.Play.Panels;

/// <summary>The slab with a level's collect targets. It has room for three.</summary>
public sealed class CollectGroup : Surface
{
    readonly CollectItem[] items = [new(), new(), new()];

    public CollectGroup()
        : base(Panel.Style(52))
    {
        Size = new(888, 144);
        BlocksPointer = false;
        var targets = new Row(Theme.GapLarge) { items[0], items[1], items[2] };
        Add(new Row(Theme.Gap) { Anchor = Anchor.FillWidth, Size = new(-48, 0) }).With(targets, ClearAllText);
    }

    public Label ClearAllText { get; } =
        new(TextString.ui_event_clear_all, Theme.ButtonFont) { MinFontSize = Theme.MinFont, Active = false };

    /// <summary>Returns whether the last target shown is one of a clear level.</summary>
    public bool Show(IReadOnlyList<Collection> targets)
    {
        // With four targets, shown is 3 and the fourth is left out; with one, the second and third
        // items are hidden.
        var shown = Math.Min(items.Length, targets.Count);
        for (var i = 0; i < items.Length; i++)
        {
            items[i].Active = i < shown;
            if (i < shown)
                items[i].SetCollectInfo(targets[i].Id, targets[i].Collected, targets[i].NeedCount);
        }
        return shown > 0 && targets[shown - 1].NeedCount == 0;
    }

    /// <summary>
    /// A hidden item keeps the TypeId of an earlier level, so inactive ones must be filtered out.
    /// </summary>
    public IEnumerable<CollectItem> ItemsOf(int id) => items.Where(item => item.ActiveInTree && item.TypeId == id);

    /// <summary>
    /// Null when no visible item has the id; the score panels then fall back to their own position.
    /// </summary>
    public Vector2? TargetPosition(int id) => ItemsOf(id).FirstOrDefault()?.GetAnimRect().WorldCenter;
}
