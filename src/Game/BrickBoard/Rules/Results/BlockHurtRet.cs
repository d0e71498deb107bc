using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Rules.Results;

/// <summary>What one pass did to one entity.</summary>
public sealed class BlockHurtRet
{
    public int BlockId { get; set; }
    public int CfgId { get; set; }
    public int CollectId { get; set; }
    public EBlockType BlockType { get; set; }
    public int HpFrom { get; set; }
    public int HpTo { get; set; }
    public bool IsDead { get; set; }
    public bool IsOutBoard { get; set; }

    /// <summary>How many times the target <see cref="CollectId"/> is credited.</summary>
    public int CollectCount { get; set; }

    /// <summary>The cleared columns that cross the entity, counted from its own first.</summary>
    public List<int> HurtLineX { get; } = [];

    /// <summary>The cleared rows that cross the entity, counted from its own first.</summary>
    public List<int> HurtLineY { get; } = [];

    /// <summary>A lamp's switch, or a neutral resource's change of owner.</summary>
    public BlockBehaviorRet? HurtBehavior { get; set; }

    public bool HasHurt() => HpFrom != HpTo || HurtBehavior != null;

    public override string ToString() => $"[Id:{CfgId}][HPFrom:{HpFrom}][HPTo:{HpTo}][IsDead:{IsDead}]";
}
