namespace Game.Board.Grid;

/// <summary>How far a puzzle level is after a move.</summary>
public sealed class PuzzleFillResult : IPoolObject
{
    /// <summary>1: clear lines, 2: collect items. Other levels count nothing.</summary>
    public int PuzzleType;
    public int CurCount;
    public int TargetCount;

    public void OnSpawn() { }

    public void OnRecycle()
    {
        PuzzleType = 0;
        CurCount = 0;
        TargetCount = 0;
    }
}
