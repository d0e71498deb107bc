using Game.BrickBoard.Rules;

namespace Game.BrickBoard.Generation;

/// <summary>The questions that a generator puts to the placement analysis.</summary>
static class PieceFilters
{
    public static bool Fits(int id, int mostLines, int places) => mostLines >= 0;

    public static bool FitsNowhere(int id, int mostLines, int places) => places == 0;

    /// <summary>Includes the pieces that fit nowhere.</summary>
    public static bool ClearsNothing(int id, int mostLines, int places) => mostLines <= 0;

    public static bool ClearsThree(int id, int mostLines, int places) => mostLines > 2;

    public static bool HasAny(this IBlockStateHandler fits, Func<int, int, int, bool> filter)
    {
        var found = ListPool<int>.Get();
        fits.GetBlocks(filter, found);
        var any = found.Count > 0;
        ListPool<int>.Release(found);
        return any;
    }
}
