/*
 * Holds the steps that teach the holder: unlocking it, dragging a piece into it, and a key's
 * flight to its counter. The first two find the holder through FindHolder and go on without a
 * demonstration when there is none. Delays and the key's flight are wrapped in WhileCurrent, so
 * they do nothing after an exit, while the drag step listens on the event bus and must unregister.
 */
using Game.Board.Pieces;
using Game.Modes.Tray;
using Game.Props.Holder;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Nodes;

/// <summary>Opens the keys and the holder, unless they are open, and lets the player see the padlock go.</summary>
public sealed class HolderUnlockNode : TutorialNode
{
    HolderUI? holder;

    internal static HolderUI? FindHolder() => TutorialUI.OnPage(UIExposeTransType.BlockBoard_Holder) as HolderUI;

    protected override void OnEnter(TutorialStage stage)
    {
        if (!GuideManager.Instance.IsKeyOpened)
        {
            GuideManager.Instance.UnlockKey();
            HolderManager.Instance.UnLockedFromTeachingGuide();
            holder = FindHolder();
        }
        // Still null if the keys were open already or the page shows no holder; Complete then
        // moves on without the one-second wait.
        if (holder == null)
        {
            Complete();
            return;
        }
        holder.SetHolderRootOrderRaise(3);
        Scheduler.Delay(1, WhileCurrent(Complete));
    }

    public void Complete()
    {
        holder?.ForceUnlockHolder();
        Next();
    }
}

/// <summary>Lets the player drag one piece into the holder; the board takes none meanwhile.</summary>
/// <param name="layer">How far the holder is raised.</param>
public sealed class HolderGuideNode(int slotIndex, int layer, Action? action = null) : TutorialNode
{
    HolderUI? holder;

    SlotView Slot => Controller.GetSlotsContainer().GetSlotView(slotIndex);

    protected override void OnEnter(TutorialStage stage)
    {
        // No board cell is the target, which leaves the holder as the only place for the piece. It
        // is set before StartGuide, and OnExit lifts it even when the guide ends at once.
        Controller.GetBlockSlotDataManager().SetGuideMode(0, BlockSlotDataManager.UnreachablePos);
        StartGuide();
    }

    public void StartGuide()
    {
        holder = HolderUnlockNode.FindHolder();
        // The drag needs a holder on the page, a piece in the slot and room in the holder; if one
        // is missing, the step finishes and still runs the action.
        if (holder == null || Slot.IsEmpty || !Controller.IsHolderEmpty())
        {
            OnGuideFinished();
            return;
        }
        var ui = TutorialUI.Instance;
        ui.ShowHighLight(Slot, 7);
        ui.SetYinDaoDi(Slot);
        ui.ShowFinger(
            Slot,
            new(10, 10),
            Slot.ToLocal(holder.WorldCenter),
            speed: 300,
            showLight: false,
            sortOrder: 0,
            smallSize: true
        );
        holder.SetHolderRootOrderRaise(layer);
        EventBus.Register(this, RefactoringTempEventDef.BlockHandlerOnPutHolder, slot => OnPutHolder((BlockSlot)slot!));
    }

    public void OnPutHolder(BlockSlot slot) => OnGuideFinished();

    /// <summary>
    /// Reached from the put event or from a guide that cannot start. EndHints unregisters first, so
    /// a second put before the delayed move cannot run the action twice.
    /// </summary>
    public void OnGuideFinished()
    {
        EndHints();
        action?.Invoke();
        NextAfterFrame();
    }

    /// <summary>
    /// Called on finishing and again on exit, so an interrupted step is tidied too; the holder and
    /// the piece may be null here.
    /// </summary>
    void EndHints()
    {
        EventBus.Unregister(this);
        holder?.ResetHolderRootOrderRaise();
        Slot.DraggableView?.SetDragOnly(false);
        TutorialUI.Instance.CancelHighLight(Slot);
        TutorialUI.Instance.UnLoadYinDaoDi();
        TutorialUI.Instance.HideFinger();
    }

    protected override void OnExit()
    {
        EndHints();
        Controller.GetBlockSlotDataManager().CancelGuideMode();
    }
}

/// <summary>Flies a key from a cell to the key counter.</summary>
public sealed class KeyFallNode(IntVector2 cell, Action? action) : TutorialNode
{
    protected override void OnEnter(TutorialStage stage) =>
        Controller.GetBoardPanel().ShowKey(cell.x, cell.y, WhileCurrent(OnFinishedListener));

    /// <summary>
    /// The stage moves on first, so the action runs when this node has been left. If the node is
    /// exited before the key lands, neither happens.
    /// </summary>
    public void OnFinishedListener()
    {
        Next();
        action?.Invoke();
    }
}
