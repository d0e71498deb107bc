namespace Game.Progression.Keys;

/// <summary>While it is enabled, reports once a second how long it is until the next day's exchanges.</summary>
sealed class ExchangeCountdown(Action<string> show) : Component
{
    float sinceShown;

    protected override void OnEnable() => sinceShown = 1;

    protected override void OnUpdate()
    {
        sinceShown += App.Clock.Delta;
        if (sinceShown < 1)
            return;
        sinceShown %= 1;
        show(KeyExchangeManager.GetCustomSpanStr(KeyExchangeManager.Instance.TimeToNextPeriod()));
    }
}
