using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Rules;

/// <summary>One entity of a map or of a saved board.</summary>
public sealed class BlockInfo
{
    public int CfgId;

    /// <summary>Saved boards only: on a map every entity starts with the hit points of its row.</summary>
    public int Hp;

    /// <summary>For a brick with a lock: 0 is locked.</summary>
    public int State;

    /// <summary>Maps only: an <see cref="EBlockType"/>.</summary>
    public int BlockType;
    public int PosX;
    public int PosY;

    public static BlockInfo At(int x, int y, int cfgId, EBlockType type) =>
        new()
        {
            CfgId = cfgId,
            BlockType = (int)type,
            PosX = x,
            PosY = y,
        };
}

/// <summary>A saved board.</summary>
public sealed class BoardInfo
{
    /// <summary>The bricks, then their attachments.</summary>
    public List<BlockInfo> Blocks = [];
    public List<BlockInfo> OutBoardBlocks = [];
}
