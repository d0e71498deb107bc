namespace Game.BrickBoard.Rules;

/// <summary>Looks pieces up in the shape and rotation tables.</summary>
public static class Pieces
{
    public static bool Exists(int pieceId) => Config<BlockShapeConfig>.Instance.GetData(pieceId) != null;

    /// <summary>The offsets of its cells, as column and row.</summary>
    public static (int x, int y)[] Cells(int pieceId) => Shape(pieceId).GetShape();

    /// <summary>The piece after a quarter turn; itself when it cannot be turned.</summary>
    public static int Turned(int pieceId) => Shape(pieceId).block_rotate is not 0 and var turned ? turned : pieceId;

    /// <summary>All turns of the piece; null when it has none.</summary>
    public static List<int>? Chain(int pieceId) => Config<BlockRotateChainConfig>.Instance.GetData(pieceId)?.chain;

    static BlockShapeConfig Shape(int pieceId) =>
        Config<BlockShapeConfig>.Instance.GetData(pieceId)
        ?? throw new InvalidDataException($"The shape table has no piece {pieceId}.");
}
