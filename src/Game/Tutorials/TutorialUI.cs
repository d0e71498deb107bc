using Game.Shell.Widgets.Pictures;

namespace Game.Tutorials;

/// <summary>The visual aids of the tutorials: a pointing finger and highlighted nodes. It has no masks yet.</summary>
[Unbuilt]
public sealed class TutorialUI : Manager<TutorialUI>
{
    readonly HashSet<Node> highlights = [];
    TutorialFinger? finger;

    public void ShowHighLight(Node target, int canvasOrder)
    {
        if (target.Get<CanvasSortingRaiser>() != null)
            return;
        target.Add(new CanvasSortingRaiser { raiseSortings = canvasOrder });
        highlights.Add(target);
    }

    public void CancelHighLight(Node target)
    {
        target.Get<CanvasSortingRaiser>()?.Destroy();
        highlights.Remove(target);
    }

    /// <summary>
    /// Shows a finger dragging between two points relative to the parent's centre, replacing any other.
    /// </summary>
    /// <param name="speed">The speed in canvas units per second.</param>
    public Node ShowFinger(
        Node parent,
        Vector2 localPos,
        Vector2 to,
        float speed,
        bool showLight,
        int sortOrder,
        bool smallSize
    )
    {
        HideFinger();
        finger = parent.Add(new TutorialFinger(localPos, to, speed, showLight, smallSize));
        if (sortOrder > 0)
            finger.Add(new Layer { Order = sortOrder });
        return finger;
    }

    public void HideFinger()
    {
        finger?.Destroy();
        finger = null;
    }
}
