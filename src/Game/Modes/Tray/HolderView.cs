using Game.Props.Holder;

namespace Game.Modes.Tray;

/// <summary>The extra slot where the player can keep one piece for later.</summary>
public sealed class HolderView : SlotView
{
    /// <summary>
    /// The pointer in this top strip does not count as over the holder: it is aiming at the board's lowest row.
    /// </summary>
    const float TopMargin = 36;

    public HolderView()
        : this(new()) { }

    HolderView(HolderUI panel)
        : base(panel) => HolderUI = panel;

    public HolderUI HolderUI { get; }

    static int KeyCount => HolderManager.Instance.GetKeyCount();

    public bool IsHolderEmpty() => Controller.IsHolderEmpty();

    public bool IsHolderLock() => !HolderManager.Instance.IsHolderAvailable && IsHolderEmpty();

    /// <summary>Whether the pointer, or a cell of the piece that a finger drags, is over the holder.</summary>
    public bool IsHoveredBy(BlockShape piece)
    {
        // A wide piece reaches over the holder as soon as it is picked up from the slot beside it.
        var pieceCounts = App.Pointer is { Kind: PointerKind.Touch, LeftPressPoint: true };
        return pieceCounts && piece.ElementInRect(this) || IsPointerOver(this);
    }

    public static bool IsPointerOver(Node holder)
    {
        var pointer = holder.ToLocal(holder.App.Pointer.Position);
        return holder.Rect.Contains(pointer) && pointer.Y < holder.Rect.Max.Y - TopMargin;
    }

    public override void Init(IGameController controller)
    {
        base.Init(controller);
        HolderUI.Init(KeyCount, IsHolderLock());
    }

    public void OnPutHolder() => HolderUI.OnPutHolder(KeyCount, IsHolderEmpty(), IsHolderLock());

    public void OnNewGameEndCall()
    {
        HolderUI.SetHintActive(false);
        HolderUI.OnNewGameEnd(KeyCount, IsHolderEmpty(), IsHolderLock());
        ShowRotateTip(false);
    }

    public void RefreshHolderTitle() => HolderUI.RefreshTitle(IsHolderLock());

    public void ProcessHolderState(bool isHolderEmpty) => HolderUI.ProcessHolderState(isHolderEmpty);

    /// <summary>Highlights the holder as a drop target.</summary>
    public void ShowCanPutHolder(bool flag) => HolderUI.ShowCanPutHolder(flag);
}
