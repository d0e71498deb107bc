using Game.Events;
using Game.Modes.Puzzle;
using Game.Progression.Keys;

namespace Game.Home;

/// <summary>
/// The row of cards at the bottom of the home page: the running event, the puzzles and the key exchange.
/// </summary>
public sealed class HomeDock : Row
{
    public readonly ActivityEntryNode ActivityEntry = new();
    public readonly PuzzleEntry PuzzleEntry = new();
    public readonly KeyExchangeEntry ExchangeEntry = new();
    bool exchangeAvailable;

    public HomeDock()
        : base(gap: 20)
    {
        Add(ActivityEntry);
        Add(PuzzleEntry);
        Add(ExchangeEntry);
    }

    public bool Empty => !ActivityEntry.Active && !PuzzleEntry.Active && !ExchangeEntry.Active;

    protected override void OnEnable()
    {
        EventBus.Register(
            this,
            EventDef.ExchangeKeyState,
            _ => RefreshExchangeState(KeyExchangeManager.Instance.state)
        );
        RefreshExchangeState(KeyExchangeManager.Instance.state);
    }

    protected override void OnDisable() => EventBus.Unregister(this);

    public void SetExchangeAvailable(bool available)
    {
        exchangeAvailable = available;
        RefreshExchangeState(KeyExchangeManager.Instance.state);
    }

    public void RefreshExchangeState(KeyExchangeManager.EState state) =>
        ExchangeEntry.Active = exchangeAvailable && state != KeyExchangeManager.EState.Disabled;
}
