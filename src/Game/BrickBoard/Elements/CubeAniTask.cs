namespace Game.BrickBoard.Elements;

/// <summary>One animation that an entity's view is asked to play: a hurt, or what it did at the end of a round.</summary>
public sealed class CubeAniTask
{
    /// <summary>Called once, when the task is done. It may remove the view.</summary>
    public Action? FinishCallBack { get; set; }

    /// <summary>Called when a collectable reaches its target.</summary>
    public Action? CollectCallBack { get; set; }

    /// <summary>The columns that the pass cleared.</summary>
    public List<int> ClearLineX { get; init; } = [];

    /// <summary>The rows that the pass cleared.</summary>
    public List<int> ClearLineY { get; init; } = [];
    public CubeAniHurtData? HurtRet { get; init; }
    public CubeAniBehaviorData? BehaviorRet { get; init; }

    /// <summary>Called with the duration in seconds when the movement starts.</summary>
    public Action<float>? MoveAniFunc { get; set; }
    public bool withAudio { get; init; }
}

public sealed class CubeAniHurtData
{
    public int BlockId { get; init; }
    public int CfgId { get; init; }
    public int CollectId { get; init; }
    public int HpFrom { get; init; }
    public int HpTo { get; init; }
    public bool IsDead { get; init; }

    /// <summary>The cleared columns that cross the entity, counted from its own first.</summary>
    public List<int> HurtLineX { get; init; } = [];

    /// <summary>The cleared rows that cross the entity, counted from its own first.</summary>
    public List<int> HurtLineY { get; init; } = [];
    public int CollectTimes { get; init; }

    public bool HasHurt() => HpFrom != HpTo || CollectTimes != 0;
}

public abstract record CubeAniBehaviorData(int Id);

public sealed record CubeAniMovementData(int Id, IntVector2 From, IntVector2 To) : CubeAniBehaviorData(Id);

/// <param name="LockState">Whether the entity is locked after the change.</param>
public sealed record CubeAniLockData(int Id, bool LockState) : CubeAniBehaviorData(Id);

public sealed record CubeAniSpreadData(int Id) : CubeAniBehaviorData(Id);

public sealed record NeutralResChangeData(int Id, SKColorF Color) : CubeAniBehaviorData(Id);
