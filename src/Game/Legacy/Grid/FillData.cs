namespace Game.Legacy.Grid;

/// <summary>What one placement did, or would do. A test of a placement tells only its cells and the full lines.</summary>
public sealed class FillData
{
    /// <summary>The other half of a full line: row r is (r, -1), and column c is (-1, c).</summary>
    public const int NoLine = -1;

    public bool BreakScoreRecord;

    /// <summary>The piece's cells: the very list that the caller passed.</summary>
    public List<GridCell> FillInfo = [];

    /// <summary>The full rows, then the full columns, each in ascending order.</summary>
    public readonly List<IntVector2> ClearInfo = [];

    /// <summary>The obstacles that were hit, with the hit points that they had before.</summary>
    public readonly HashSet<GridCell> ObstacleCleared = [];
    public readonly HashSet<GridCell> ElementsCleared = [];
    public readonly HashSet<GridCell> RowElementsCleared = [];
    public readonly HashSet<GridCell> ColumnElementsCleared = [];
    public readonly HashSet<GridCell> RowObstacleCleared = [];
    public readonly HashSet<GridCell> ColumnObstacleCleared = [];

    /// <summary>The cell at a place along one of the <see cref="ClearInfo"/> lines.</summary>
    public static (int Row, int Column) CellOn(IntVector2 line, int place) =>
        line.x == NoLine ? (place, line.y) : (line.x, place);
}
