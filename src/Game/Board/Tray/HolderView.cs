/*
 * Adds a holder panel to a tray zone and redraws it from the key count and lock state that the
 * shared HolderManager and the game supply. Nothing is cached here, so the panel changes only when
 * one of the refreshing methods is called.
 */
using Game.Props;

namespace Game.Board.Tray;

/// <summary>The zone where one piece can wait.</summary>
public sealed class HolderView : SlotView
{
    readonly HolderUI panel;

    public HolderView() : this(new()) { }
    /// <summary>
    /// Takes the panel as a parameter so that the base class and the field share one instance.
    /// </summary>
    HolderView(HolderUI panel) : base(panel) => this.panel = panel;

    public HolderUI HolderUI => panel;
    public bool IsHolderEmpty() => Game.IsHolderEmpty();
    /// <summary>
    /// A holder that still has a piece in it never counts as locked, even while the manager reports
    /// it unavailable.
    /// </summary>
    public bool IsHolderLock() => !HolderManager.Instance.IsHolderAvailable && IsHolderEmpty();

    public override void Init(IGameController controller)
    {
        base.Init(controller);
        Refresh();
    }

    void Refresh() => panel.Refresh(HolderManager.Instance.GetKeyCount(), IsHolderLock());

    public void OnPutHolder() => Refresh();

    public void OnNewGameEndCall()
    {
        panel.SetHintActive(false);
        Refresh();
        ShowRotateTip(false);
    }

    public void RefreshHolderTitle() => panel.RefreshTitle(IsHolderLock());
    /// <summary>Lights up while a piece hangs over it that may be dropped there.</summary>
    public void ShowCanPutHolder(bool flag) => panel.ShowCanPutHolder(flag);
}
