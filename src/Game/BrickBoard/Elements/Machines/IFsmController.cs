using Game.BrickBoard.Elements.Figures;

namespace Game.BrickBoard.Elements.Machines;

/// <summary>Picks a figure's clips for a task, and finishes the task when the last one has played.</summary>
public interface IFsmController
{
    void Init(FsmInitData initData, ICubeAniController eliminate);

    void InitStates();

    void SetState(CubeAniTask stateTask, FsmStateId stateId);

    void Clear();
}

public enum FsmStateId
{
    /// <summary>Never a state. As an input it means that the current state's clip has ended.</summary>
    None = 0,
    Idle = 1,
    Lock = 2,
    Unlock = 3,
    Hit = 4,
    Move = 5,
    Collect = 6,
    Grow = 7,
}

/// <param name="ElementName">The prefix of the clips' names.</param>
/// <param name="Health">The hit points shown at the start.</param>
public sealed record FsmInitData(string ElementName, int Health, FigureView Ske)
{
    public bool IsLock { get; init; }
    public FsmStateId DefaultState { get; init; } = FsmStateId.Idle;

    /// <summary>The full hit points, for a brick that starts again.</summary>
    public int CfgHealth { get; init; }
}

public sealed record FsmStateData(
    FsmStateId StateId,
    string AniName,
    Action<string> EnterFunc,
    Func<FsmStateId, FsmStateId> ChangeStateConditionFunc,
    Action? ExitFunc
)
{
    public override string ToString() => AniName;
}

public sealed record FsmState(FsmStateData StateData)
{
    public void EnterState() => StateData.EnterFunc(StateData.AniName);

    public FsmStateId ChangeState(FsmStateId input) => StateData.ChangeStateConditionFunc(input);

    public void ExitState() => StateData.ExitFunc?.Invoke();
}
