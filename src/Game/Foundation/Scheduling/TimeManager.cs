namespace Game.Foundation.Scheduling;

/// <summary>
/// Raises events when the hour or the day changes on the player's clock. The game's day begins at noon.
/// </summary>
public sealed class TimeManager : Manager<TimeManager>
{
    public const string HOUR_CHANGED = "hour_changed";
    public const string DAY_CHANGED = "day_changed";
    const int Hour = 3600;
    const int Day = 24 * Hour;

    float untilCheck = 1;
    long lastCheck;
    long nextHour = long.MaxValue;
    long nextDay = long.MaxValue;

    protected override void OnWake()
    {
        lastCheck = Seconds(App.Clock.Now);
        LimitDeadlines(App.Clock.Now);
    }

    void LimitDeadlines(DateTime now)
    {
        nextHour = Math.Min(nextHour, Seconds(now.AddMinutes(60 - now.Minute)));
        nextDay = Math.Min(nextDay, Seconds(now.Date.AddHours(now.Hour < 12 ? 12 : 36)));
    }

    static long Seconds(DateTime date) => date.Ticks / TimeSpan.TicksPerSecond;

    protected override void OnUpdate()
    {
        untilCheck -= App.Clock.Delta;
        if (untilCheck > 0)
            return;
        untilCheck = 1;
        var now = Seconds(App.Clock.Now);
        if (now < lastCheck)
            LimitDeadlines(App.Clock.Now); // the clock was set back, and the old time may be days away
        lastCheck = now;
        var hourChanged = AdvanceIfDue(ref nextHour, now, Hour);
        var dayChanged = AdvanceIfDue(ref nextDay, now, Day);
        if (hourChanged)
            EventBus.Call(HOUR_CHANGED);
        if (dayChanged)
            OnDayChanged();
    }

    // Missed periods count once, and the next deadline keeps its time of day.
    static bool AdvanceIfDue(ref long next, long now, int period)
    {
        if (now < next)
            return false;
        next = now - (now - next) % period + period;
        return true;
    }

    static void OnDayChanged()
    {
        Env.UpdatePlayDayCount();
        EventBus.Call(DAY_CHANGED);
        FoundationHost.Current.OnDayChanged();
    }

    public void PredicateDayEnd() => nextDay += Day;

    public void PredicateHourEnd() => nextHour += Hour;
}
