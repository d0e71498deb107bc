using Game.Board;
using Game.Props;

namespace Game.Modes.Boards;

/// <summary>
/// The board on a play page: turns places into cells and shows what a game says of them. Wherever a pair is named (row, column) here,
/// the words beside it tell which comes first.
/// </summary>
public sealed partial class BoardPanel : Node
{
    public const float GridWidth = 96, GridHeight = 96;
    const int Cells = BoardImage.Side;

    readonly BoardImage boardImage;

    public BoardPanel(BoardTheme theme)
    {
        Size = new(GridWidth * Cells, GridHeight * Cells);
        boardImage = new(theme, GridWidth);
        Add(new BoardBed(theme, GridWidth));
        Add(boardImage);
        Add(new Image(theme.Frame) { Size = theme.Frame.Size, Position = new(0, -6), Solid = false });
    }

    public void SetBoardImageEnable(bool enable) => boardImage.Active = enable;

    public void RefreshBoardPanel(int[,]? gridData)
    {
        if (gridData == null) return;
        for (var row = 0; row < gridData.GetLength(0); row++)
            for (var column = 0; column < gridData.GetLength(1); column++) boardImage.SetValue(row, column, gridData[row, column]);
    }

    /// <summary>The cell under a place, column first; -1 for both outside the board.</summary>
    public void GetCoordinate(Vector2 place, out int row, out int column)
    {
        var local = ToLocal(place);
        (row, column) = Rect.Contains(local)
            ? ((int)((local.X - Rect.Min.X) / GridWidth), (int)((Rect.Max.Y - local.Y) / GridHeight))
            : (-1, -1);
    }

    /// <summary>The middle of the cell in that row and column, which may lie between cells.</summary>
    public Vector2 GetBlockWorldPosition(float row, float column) => ToWorld(BoardImage.Middle(row, column) * new Vector2(GridWidth, GridHeight));
    public Vector2 GetBoardWorldCorners() => WorldPosition;
}
