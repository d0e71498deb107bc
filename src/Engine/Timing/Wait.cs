namespace Engine.Timing;

/// <summary>
/// What a routine yields to say when it resumes: never before the next frame, except with <see cref="EndOfFrame"/>. It
/// is a struct, so waiting allocates nothing.
/// </summary>
public readonly struct Wait
{
    internal readonly FramePhase Phase;
    internal readonly float Duration;
    internal readonly bool Real;
    internal readonly object? Awaited;

    Wait(FramePhase phase, float time = 0, bool real = false, object? awaited = null)
    {
        Phase = phase;
        Duration = time;
        Real = real;
        Awaited = awaited;
    }

    public static Wait Frame => default;
    public static Wait EndOfFrame => new(FramePhase.EndOfFrame);

    /// <summary>Waits in game time, which can be slowed or paused.</summary>
    public static Wait Seconds(float seconds) => new(FramePhase.Frame, seconds);

    /// <summary>Waits in real time, even while game time is slowed or paused.</summary>
    public static Wait RealSeconds(float seconds) => new(FramePhase.Frame, seconds, real: true);

    /// <summary>Tests the condition once per frame, starting with the next.</summary>
    public static Wait Until(Func<bool> condition) => new(FramePhase.Frame, awaited: condition);

    public static implicit operator Wait(Routine routine) => new(FramePhase.Frame, awaited: routine);

    /// <summary>Waits until the tween has finished or is killed; null waits one frame.</summary>
    public static implicit operator Wait(Tween? tween) => new(FramePhase.Frame, awaited: tween);
}
