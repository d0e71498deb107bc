using Game.BrickBoard.Saves;
using Game.BrickBoard.Views;
using Game.BrickBoard.Views.Quads;
using Game.Legacy.Grid;

namespace Game.Legacy.Boards;

/// <summary>
/// The layers of the earlier core's board. Its cells are (row, column) from the top left, while the layers count their
/// rows from the bottom.
/// </summary>
public abstract class GameBoard : Node
{
    public enum BoardEffect
    {
        Clear = 0,
        Combo = 1,

        /// <summary>The whole board was emptied.</summary>
        Cleanup = 2,
        GameFail = 3,
        BreakRecord = 4,
    }

    // The values that ShowTipAt takes; any other is an element.
    public const int ShadowTip = 0;
    public const int ClearTip = GridData.Plain;
    public const int OnlyTip = 2;

    const float Side = GridData.Side * ChessBoard.CellSize;

    protected GameBoard()
    {
        Size = new(Side);
        Touchable = false;
        this.With(GridSprite, EffectSprite, TipSprite, ObstacleSprite);
        Hide(GridSprite, EffectSprite, TipSprite, ObstacleSprite);
    }

    public GridSprite GridSprite { get; } = NewLayer();
    public GridSprite EffectSprite { get; } = NewLayer();
    public GridSprite TipSprite { get; } = NewLayer();
    public GridSprite ObstacleSprite { get; } = NewLayer();

    /// <summary>At the end of a game the effect layer turns grey and covers the cells.</summary>
    protected GridSprite GrayEffect => EffectSprite;

    static GridSprite NewLayer() =>
        new()
        {
            Size = new(Side),
            Space = 0,
            Padding = 0,
        };

    public Node GetRect() => this;

    public bool Contains(Vector2 worldPos) => Rect.Contains(ToLocal(worldPos));

    public virtual GameBoard FreshBoard()
    {
        Hide(EffectSprite, TipSprite, ObstacleSprite);
        GrayEffect.SetGrayScale(0);
        return this;
    }

    /// <summary>The row and column of the cell whose lower right corner is nearest to a world point, or (-1, -1).</summary>
    public virtual IntVector2 GetCoordinate(Vector2 position)
    {
        var local = ToLocal(position);
        var row = CellBefore(Rect.Max.Y - local.Y, GridSprite.CellHight);
        var column = CellBefore(local.X - Rect.Min.X, GridSprite.CellWidth);
        return Contains(position) && IsInBoard(row, column) ? new(row, column) : new(-1, -1);

        int CellBefore(float fromEdge, float cell) => (int)MathF.Round(fromEdge / (cell + GridSprite.Space / 2)) - 1;
    }

    public bool IsInBoard(int x, int y) => (uint)x < GridSprite.Row && (uint)y < GridSprite.Column;

    /// <summary>The centre of a cell; zero for one that is not on the board.</summary>
    public Vector2 GetWorldPos(int row, int column) =>
        CellOf(GridSprite, row, column) is { } cell ? GridSprite.ToWorld(cell.Position) : default;

    /// <summary>Turns a cell of the board into a cell of a layer.</summary>
    public static IntVector2 TransForOld(int x, int y, GridSprite sprite) => new(sprite.Row - x - 1, y);

    /// <summary>Null for a cell that is not on the board.</summary>
    public static GridSpriteBlock? CellOf(GridSprite layer, int row, int column)
    {
        var (x, y) = TransForOld(row, column, layer);
        return layer[x, y];
    }

    /// <summary>The number of the square ring around the middle that the cell lies on, less a half.</summary>
    public static float GetDistanceToMiddle(int column, int row, int totalColumn, int totalRow) =>
        Math.Max(Math.Abs(column - totalColumn / 2f), Math.Abs(row - totalRow / 2f)) - .5f;

    protected static void Hide(params ReadOnlySpan<GridSprite> layers)
    {
        foreach (var layer in layers)
        foreach (var cell in layer.All())
            cell.Visible = false;
    }

    public abstract void CancelTip();
    public abstract GameBoard ShowGrid(int[,] grid);
    public abstract void ShowGridAt(int i, int j, int value);
    public abstract void ShowTipAt(int x, int y, int value);
    public abstract void ShowObstacles(Dictionary<VectorInt2, int> obstacles);

    /// <param name="data">The placement; only clears and combos need it.</param>
    /// <param name="finished">Not called for a combo or a record.</param>
    public abstract void PlayEffect(BoardEffect effect, FillData? data = null, Action? finished = null);
}
