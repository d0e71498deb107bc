using Game.Modes.Tray;
using Game.Shell.Widgets.Pictures;
using Game.Tutorials;

namespace Game.Modes.Hud;

/// <summary>The animated finger that shows a new player how to drag a piece to the board or to the holder.</summary>
sealed class FingerHints(SlotWidgetUI slots, HolderView holder)
{
    readonly List<Node> raised = [];
    bool showingDragToBoard;
    bool showingDragToHolder;

    public void StartDragToBoardTutorial()
    {
        if (slots.GetDraggableInZoneList(out _) is not { } zone)
            return;
        ShowFinger(zone, new(50, 420), speed: 250, small: false);
        Draggable.OnDraggableClickDown += OnPiecePressed;
        showingDragToBoard = true;
    }

    void OnPiecePressed(Draggable piece) => StopDragToBoardTutorial();

    void StopDragToBoardTutorial()
    {
        if (!showingDragToBoard)
            return;
        showingDragToBoard = false;
        TutorialUI.Instance.HideFinger();
        Draggable.OnDraggableClickDown -= OnPiecePressed;
    }

    public Node? StartDragToHolderTutorial(bool useHint, out int slotIndex)
    {
        if (useHint)
            holder.HolderUI.SetHintActive(true);
        if (slots.GetDraggableInZoneList(out slotIndex) is not { } zone)
            return null;
        ShowFinger(zone, zone.ToLocal(holder.WorldPosition), speed: 300, small: true);
        showingDragToHolder = true;
        return zone;
    }

    public void StopDragToHolderTutorial()
    {
        if (!showingDragToHolder)
            return;
        showingDragToHolder = false;
        holder.HolderUI.SetHintActive(false);
        TutorialUI.Instance.HideFinger();
    }

    public void StopAll()
    {
        StopDragToBoardTutorial();
        StopDragToHolderTutorial();
    }

    /// <summary>Shows the drag to the holder with the piece raised above the first gift's dialog.</summary>
    public void ShowFirstGiftTutorial()
    {
        if (StartDragToHolderTutorial(useHint: false, out var slotIndex) is not { } zone)
            return;
        Raise(zone, 11);
        Raise(slots.ZoneList[slotIndex].Zone.RotateImage, 12);
    }

    public void HideFirstGiftTutorial()
    {
        StopDragToHolderTutorial();
        foreach (var node in raised)
            node.Get<CanvasSortingRaiser>()?.Destroy();
        raised.Clear();
    }

    void Raise(Node node, int by)
    {
        node.Add(new CanvasSortingRaiser { raiseSortings = by });
        raised.Add(node);
    }

    static void ShowFinger(Node zone, Vector2 to, float speed, bool small)
    {
        // The finger is a child of the zone and must be drawn over the other zones.
        zone.MoveToFront();
        TutorialUI.Instance.ShowFinger(zone, new(10, 10), to, speed, showLight: false, sortOrder: 0, small);
    }
}
