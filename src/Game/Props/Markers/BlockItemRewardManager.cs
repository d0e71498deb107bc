using Game.Board.Pieces;
using Game.Records;
using Game.Tutorials;

namespace Game.Props.Markers;

/// <summary>
/// Manages the reward markers of one board. A marker is collected when a line through its cell is cleared.
/// </summary>
public sealed class BlockItemRewardManager : ISerializableData
{
    public const int None = 0;
    public const int Item = 1;
    public const int Star = 2;
    public const int Key = 3;
    public const int Flower = 5;

    AbstractBlockItemData markers = null!;

    public bool IsDirty { get; private set; }

    /// <summary>Each game mode passes in its own marker rules.</summary>
    public void Init(AbstractBlockItemData data) => markers = data;

    public void Enter() => markers.Enter();

    public void Clear() => markers.ClearItemData();

    public void BeforeNewGame()
    {
        IsDirty = true;
        markers.BeforeNewGame();
    }

    public void AfterNewGame() => markers.AfterNewGame();

    public void LoadGrid(Dictionary<IntVector2, int>? board) => markers.LoadGrid(board);

    /// <summary>Returns the live dictionary of marker kinds by cell, not a copy.</summary>
    public Dictionary<IntVector2, int> GetBlockItemGridData() => markers.GetGridData();

    /// <summary>Returns the kind of marker on the cell, and removes it when <paramref name="take"/> is set.</summary>
    public int CheckExist(int x, int y, bool take)
    {
        var kind = markers.CheckExist(x, y, take);
        IsDirty |= kind != None;
        return kind;
    }

    /// <summary>True when the placed piece left a marker on the board.</summary>
    public bool OnFill(FillEvent fill)
    {
        var moved = markers.OnFill(fill);
        IsDirty |= moved;
        return moved;
    }

    public void OnPutHolder(BlockSlot slot)
    {
        IsDirty = true;
        markers.OnPutHolder(slot);
    }

    /// <param name="gen">True when the tray has been refilled.</param>
    /// <param name="blankRate">The fraction of the board that is empty.</param>
    public void OnGenBlocks(bool gen, float blankRate)
    {
        if (GuideManager.Instance.IsBlockStarOpened)
            markers.OnGenBlocks(gen, blankRate);
    }

    /// <inheritdoc cref="AbstractBlockItemData.GetOffset"/>
    public int GetOffset(BlockSlot slot, out IntVector2 cell) => markers.GetOffset(slot, out cell);

    public int GetSlot(BlockSlot slot, out IntVector2 cell) => GetOffset(slot, out cell);

    public void SaveSlot() => markers.SaveSlots();

    public void SaveGrid() => markers.SaveGrid();

    public void SaveGame()
    {
        SaveSlot();
        SaveGrid();
        IsDirty = false;
    }

    public void SaveData()
    {
        if (IsDirty)
            SaveGame();
    }
}
