namespace Game.Board.Tray;

/// <summary>The zone where one piece can wait.</summary>
[Unbuilt]
public sealed class HolderView : SlotView
{
    public void OnPutHolder() { }
    public void OnNewGameEndCall() { }
    public void RefreshHolderTitle() { }
    public void ProcessHolderState(bool isHolderEmpty) { }
    /// <summary>Lights up while a piece hangs over it that may be dropped there.</summary>
    public void ShowCanPutHolder(bool flag) { }
}
