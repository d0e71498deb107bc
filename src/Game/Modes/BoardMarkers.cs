using Game.Board.Grid;
using Game.Props.Markers;
using Game.Props.Rotate;

namespace Game.Modes;

/// <summary>Keeps the collectable markers of a board (stars, rotate items) and their view in step.</summary>
/// <param name="show">Draws the given kind of marker on each cell.</param>
public sealed class BoardMarkers(BlockItemRewardManager manager, Action<Dictionary<IntVector2, int>> show)
{
    public BlockItemRewardManager Manager => manager;

    public void RefreshView() => show(manager.GetBlockItemGridData());

    public void AfterNewGame()
    {
        manager.AfterNewGame();
        RefreshView();
    }

    public void OnFill(FillEvent fill)
    {
        if (manager.OnFill(fill))
            RefreshView();
    }

    /// <summary>Pays out the markers on the cells that the lines have emptied; one under a cover stays.</summary>
    public void Collect(FillResult result)
    {
        for (var row = 0; row < result.Efx.Length; row++)
        for (var column = 0; column < result.Efy.Length; column++)
        {
            if (!result.Efx[row] && !result.Efy[column] || result.GridData[row, column] > 0)
                continue;
            var kind = manager.CheckExist(row, column, take: true);
            result.BlockItemDict[new(row, column)] = kind;
            if (kind == BlockItemRewardManager.Star)
                RotateManager.Instance.AddStar(1, updateUi: false);
            else if (kind == BlockItemRewardManager.Item)
                RotateManager.Instance.AddFromBlockItem();
        }
    }
}
