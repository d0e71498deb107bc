/*
 * The base of a tray zone, which HolderView extends; clear hints and the end of a drag are handed
 * on to the piece view.
 */
namespace Game.Board.Tray;

/// <summary>One zone of the tray and the piece view that it shows.</summary>
[Unbuilt]
public class SlotView : Node
{
    public DraggableView? DraggableView => null;
    public BlockShape? BlockShape => null;

    public virtual void Init(IGameController controller) { }
    public void RemoveSlot() { }
    public void RefreshSlot(int newBlockId, bool canRotate) { }
    /// <summary>
    /// A turn is a refresh with the id of the turned piece, since each rotation has its own id.
    /// </summary>
    public void RotateSlot(int newBlockId) => RefreshSlot(newBlockId, true);
    public void MoveToHolder(SlotView holderView, BlockSlot blockSlot) { }
    public void BackToZone() { }
    public void ClearHint(bool canPut) { }
    /// <summary>
    /// Does nothing when the zone shows no piece view.
    /// </summary>
    public void SetClearHint(IntVector2 pos, bool[] xs, bool[] ys, bool canPut) => DraggableView?.SetClearHint(pos, xs, ys, canPut);
    public void ClearDragEnd(bool force) => DraggableView?.ClearDragEnd(force);
    public void ProcessBlockState(bool canPut) { }
}
