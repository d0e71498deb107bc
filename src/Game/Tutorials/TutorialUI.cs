using Game.Modes;
using Game.Modes.Tray;
using Game.Shell.Assets;
using Game.Shell.Widgets.Pictures;
using Game.Tutorials.Overlay;

namespace Game.Tutorials;

/// <summary>
/// The visual aids of all tutorials: a mask, the nodes raised above it, a finger, a plate behind a slot and a bubble.
/// There is one of each at most. All but the parked ones go with the page that they are on.
/// </summary>
public sealed class TutorialUI : Manager<TutorialUI>
{
    public const string MaskPath = "Prefab/Dialog/Mask/Mask";

    static readonly UIType[] playPages =
    [
        UIType.ActivityPlayPage,
        UIType.PuzzlePlayPage,
        UIType.HellPlayPage,
        UIType.NormalPlayPage,
    ];

    readonly HashSet<Node> highlights = [];
    readonly HashSet<Node> untouchable = [];
    Node? mask;
    Node? finger;
    SlotPlate? slotPlate;
    Node? bubble;

    /// <summary>The play page in front, or the page layer when none is open.</summary>
    public static Node MaskParent =>
        playPages.Select(UIManager.Instance.GetBaseUI).FirstOrDefault(static page => page != null)?.Node
        ?? UIManager.Instance.GetLayer(UILayer.Page);

    /// <summary>A part of the classic play page, or null while that is closed.</summary>
    public static Node? OnPage(UIExposeTransType part) =>
        UIManager.Instance.GetTransformInActiveUI(UIType.NormalPlayPage, part);

    protected override void OnWake() => Templates.Register(MaskPath, static () => new SessionMaskUI());

    /// <summary>Covers the play page, so that only raised nodes and the skip button take the pointer.</summary>
    public void LoadMask(string content, Action? onSkip, bool withBg)
    {
        mask?.Destroy();
        var view = MaskParent.Add(new SessionMaskUI());
        view.Background.Dims = withBg;
        view.TopTips.Show(content);
        view.Skip.Active = onSkip != null;
        view.Skip.actionClick = onSkip;
        mask = view;
    }

    public Node? LoadMask(string path, Node parent)
    {
        mask?.Destroy();
        return mask = ResourceManager.Instance.CreateGameObject(path, parent);
    }

    /// <summary>Removes the mask at once, or after its "out" motion; one without such a motion then stays.</summary>
    public void UnloadMask(bool immediately)
    {
        if (mask is not { Destroyed: false } leaving)
            return;
        if (immediately)
            leaving.Destroy();
        else if (leaving.PlayMotions("out") is { } motion)
            Run(DestroyAfter(motion, leaving));
    }

    static IEnumerator<Wait> DestroyAfter(Tween motion, Node node)
    {
        yield return motion;
        node.Destroy();
    }

    /// <summary>Removes everything but the highlights.</summary>
    public void Clear()
    {
        UnloadMask(immediately: false);
        HideFinger();
        slotPlate?.Destroy();
        bubble?.Destroy();
    }

    /// <summary>Raises a node above the mask, for the eye and the pointer. One that is raised already is left alone.</summary>
    public void ShowHighLight(Node? target, int canvasOrder)
    {
        if (!Raise(target, canvasOrder))
            return;
        target!.Get<BatchAttach>()?.OnRaiserAdd();
        highlights.RemoveWhere(static node => node.Destroyed);
        highlights.Add(target);
    }

    /// <summary>Raises the node at a path below the UI canvas. <see cref="CancelAllHighlight"/> does not lower it.</summary>
    public void ShowHighLight(string name, int canvasOrder)
    {
        if (mask is { Destroyed: false })
            mask.MoveToFront();
        Raise(UIManager.Instance.UICanvas.FindByPath(name), canvasOrder);
    }

    static bool Raise(Node? target, int by)
    {
        if (target is not { Destroyed: false } || target.Get<CanvasSortingRaiser>() != null)
            return false;
        target.Add(new CanvasSortingRaiser { raiseSortings = by });
        return true;
    }

    public void CancelHighLight(Component? component)
    {
        if (component?.Node is not { } target)
            return;
        highlights.Remove(target);
        if (untouchable.Remove(target))
            target.Touchable = true;
        target.Get<CanvasSortingRaiser>()?.Destroy();
        target.Get<BatchAttach>()?.OnRaiserRemove();
    }

    public void CancelAllHighlight()
    {
        foreach (var target in highlights.ToArray())
            CancelHighLight(target);
    }

    /// <summary>Keeps the pointer from the highlighted nodes, as during an animation, or gives it back to them.</summary>
    public void SetAllHighlightRaycaster(bool state)
    {
        if (!state)
            untouchable.UnionWith(highlights.Where(static node => node.Touchable));
        foreach (var target in untouchable)
            target.Touchable = state;
        if (state)
            untouchable.Clear();
    }

    /// <summary>Shows a finger dragging between two points relative to the parent's centre.</summary>
    /// <param name="speed">The speed in canvas units per second.</param>
    public Node ShowFinger(
        Node parent,
        Vector2 localPos,
        Vector2 to,
        float speed,
        bool showLight,
        int sortOrder,
        bool smallSize
    ) => ReplaceFinger(parent, new DragFinger(localPos, () => to, speed, showLight, smallSize), sortOrder);

    /// <summary>
    /// Shows a finger carrying a copy of a piece until its anchor cell lies on a world position. It ends where the
    /// player's own pointer must, which differs between a mouse and a touch.
    /// </summary>
    public Node ShowFinger(Node slot, DraggableView piece, Vector2 anchorPosition, float speed)
    {
        var end = () => slot.ToLocal(piece.PointerPositionFor(anchorPosition));
        var drag = new DragFinger(new(10, 10), end, speed, light: false, small: false);
        drag.Carry(piece.BlockShape, slot.ToLocal(anchorPosition));
        return ReplaceFinger(slot, drag, sortOrder: 0);
    }

    /// <summary>Shows a finger tapping the parent's centre; its light lies at <paramref name="localPos"/>.</summary>
    public Node ShowClickFinger(Node parent, Vector2 localPos, bool showLight, int sortOrder) =>
        ReplaceFinger(parent, new TapFinger(showLight ? localPos : null), sortOrder);

    Node ReplaceFinger(Node parent, Node next, int sortOrder)
    {
        HideFinger();
        if (sortOrder > 0)
            next.Add(new Layer { Order = sortOrder });
        return finger = parent.Add(next);
    }

    public void HideFinger()
    {
        finger?.Destroy();
        finger = null;
    }

    /// <summary>Lays a bright plate behind everything in the parent, to single out the slot that a guide means.</summary>
    public void SetYinDaoDi(Node parent)
    {
        if (slotPlate is not { Destroyed: false })
            slotPlate = new SlotPlate();
        slotPlate.Ground = GameMode.Instance.CurGameMode == EGameMode.Hell ? Theme.HardPageBottom : Theme.PageBottom;
        parent.Add(slotPlate).MoveToBack();
        slotPlate.Active = true;
    }

    public void UnLoadYinDaoDi() => Park(slotPlate);

    public Node? ShowBubble(string path, Node parent, Vector2 localPos)
    {
        bubble = bubble is { Destroyed: false }
            ? parent.Add(bubble)
            : ResourceManager.Instance.CreateGameObject(path, parent);
        bubble?.Position = localPos;
        bubble?.Active = true;
        return bubble;
    }

    public void HideBubble() => Park(bubble);

    void Park(Node? node)
    {
        if (node is { Destroyed: false })
            Node.Add(node).Active = false;
    }
}
