namespace Engine;

/// <summary>
/// Game time, which can be scaled; real time, which cannot; and the player's wall clock. Game and real time are in
/// seconds and advance once a frame. Under a panel of the system, and while the window is minimised, only real time
/// runs.
/// </summary>
public sealed class Clock(TimeProvider wall)
{
    /// <summary>The speed of game time; 0 stops it.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Seconds of game time since the last frame.</summary>
    public float Delta { get; private set; }

    /// <summary>Unscaled seconds since the last frame. At most 0.1 in a window, and 0 while it is minimised.</summary>
    public float RealDelta { get; private set; }

    /// <summary>Seconds of game time since the start.</summary>
    public double Time { get; private set; }

    /// <summary>Unscaled seconds since the start.</summary>
    public double RealTime { get; private set; }

    /// <summary>The number of the current frame; the first is 1.</summary>
    public int Frame { get; private set; }

    public TimeProvider WallClock => wall;
    public TimeZoneInfo Zone => wall.LocalTimeZone;

    /// <summary>The player's local time. It can jump, also backwards, so do not measure durations with it.</summary>
    public DateTime Now => wall.GetLocalNow().DateTime;
    public DateTime UtcNow => wall.GetUtcNow().UtcDateTime;

    internal void Advance(float seconds)
    {
        Frame++;
        RealTime += RealDelta = seconds;
        Time += Delta = seconds * Scale;
    }

    internal void AdvanceRealTime(float seconds)
    {
        RealTime += RealDelta = seconds;
        Delta = 0;
    }

    /// <summary>Deadlines come nearer, but nothing moves: an ad does not play to a minimised window.</summary>
    internal void PassUnseen(float seconds)
    {
        RealTime += seconds;
        RealDelta = Delta = 0;
    }
}
