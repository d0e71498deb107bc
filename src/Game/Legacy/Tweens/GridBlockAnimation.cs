using Game.BrickBoard.Views.Quads;

namespace Game.Legacy.Tweens;

public enum GridBlockAnimState
{
    None = 0,

    /// <summary>Started, and waiting for its delay to pass.</summary>
    Start = 1,

    /// <summary>Never entered.</summary>
    Delay = 2,
    Pause = 3,
    Process = 4,
    Complete = 5,
}

/// <summary>
/// A tween of one cell of a <see cref="GridSprite"/>. It runs on real time, so a paused game does not stop it.
/// </summary>
public abstract class GridBlockAnimation
{
    double startTime;
    double endTime;
    double pauseTime;
    Action? onStart;
    Action? onComplete;
    GridBlockAnimState prevState;

    protected GridBlockAnimation(GridSpriteBlock? target, float delay, float duration)
    {
        Target = target;
        Delay = delay;
        Duration = duration;
        Reset();
    }

    /// <summary>Of several eases, the one added last decides.</summary>
    public event Defines.EaseFunc? easeFunc;

    public float Delay { get; set; }
    public float Duration { get; set; }
    public float EasePeriod { get; set; }
    public float EaseOvershootOrAmplitude { get; set; }
    public GridSpriteBlock? Target { get; set; }
    public GridBlockAnimState State { get; private set; }

    static double Now => App.Current.Clock.RealTime;

    /// <summary>Captures the start value.</summary>
    protected abstract void InitStartState(GridSpriteBlock cell);

    /// <param name="progress">From 0 to 1: what an ease overshoots is cut off.</param>
    protected abstract void UpdateAnimState(GridSpriteBlock cell, float progress);

    public void Reset()
    {
        State = prevState = GridBlockAnimState.None;
        startTime = endTime = pauseTime = 0;
        onStart = onComplete = null;
        SetEase(BlockAnimEase.Linear);
    }

    /// <summary>The start value is captured now, not when the delay ends. Without a target nothing happens.</summary>
    public GridBlockAnimation Start(Action? onStart = null)
    {
        if (Target == null)
            return this;
        InitStartState(Target);
        State = GridBlockAnimState.Start;
        startTime = Now;
        endTime = Now + Delay + Duration;
        return OnStart(onStart);
    }

    /// <summary>The action runs when the delay is over.</summary>
    public GridBlockAnimation OnStart(Action? action)
    {
        onStart += action;
        return this;
    }

    public GridBlockAnimation OnComplete(Action? action)
    {
        onComplete += action;
        return this;
    }

    public GridBlockAnimation SetEase(
        Defines.EaseFunc? ease,
        float amplitude = BlockAnimEase.defaultEaseOvershootOrAmplitude,
        float period = BlockAnimEase.defaultEasePeriod
    )
    {
        easeFunc = ease;
        EaseOvershootOrAmplitude = amplitude;
        EasePeriod = period;
        return this;
    }

    public void Pause()
    {
        if (State == GridBlockAnimState.Pause)
            return;
        prevState = State;
        State = GridBlockAnimState.Pause;
        pauseTime = Now;
    }

    public void Resume()
    {
        if (State != GridBlockAnimState.Pause)
            return;
        State = prevState;
        startTime += Now - pauseTime;
        endTime += Now - pauseTime;
        pauseTime = 0;
    }

    /// <summary>Ends the tween where it is; the cell does not jump to the end value.</summary>
    public void Complete(bool invokeCall)
    {
        if (invokeCall)
            InvokeCallBack(onComplete);
        onComplete = null;
        State = GridBlockAnimState.Complete;
    }

    public void InnerStart()
    {
        InvokeCallBack(onStart);
        onStart = null;
    }

    public void Update()
    {
        if (Now - startTime < Delay)
            return;
        if (State == GridBlockAnimState.Start)
        {
            State = GridBlockAnimState.Process;
            InnerStart();
        }
        if (Target != null)
            UpdateAnimState(Target, Math.Clamp(GetLerpValue(), 0, 1));
        if (Now >= endTime)
            Complete(invokeCall: true);
    }

    /// <summary>The eased progress. A tween without a duration is at its end at once.</summary>
    public float GetLerpValue()
    {
        if (Duration <= 0)
            return 1;
        var elapsed = (float)Math.Clamp(Now - startTime - Delay, 0, Duration);
        return easeFunc?.Invoke(elapsed, Duration, EaseOvershootOrAmplitude, EasePeriod) ?? elapsed / Duration;
    }

    static void InvokeCallBack(Action? handlers)
    {
        try
        {
            handlers?.Invoke();
        }
        catch (Exception e) when (GridBlockAnimManager.SafeMode)
        {
            App.Current.Log.Warn($"A handler of a cell tween failed: {e}");
        }
    }
}
