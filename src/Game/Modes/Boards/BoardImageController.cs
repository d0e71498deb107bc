namespace Game.Modes.Boards;

/// <summary>Writes the values and marks of a board image, which it empties first.</summary>
public sealed class BoardImageController : IBoardMarks
{
    readonly BoardImage image;

    public BoardImageController(BoardImage image)
    {
        this.image = image;
        Clear();
    }

    /// <summary>The live values, [row, column].</summary>
    public int[,] GetBoardData() => image.BoardData;

    public void SetValue(int row, int column, int value) => image.SetValue(row, column, value);

    /// <summary>Empties every cell; the marks stay.</summary>
    public void Clear() => Array.Clear(image.BoardData);

    public void Show(BoardMark mark, int column, int row) => image.Show(mark, column, row);

    public void Clear(BoardMark mark, int column, int row) => image.Clear(mark, column, row);

    public void Clear(BoardMark mark) => image.Clear(mark);

    public void ShowClearHint(int column, int row) => image.ShowHint(column, row);

    public void ShowCacheFill(int column, int row) => image.ShowCacheFillEffect(column, row);

    public void RemoveCacheFill(int column, int row) => image.RemoveCacheFillEffect(column, row);

    public void RemoveItemBlock(int column, int row) => image.RemoveItem(column, row);
}
