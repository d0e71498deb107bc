using Game.Board.Pieces;

namespace Game.Board.Grid;

/// <summary>Everything that the view needs to show one move. A preview's is pooled, so copy what you keep of it.</summary>
public sealed class FillResult : IPoolObject
{
    public FillScore FillScore = new();

    /// <summary>The cells that the piece filled; empty when none was placed.</summary>
    public IntVector2[] PieceCells = [];

    /// <summary>How far off its cells the piece was dropped, in canvas units.</summary>
    public Vector2 DropOffset;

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
        PieceCells = [];
        DropOffset = default;
        BlockItemDict.Clear();
        ClearCount = 0;
        IsBoardClear = false;
        HasObstacle = false;
        ShowFloatWindow = false;
    }

    // The board is cloned because the next move changes it while the view may still be animating this one.
    internal void RecordMove(Block piece, FullLines full, int[,] board)
    {
        PieceCells = Array.ConvertAll(piece.Offsets, offset => piece.Position + offset);
        Record(full, (int[,])board.Clone());
    }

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
