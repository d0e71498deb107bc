namespace Game.BrickBoard.Elements;

/// <summary>One thing for an entity's view to play: a hit, a behaviour, or a hit that sets off a behaviour.</summary>
public sealed record CubeAniTask
{
    /// <summary>Called once, when the task is done.</summary>
    public Action? FinishCallBack { get; set; }

    /// <summary>Called when the collected item reaches its target.</summary>
    public Action? CollectCallBack { get; set; }

    /// <summary>All columns that the pass cleared.</summary>
    public List<int> ClearLineX { get; set; } = [];

    /// <summary>All rows that the pass cleared.</summary>
    public List<int> ClearLineY { get; set; } = [];
    public CubeAniHurtData? HurtRet { get; set; }
    public CubeAniBehaviorData? BehaviorRet { get; set; }

    /// <summary>Starts the movement that goes with a state; the state machine calls it with the seconds.</summary>
    public Action<float>? MoveAniFunc { get; set; }

    /// <summary>Whether the entity may make its own sound.</summary>
    public bool withAudio { get; set; }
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

/// <summary>An attachment is carried to another cell by its brick.</summary>
public sealed record CubeAniRideData(int Id, IntVector2 To, Gait Gait) : CubeAniBehaviorData(Id);

/// <param name="LockState">Whether the entity is locked after the change.</param>
public sealed record CubeAniLockData(int Id, bool LockState) : CubeAniBehaviorData(Id);

public sealed record CubeAniSpreadData(int Id) : CubeAniBehaviorData(Id)
{
    public IntVector2 From { get; init; }
    public IntVector2 To { get; init; }
}

public sealed record NeutralResChangeData(int Id, int Owner, SKColorF Color = default) : CubeAniBehaviorData(Id);
