/*
 * Lets callers mark and unmark board cells through named shortcuts instead of passing a BoardMark
 * themselves. Each extension forwards to one of the three interface methods and keeps no state, so
 * an implementer supplies just those three. A clear that takes a cell wipes the mark there, while
 * one without arguments wipes that kind from the whole board.
 */
namespace Game.Modes.Boards;

/// <summary>Shows and clears the marks of a board's cells.</summary>
public interface IBoardMarks
{
    /// <summary>
    /// Column comes before row here, while ShowKey of the classic view takes the row first. Both
    /// are ints, so the compiler does not notice a swap.
    /// </summary>
    void Show(BoardMark mark, int column, int row);
    void Clear(BoardMark mark, int column, int row);

    /// <summary>Clears the mark from every cell.</summary>
    void Clear(BoardMark mark);
}

/// <summary>
/// Some names differ from the mark they use: OnlyPossible stands for OnlyFit, CacheFillEffect for
/// Clearing and RotateStar for Star.
/// </summary>
public static class BoardMarksExtensions
{
    public static void ShowHint(this IBoardMarks board, int column, int row) => board.Show(BoardMark.Hint, column, row);

    /// <summary>
    /// Hints have no shortcut for a single cell, so clearing one hint this way clears them all.
    /// </summary>
    public static void ClearHint(this IBoardMarks board) => board.Clear(BoardMark.Hint);

    public static void ShowShadow(this IBoardMarks board, int column, int row) =>
        board.Show(BoardMark.Shadow, column, row);

    /// <summary>
    /// Wipes the whole shadow at once, so a caller need not remember which cells it covered.
    /// </summary>
    public static void ClearShadow(this IBoardMarks board) => board.Clear(BoardMark.Shadow);

    public static void ShowOnlyPossible(this IBoardMarks board, int column, int row) =>
        board.Show(BoardMark.OnlyFit, column, row);

    public static void ClearOnlyPossible(this IBoardMarks board) => board.Clear(BoardMark.OnlyFit);

    public static void ShowCacheFillEffect(this IBoardMarks board, int column, int row) =>
        board.Show(BoardMark.Clearing, column, row);

    /// <summary>
    /// This mark is taken off cell by cell. There is no shortcut for the whole board, so each cell
    /// that was shown needs its own call.
    /// </summary>
    public static void RemoveCacheFillEffect(this IBoardMarks board, int column, int row) =>
        board.Clear(BoardMark.Clearing, column, row);

    public static void ShowRotateItem(this IBoardMarks board, int column, int row) =>
        board.Show(BoardMark.RotateItem, column, row);

    public static void ClearRotateItem(this IBoardMarks board, int column, int row) =>
        board.Clear(BoardMark.RotateItem, column, row);

    /// <summary>
    /// Takes the mark from the whole board; use the overload with a cell to leave the others
    /// standing.
    /// </summary>
    public static void ClearRotateItem(this IBoardMarks board) => board.Clear(BoardMark.RotateItem);

    public static void ShowRotateStar(this IBoardMarks board, int column, int row) =>
        board.Show(BoardMark.Star, column, row);

    public static void ClearRotateStar(this IBoardMarks board, int column, int row) =>
        board.Clear(BoardMark.Star, column, row);

    public static void ClearRotateStar(this IBoardMarks board) => board.Clear(BoardMark.Star);

    public static void ShowCollectFlower(this IBoardMarks board, int column, int row) =>
        board.Show(BoardMark.Flower, column, row);

    public static void ClearCollectFlower(this IBoardMarks board, int column, int row) =>
        board.Clear(BoardMark.Flower, column, row);

    public static void ClearCollectFlower(this IBoardMarks board) => board.Clear(BoardMark.Flower);

    public static void ShowCollectKey(this IBoardMarks board, int column, int row) =>
        board.Show(BoardMark.Key, column, row);

    public static void ClearCollectKey(this IBoardMarks board, int column, int row) =>
        board.Clear(BoardMark.Key, column, row);

    public static void ClearCollectKey(this IBoardMarks board) => board.Clear(BoardMark.Key);

    public static void ShowCollectHammer(this IBoardMarks board, int column, int row) =>
        board.Show(BoardMark.Hammer, column, row);

    public static void ClearCollectHammer(this IBoardMarks board, int column, int row) =>
        board.Clear(BoardMark.Hammer, column, row);

    public static void ClearCollectHammer(this IBoardMarks board) => board.Clear(BoardMark.Hammer);

    public static void ShowCollectEgg(this IBoardMarks board, int column, int row) =>
        board.Show(BoardMark.Egg, column, row);

    public static void ClearCollectEgg(this IBoardMarks board, int column, int row) =>
        board.Clear(BoardMark.Egg, column, row);

    public static void ClearCollectEgg(this IBoardMarks board) => board.Clear(BoardMark.Egg);
}
