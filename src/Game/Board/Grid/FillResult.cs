namespace Game.Board.Grid;

/// <summary>Everything that the view needs to show one move. The object is pooled, so copy what you keep.</summary>
public sealed class FillResult : IPoolObject
{
    public FillScore FillScore = null!;

    /// <summary>The board after the move; for a preview, the unchanged board.</summary>
    public int[,] GridData = new int[Bitboard.Side, Bitboard.Side];

    /// <summary>The columns that were cleared, or would be.</summary>
    public readonly bool[] Efy = new bool[Bitboard.Side];

    /// <summary>The rows that were cleared, or would be.</summary>
    public readonly bool[] Efx = new bool[Bitboard.Side];
    public int ClearCount;
    public bool IsBoardClear;

    /// <summary>The reward markers on the cleared lines, by cell.</summary>
    public readonly Dictionary<IntVector2, int> BlockItemDict = [];
    public bool HasObstacle;

    /// <summary>The clear has opened the floating reward window.</summary>
    public bool ShowFloatWindow;
    int[,]? previewBoard;

    public void OnSpawn() => FillScore = ObjectPool<FillScore>.Get();

    public void OnRecycle()
    {
        ObjectPool<FillScore>.Release(FillScore);
        BlockItemDict.Clear();
        ClearCount = 0;
        IsBoardClear = false;
        HasObstacle = false;
        ShowFloatWindow = false;
    }

    // The board is cloned because the view may still be animating it when this object is reused.
    internal void RecordMove(FullLines full, int[,] board) => Record(full, (int[,])board.Clone());

    // A drag previews every frame, so all previews share one array.
    internal void RecordPreview(FullLines full, int[,] board)
    {
        if (previewBoard?.Length != board.Length)
            previewBoard = new int[board.GetLength(0), board.GetLength(1)];
        Array.Copy(board, previewBoard, board.Length);
        Record(full, previewBoard);
    }

    void Record(FullLines full, int[,] board)
    {
        GridData = board;
        ClearCount = full.Count;
        for (var i = 0; i < Efx.Length; i++)
        {
            Efx[i] = full.HasRow(i);
            Efy[i] = full.HasColumn(i);
        }
    }
}
