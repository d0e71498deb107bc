using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Rules.Results;

/// <summary>What the entities did at the end of a round. It is pooled.</summary>
public sealed class BehaviorResult : IPoolObject
{
    public List<BlockBehaviorRet> Behaviors { get; } = [];

    /// <summary>The entities that spreading made.</summary>
    public List<Block> AddList { get; } = [];

    public void OnSpawn() { }

    public void OnRecycle()
    {
        Behaviors.Clear();
        AddList.Clear();
    }

    public override string ToString() => string.Concat(Behaviors.Select(behavior => $"{behavior}\n"));
}

public abstract record BlockBehaviorRet(int Id, int CfgId);

/// <param name="CarriedId">The attachment that travels with a brick. It gets no record of its own for this.</param>
public sealed record CommonMovementRet(int Id, int CfgId, IntVector2 From, IntVector2 To, int? CarriedId = null)
    : BlockBehaviorRet(Id, CfgId)
{
    public override string ToString() => $"[Id:{CfgId}][Move][From:{From}][To:{To}]";
}

/// <param name="LockState">Whether a shell or lamp is now locked, or a gopher off the board.</param>
public sealed record EntityLockRet(int Id, int CfgId, bool LockState) : BlockBehaviorRet(Id, CfgId)
{
    public override string ToString() => $"[Id:{CfgId}][Lock:{LockState}]";
}

/// <param name="Id">The id of the new entity.</param>
public sealed record CommonSpreadRet(int Id, int CfgId, Block SpreadBlock) : BlockBehaviorRet(Id, CfgId)
{
    public override string ToString() => $"[Id:{CfgId}]";
}

/// <summary>A neutral resource was hit. The battle fills in its new owner and colour.</summary>
public sealed record NeutralResChangeRet(int Id, int CfgId) : BlockBehaviorRet(Id, CfgId)
{
    public int Owner { get; set; }
    public SKColorF Color { get; set; }
}

public sealed record NeutralCollect(int Id, int CfgId, int CollectId, int CollectCount) : BlockBehaviorRet(Id, CfgId);
