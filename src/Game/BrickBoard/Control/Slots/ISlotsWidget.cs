using Game.BrickBoard.Saves;

namespace Game.BrickBoard.Control.Slots;

/// <summary>What the slots ask of the tray that shows them. Pieces are named by the index of their slot.</summary>
public interface ISlotsWidget
{
    /// <summary>The index of the holder, which follows the offered slots; -1 when there is none.</summary>
    int HolderIndex { get; }

    /// <summary>Whether a world point lies on the holder.</summary>
    bool IsInHolder(Vector2 worldPos);
    void SetGamePlay(IGameController controller);
    void OnGameStart();
    void OnGameExit();

    /// <summary>A new piece appears.</summary>
    void SetSlot(int index, int id, bool canPut, bool canRotate);

    /// <summary>Exchanges the piece's shape without any animation.</summary>
    void SetBlock(int index, int id);

    /// <param name="elements">Entity rows by cell. The keys are swapped: x is the row and y the column.</param>
    void AppendElements(int index, Dictionary<VectorInt2, int> elements);

    /// <param name="preCanPut">Whether the piece fitted before this turn.</param>
    void RotateSlot(int index, SlotData slotData, bool preCanPut);

    /// <summary>Shows the slot's current flags and elements.</summary>
    void FreshSlot(int index, SlotData slotData);
    void RemoveSlot(int index);

    /// <summary>The dropped piece flies back to its slot.</summary>
    void MoveBack(int index);
    void MoveToHolder(int index, SlotData slotData);

    /// <summary>Highlights cells of the piece, given as column and row. The list is reused after the call.</summary>
    void ShowTips(int index, List<IntVector2> tips);
    void ClearTips(int index, bool canPut);
    void GuideToHolder(int index);
    void TryCancelGuideToHolder();
    void ShowHolderHighLight();
    void TryCancelHolderHighLight();
}
