using Game.BrickBoard.Elements.Figures;

namespace Game.BrickBoard.Elements.Machines;

/// <summary>What the state machines share: the table of states, the transition, and the names of clips.</summary>
public abstract class FigureFsm : IFsmController
{
    readonly Dictionary<FsmStateId, FsmState> states = [];
    FsmState current = null!;
    CubeAniTask? task;

    protected FsmInitData Start { get; private set; } = null!;
    protected FigureController Owner { get; private set; } = null!;
    protected FigureView Ske => Start.Ske;
    protected CubeAniTask CurTask => task ?? throw new InvalidOperationException("Only Idle runs without a task.");

    /// <summary>The hit points shown, which follow the model's one clip at a time.</summary>
    protected int Health { get; set; }
    protected bool IsLock { get; set; }
    protected float HitSpeed { get; private set; }
    protected int HpTo => CurTask.HurtRet!.HpTo;

    public void Init(FsmInitData initData, ICubeAniController eliminate)
    {
        Start = initData;
        Owner = (FigureController)eliminate;
        Health = initData.Health;
        IsLock = initData.IsLock;
        InitStates();
        current = states[initData.DefaultState];
        current.EnterState();
    }

    public void InitStates()
    {
        if (states.Count == 0)
            foreach (var state in States())
                states[state.StateId] = new(state);
    }

    public void SetState(CubeAniTask stateTask, FsmStateId stateId)
    {
        task = stateTask;
        if (stateId == FsmStateId.Hit)
            HitSpeed = SpeedOfHits();
        if (stateId == FsmStateId.Hit && HitSpeed <= 0 && !IsLock)
            FinishTask();
        else
            SetState(stateId);
    }

    /// <summary>The transition. For an id without a state, the machine stays in the one that it has just left.</summary>
    public void SetState(FsmStateId input)
    {
        current.ExitState();
        if (GetFsmState(current.ChangeState(input)) is not { } next)
            return;
        current = next;
        next.EnterState();
    }

    public void Clear() => Ske.Stop();

    public FsmState? GetFsmState(FsmStateId id) => states.GetValueOrDefault(id);

    public int GetBlockId() => task?.HurtRet?.BlockId ?? task?.BehaviorRet?.Id ?? 0;

    public string GetAniFullName(string name, bool isNeedHealth, bool isNeedLock) =>
        $"{Start.ElementName}_{name}{(isNeedLock && IsLock ? "lock" : "")}{(isNeedHealth ? Health : "")}";

    protected abstract FsmStateData[] States();

    /// <summary>The hits of one task together take as long as a single one.</summary>
    protected virtual float SpeedOfHits() => Health - HpTo;

    protected void EnterIdle(string clip)
    {
        Ske.Loop(clip);
        FinishTask();
    }

    /// <summary>Plays a clip once with its sound, and then leaves the state.</summary>
    protected void PlayAniWithNextState(string clip, float speed = 1)
    {
        if (CurTask.withAudio)
            BlocksAudioHelper.PlayBlockAudio(clip);
        Owner.PlayOnce(clip, () => SetState(FsmStateId.None), speed);
    }

    protected void FinishTask()
    {
        // The callback may bring the next task.
        var finished = task;
        task = null;
        finished?.FinishCallBack?.Invoke();
    }

    protected void LoseHitPoint()
    {
        if (HpTo < Health)
            Health--;
    }

    protected FsmStateId HitCondition(FsmStateId input) =>
        Health > HpTo ? FsmStateId.Hit
        : CurTask.HurtRet!.IsDead ? FsmStateId.Collect
        : FsmStateId.Idle;

    protected static FsmStateId IdleCondition(FsmStateId input) => input;

    protected static FsmStateId Back2IdleCondition(FsmStateId input) => FsmStateId.Idle;

    protected static FsmStateId CollectCondition(FsmStateId input) => FsmStateId.None;
}
