namespace Engine;

/// <summary>Game time can be slowed or halted, real time cannot; the wall clock is the player's.</summary>
public sealed class Clock(TimeProvider wall)
{
    public float Scale { get; set; } = 1;

    /// <summary>Seconds of game time since the last frame.</summary>
    public float Delta { get; private set; }
    public float RealDelta { get; private set; }
    public double Time { get; private set; }

    /// <summary>Seconds since the start, whatever the scale.</summary>
    public double RealTime { get; private set; }
    public int Frame { get; private set; }

    public TimeProvider WallClock => wall;
    public TimeZoneInfo Zone => wall.LocalTimeZone;
    public DateTime Now => wall.GetLocalNow().DateTime;
    public DateTime UtcNow => wall.GetUtcNow().UtcDateTime;

    internal void Advance(float seconds)
    {
        Frame++;
        RealTime += RealDelta = seconds;
        Time += Delta = seconds * Scale;
    }
}
