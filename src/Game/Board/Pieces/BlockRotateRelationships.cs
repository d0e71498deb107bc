namespace Game.Board.Pieces;

/// <summary>A cell of a piece, column first, with the number of rotations applied. It prints as 7->1:[2,1].</summary>
public readonly record struct RotatedCell(int Id, int RotateRound, int X, int Y)
{
    public override string ToString() => $"{Id}->{RotateRound}:[{X},{Y}]";
}

/// <summary>
/// Where each cell of a piece lies after 0 to 3 quarter turns clockwise, so that what sits on it can follow.
/// Cells are column first, as in the shape texts.
/// </summary>
public sealed class BlockRotateRelationships : Manager<BlockRotateRelationships>
{
    public Dictionary<RotatedCell, IntVector2> RelationshipMap { get; } = new(256);

    public RotatedCell GetKey(int id, int rotateRound, int x, int y) => new(id, rotateRound, x, y);

    public IntVector2 GetRotatePos(int id, int rotateRound, int x, int y) =>
        RelationshipMap.GetValueOrDefault(GetKey(id, rotateRound, x, y));

    public void Init()
    {
        RelationshipMap.Clear();
        var rows = Config<BlockShapeConfig>.Instance.GetDataList();
        var shapes = rows.ToDictionary(row => row.id, row => ColumnFirst.Cells(row.shape));
        foreach (var (id, cells) in shapes)
        {
            var chain = Config<BlockRotateChainConfig>.Instance.GetData(id)?.chain ?? [id];
            var turned = cells;
            for (var turns = 0; turns < 4; turns++)
            {
                if (shapes.TryGetValue(chain[turns % chain.Count], out var target))
                {
                    // Rotating about the origin displaces the cells, so align their centroid with that of the rotated
                    // shape.
                    var shift = (Sum(target) - Sum(turned)) / cells.Length;
                    for (var i = 0; i < cells.Length; i++)
                    {
                        var (x, y) = ColumnFirst.FromCell(cells[i]);
                        RelationshipMap[new(id, turns, x, y)] = ColumnFirst.FromCell(turned[i] + shift);
                    }
                }
                turned = Array.ConvertAll(turned, static c => new IntVector2(c.y, -c.x));
            }
        }
    }

    static IntVector2 Sum(IntVector2[] cells) => cells.Aggregate(static (a, b) => a + b);
}
