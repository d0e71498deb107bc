using Game.Board.Pieces;
using Game.Records;
using Game.Tutorials;

namespace Game.Props.Markers;

/// <summary>The reward markers of one board. They wait on its cells, or come with a piece, and are collected when a line through them clears.</summary>
public sealed class BlockItemRewardManager : ISerializableData
{
    public const int None = 0;
    public const int Item = 1;
    public const int Star = 2;
    public const int Key = 3;
    public const int Flower = 5;

    AbstractBlockItemData markers = null!;

    public bool IsDirty { get; private set; }

    /// <summary>Which markers there are is up to the way to play.</summary>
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

    /// <summary>The kinds by cell, as they stand at any time.</summary>
    public Dictionary<IntVector2, int> GetBlockItemGridData() => markers.Grid;

    /// <summary>The kind on the cell. Taking removes it.</summary>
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

    /// <param name="gen">The tray was empty and has a new set.</param>
    /// <param name="blankRate">The empty share of the board.</param>
    public void OnGenBlocks(bool gen, float blankRate)
    {
        if (GuideManager.Instance.IsBlockStarOpened)
            markers.OnGenBlocks(gen, blankRate);
    }

    public void SaveData()
    {
        if (!IsDirty)
            return;
        markers.SaveSlots();
        markers.SaveGrid();
        IsDirty = false;
    }
}
