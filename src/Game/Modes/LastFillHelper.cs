namespace Game.Modes;

/// <summary>Remembers the last placed piece, which the analytics events of props name.</summary>
public static class LastFillHelper
{
    sealed class Piece
    {
        public int Id;
        public int Origin;
    }

    static readonly PerRun<Piece> last = new(static () => new());

    public static int LastFilledBlockId => last.Value.Id;
    public static int LastFilledBlockIdOrigin => last.Value.Origin;

    public static void OnFill(int blockId, int blockIdOrigin)
    {
        last.Value.Id = blockId;
        last.Value.Origin = blockIdOrigin;
    }
}
