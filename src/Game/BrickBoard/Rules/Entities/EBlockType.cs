/*
 * Block.Create casts an entity row's logic_id to EBlockLogicType to pick the class, so these
 * numbers must match the table's.
 */
namespace Game.BrickBoard.Rules.Entities;

public enum EBlockType
{
    Brick = 1,
    BrickAttach = 2,
    CellAttach = 3,
}

public enum EBlockLogicType
{
    NormalBrick = 101,
    JellyBrick = 102,
    ShellBrick = 103,
    StaticBrick = 104,
    LampBulb = 105,
    EternalShell = 106,
    NeutralResource = 107,
    EternalCollect = 108,
    NormaBrickAttach = 201,
    GopherBrickAttach = 202,
    SpreadBrickAttach = 203,
}
