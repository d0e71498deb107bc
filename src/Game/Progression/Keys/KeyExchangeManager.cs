using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Records;

namespace Game.Progression.Keys;

/// <summary>Published whenever the state of the exchange has been worked out anew.</summary>
public sealed record ExchangeState(KeyExchangeManager.EState state);

/// <summary>Published after an exchange, with the rotate items won and the player's new total.</summary>
public sealed record ExchangeEvent(int Numbers, int rotateAll);

/// <summary>Exchanges keys for a random number of rotate items, a limited number of times a day.</summary>
public sealed class KeyExchangeManager : Manager<KeyExchangeManager>
{
    public const int RequiredKeyNumber = 100;
    public const int ExchangeTimesLimit = 10;
    public const int RotateNumberLowerBoundInclusive = 8;
    public const int RotateNumberUpperBoundExclusive = 16;

    const float DayCheckSeconds = 60;

    KeyExchangeData today = null!;
    float timer;

    public enum EState
    {
        Disabled,
        NotAvailable,
        Available,
    }

    public EState State { get; private set; } = EState.NotAvailable;
    public int TodayExchangeTimes => today.GetExchangeTimes();
    public int ExchangesLeft => Math.Max(0, ExchangeTimesLimit - TodayExchangeTimes);

    bool CanExchange => ExchangesLeft > 0 && HolderManager.Instance.GetKeyCount() >= RequiredKeyNumber;
    bool IsNewDay => today.OADate != App.Clock.Now.GetOADate();

    protected override void OnWake()
    {
        today = new(App.Clock.Now);
        EventBus.Register(this, EventDef.OnKeyExchange, _ => UpdateState());
        UpdateState();
    }

    public void Tick()
    {
        timer += App.Clock.Delta;
        if (timer < DayCheckSeconds)
            return;
        timer -= DayCheckSeconds;
        OnNewDay();
    }

    /// <summary>Starts a new count if the day has changed.</summary>
    public void OnNewDay()
    {
        if (!IsNewDay)
            return;
        today = new(App.Clock.Now);
        UpdateState();
    }

    public void UpdateState()
    {
        State = CanExchange ? EState.Available : EState.NotAvailable;
        EventBus.Call(EventDef.ExchangeKeyState, new ExchangeState(State));
    }

    public void DoExchange()
    {
        if (State != EState.Available || !CanExchange)
            return;
        var count = App.Random.Next(RotateNumberLowerBoundInclusive, RotateNumberUpperBoundExclusive);
        HolderManager.Instance.UseKeyForExchangeRotate(RequiredKeyNumber);
        today.UseChance();
        RotateManager.Instance.AddFromExchange(count);
        SerializeDataManager.Instance.SaveNow();
        UpdateState();
        EventBus.Call(EventDef.ExchangeEvent, new ExchangeEvent(count, RotateManager.Instance.ItemCount));
    }

    /// <summary>
    /// Returns the time until midnight when today's exchanges are used up. Otherwise it returns zero and checks for a
    /// new day in the next frame.
    /// </summary>
    public TimeSpan TimeToNextPeriod()
    {
        if (ExchangesLeft == 0 && !IsNewDay)
            return TimeSpan.FromDays(1) - App.Clock.Now.TimeOfDay;
        Scheduler.Delay(OnNewDay);
        return TimeSpan.Zero;
    }

    public static string GetCustomSpanStr(TimeSpan span) => $"{span.Hours:00}:{span.Minutes:00}:{span.Seconds:00}";
}
