/*
 * Picks the sprites for cell values, tips and obstacles, filling in the drawing methods that
 * BaseGameBoard leaves empty. The inherited loops over the grid and the obstacles call in here
 * cell by cell.
 */
using Game.Events.Packs;

namespace Game.Legacy.Boards;

/// <summary>Shows elements as the running event's collectables, and obstacles as ice.</summary>
public sealed class ActivityGameBoard : BaseGameBoard
{
    const int FirstCollectable = 3;
    const int LastCollectable = 8;

    /// <summary>By hit points.</summary>
    readonly ActivityCollectSprites obstacleSprites = new()
    {
        Data = [new(1, "ice-1"), new(2, "ice-2")],
        defaultTotem = "ice-3",
    };

    static Sprite IconOf(int element) => ActivitySprites.TotemOf(element);

    public override void ShowGridAt(int i, int j, int value)
    {
        if (CellOf(GridSprite, i, j) is not { } cell)
            return;
        // A value of 5 gets its event icon and 1 the plain tile; 0 takes the plain tile too, but
        // the next line hides it.
        cell.SetSprite(value is >= FirstCollectable and <= LastCollectable ? IconOf(value) : Normal);
        cell.Visible = value > 0;
        // The effect layer stands in for the cell when that is cleared or greyed.
        if (cell.Visible)
            CellOf(EffectSprite, i, j)?.SetSprite(cell.Sprite);
    }

    public override void ShowTipAt(int x, int y, int value)
    {
        // A visible obstacle keeps tips off its cell, so obstacles have to be shown before tips.
        if (CellOf(ObstacleSprite, x, y) is { Visible: true })
            return;
        var sprite = value switch
        {
            ShadowTip => Mapping,
            ClearTip => Highlight,
            OnlyTip => OnlyTipSprite,
            _ => IconOf(value),
        };
        Show(CellOf(TipSprite, x, y), sprite);
    }

    public override void ShowObstacleAt(int x, int y, int value) =>
        Show(CellOf(ObstacleSprite, x, y), obstacleSprites.GetCollectTotem(value));
}
