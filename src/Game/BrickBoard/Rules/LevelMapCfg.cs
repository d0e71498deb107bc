using System.Text.Json.Serialization;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Rules;

/// <summary>The board at the start of a level, as a list of entities or in the older form of a grid.</summary>
public sealed class LevelMapCfg
{
    /// <summary>In a grid, obstacle 1 is the entity row 11, and so on.</summary>
    const int ObstacleRowOffset = 10;

    public int Row;
    public int Column;
    public List<SerializedGridEleData>? Grid;
    public List<BlockInfo> Blocks = [];

    /// <summary>The pieces of the first rounds, one entry a round.</summary>
    public List<GenerateBlock> GenerateBlocks = [];

    [JsonIgnore]
    public bool IsVersion2 => Row == 0 || Column == 0 || Grid == null;

    /// <summary>The entities of either form. Grid cells outside a board of this size are left out.</summary>
    public IEnumerable<BlockInfo> Entities(int xLength, int yLength) =>
        IsVersion2
            ? Blocks
            : Grid!.SelectMany(EntitiesOf).Where(at => (uint)at.PosX < xLength && (uint)at.PosY < yLength);

    IEnumerable<BlockInfo> EntitiesOf(SerializedGridEleData cell)
    {
        if (cell.Element <= 0)
            yield break;
        var (y, x) = Math.DivRem(cell.Index, Column);
        yield return BlockInfo.At(x, y, cell.Element, EBlockType.Brick);
        if (cell.Obstacle > 0)
            yield return BlockInfo.At(x, y, cell.Obstacle + ObstacleRowOffset, EBlockType.BrickAttach);
    }
}

public sealed class SerializedGridEleData
{
    /// <summary>The cell, counted row by row.</summary>
    public int Index;

    /// <summary>The entity row of the cell's brick; 0 for none.</summary>
    public int Element;

    /// <summary>The attachment on the brick; 0 for none.</summary>
    public int Obstacle;
}

/// <summary>The pieces that a level's author chose for one round.</summary>
public sealed class GenerateBlock
{
    public int[]? block_id;
}
