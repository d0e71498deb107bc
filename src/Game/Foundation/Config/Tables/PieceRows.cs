namespace Game.Foundation.Config.Tables;

/// <summary>The shape of a piece. This table lists all pieces.</summary>
[ConfigBin]
public sealed class BlockShapeConfig : TableVO
{
    public required string shape;

    /// <summary>The piece that one clockwise turn makes of it.</summary>
    public required int block_rotate;

    [NonPack]
    (int x, int y)[]? cells;

    /// <summary>The cells as the text writes them: x is the column, y the row.</summary>
    public (int x, int y)[] GetShape() => cells ??= PairText.Parse(shape, ',', ':');
}

public enum BlockType
{
    None = -1,
    All = 0,
    Only10x10 = 1,
    Only8x8 = 2,
    OnlyAhaPlus = 4,
}

// Three row types declare the same five rate levels. A common base class would renumber their fields in the
// configuration file, where a row's own fields come before those it inherits.

/// <summary>How often a piece is dealt at rate levels 1 to 5.</summary>
[ConfigBin]
public class BlockConfig : TableVO
{
    /// <summary>The number of cells.</summary>
    public required int value;
    public required int rate_level1;
    public required int rate_level2;
    public required int rate_level3;
    public required int rate_level4;
    public required int rate_level5;
    public required BlockType type;
    public required string shape;

    [NonPack]
    (int x, int y)[]? cells;

    public (int x, int y)[] GetShape() => cells ??= PairText.Parse(shape, ',', ':');
}

[ConfigBin]
public sealed class NormalBlockConfig : BlockConfig;

[ConfigBin]
public sealed class HellBlockConfig : BlockConfig;

[ConfigBin]
public sealed class BattleBlockConfig : BlockConfig;

/// <summary>How often pieces of one size are dealt.</summary>
[ConfigBin]
public class BlockTypeConfig : TableVO
{
    public required int value;
    public required int rate_level1;
    public required int rate_level2;
    public required int rate_level3;
    public required int rate_level4;
    public required int rate_level5;
}

[ConfigBin]
public sealed class BlockTypeExtendConfig : BlockTypeConfig;

[ConfigBin]
public sealed class HellBlockTypeConfig : BlockTypeConfig;

[ConfigBin]
public sealed class CheatHellBlockTypeExtendConfig : BlockTypeConfig;

/// <summary>The pieces' second set of weights.</summary>
[ConfigBin]
public class BlockExtendConfig : TableVO
{
    public required int rate_level1;
    public required int rate_level2;
    public required int rate_level3;
    public required int rate_level4;
    public required int rate_level5;
}

[ConfigBin]
public sealed class CheatHellBlockExtendConfig : BlockExtendConfig;

[ConfigBin]
public sealed class BlockRotateChainConfig : TableVO
{
    /// <summary>All turns of the piece, clockwise, itself first.</summary>
    public required List<int> chain;
}

/// <summary>A piece that is never dealt: it stands for pairs that together clear three lines.</summary>
[ConfigBin]
public sealed class BlockAhaPlus : TableVO
{
    public required string block_id;

    [NonPack]
    (int a, int b)[]? pairs;

    public (int a, int b)[] GetBlockId() => pairs ??= PairText.Parse(block_id, '|', ';');
}

/// <summary>The third pieces that hard mode likes to deal after this one.</summary>
[ConfigBin]
public sealed class HellMatchConfig : TableVO
{
    public required int[] matchs;
    public required int[] weights;
}
