/*
 * Lends highlight images from an idle stack to a shown list and takes them all back on Clear, so
 * that they are reused rather than destroyed.
 */
namespace Game.Modes.Boards;

/// <summary>The pooled images with which tutorials highlight cells.</summary>
sealed class CellHighlights : Node
{
    const int InitialCount = 9;

    readonly Stack<Image> idle = [];
    readonly List<Image> shown = [];

    public bool Any => shown.Count > 0;

    protected override void OnWake()
    {
        for (var i = 0; i < InitialCount; i++)
            idle.Push(CreateCell());
    }

    Image CreateCell()
    {
        var cell = new Image(null)
        {
            Size = new(BoardPanel.GridWidth),
            BlocksPointer = false,
            Active = false,
        };
        cell.Add(new Motion("in", static n => n.ScaleTo(1, .2f, Ease.OutBack, from: .6f)));
        cell.Add(new Motion("fade", static n => n.FadeTo(.4f, .6f, Ease.InOutSine, from: 1).Loop(-1, yoyo: true)));
        return Add(cell);
    }

    public void Show(Vector2 position, Sprite sprite, bool animated, bool breathing)
    {
        // A tenth cell at once finds the stack empty and adds an image, which the pool then keeps.
        var cell = idle.TryPop(out var free) ? free : CreateCell();
        cell.Sprite = sprite;
        cell.Position = position;
        // Clear can stop a motion midway, for instance at alpha .4, so a reused image is reset
        // first.
        cell.Scale = Vector2.One;
        cell.Alpha = 1;
        cell.Active = true;
        shown.Add(cell);
        if (animated)
            cell.PlayMotions("in");
        // Breathing has no effect unless animated is also set.
        if (animated && breathing)
            cell.PlayMotions("fade");
    }

    public void Clear()
    {
        foreach (var cell in shown)
        {
            // The fade loops endlessly, so it must be killed before reuse.
            App.Tweens.Kill(cell);
            cell.Active = false;
            idle.Push(cell);
        }
        shown.Clear();
    }
}
