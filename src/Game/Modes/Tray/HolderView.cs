using Game.Props.Holder;

namespace Game.Modes.Tray;

/// <summary>The zone where one piece can wait.</summary>
public sealed class HolderView : SlotView
{
    /// <summary>A finger on its upper edge still carries pieces to the lowest row of the board.</summary>
    const float TopMargin = 36;

    public HolderView()
        : this(new()) { }

    HolderView(HolderUI panel)
        : base(panel) => HolderUI = panel;

    public HolderUI HolderUI { get; }

    public bool IsHolderEmpty() => Controller.IsHolderEmpty();

    public bool IsHolderLock() => !HolderManager.Instance.IsHolderAvailable && IsHolderEmpty();

    /// <summary>A cell of the piece in hand hangs over the dish, or the finger points into it.</summary>
    public bool IsHoveredBy(BlockShape piece)
    {
        var finger = ToLocal(App.Pointer.Position);
        return piece.ElementInRect(this) || Rect.Contains(finger) && finger.Y < Rect.Max.Y - TopMargin;
    }

    public override void Init(IGameController controller)
    {
        base.Init(controller);
        Refresh();
    }

    void Refresh() => HolderUI.Refresh(HolderManager.Instance.GetKeyCount(), IsHolderLock());

    public void OnPutHolder() => Refresh();

    public void OnNewGameEndCall()
    {
        HolderUI.SetHintActive(false);
        Refresh();
        ShowRotateTip(false);
    }

    public void RefreshHolderTitle() => HolderUI.RefreshTitle(IsHolderLock());

    /// <summary>Lights up while a piece hangs over it that may be dropped there.</summary>
    public void ShowCanPutHolder(bool flag) => HolderUI.ShowCanPutHolder(flag);
}
