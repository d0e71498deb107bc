namespace Game.Board.Tray;

/// <summary>The input side of a piece in the tray.</summary>
[Unbuilt]
public class DraggableView : Node
{
    public bool IsDrag() => false;
    public void SetClearHint(IntVector2 pos, bool[] xs, bool[] ys, bool canPut) { }
    public void ClearDragEnd(bool force) { }
}
