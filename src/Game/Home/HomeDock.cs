using Game.Events.Guides;
using Game.Modes.Puzzle;
using Game.Progression.Keys;

namespace Game.Home;

/// <summary>
/// The row of cards at the bottom of the home page: the running event, the puzzles and the key exchange.
/// </summary>
public sealed class HomeDock : Row
{
    const float CardGap = 20;
    const float TiltDegrees = 2;

    readonly ActivityEntryNode activityEntry = new();
    readonly PuzzleEntry puzzleEntry = new();
    readonly KeyExchangeParent exchangeEntry = new();
    readonly Row portraitCards;
    bool exchangeAvailable;

    public HomeDock()
        : base(CardGap)
    {
        portraitCards = Add(new Row(CardGap) { activityEntry, puzzleEntry });
        Add(exchangeEntry);
    }

    public bool Empty => !portraitCards.Active && !exchangeEntry.Active;

    public ActivityEntryNode GetActivityNode() => activityEntry;

    public PuzzleEntry GetPuzzleEntry() => puzzleEntry;

    public KeyExchangeParent GetExchange() => exchangeEntry;

    public void Apply() => Active = true;

    public void DisApply() => Active = false;

    protected override void OnEnable()
    {
        EventBus.Register(this, EventDef.ExchangeKeyState, _ => RefreshExchange());
        RefreshExchange();
    }

    protected override void OnDisable() => EventBus.Unregister(this);

    /// <summary>Only the portrait layout has room for the event and the puzzles.</summary>
    public HomeDock SetPortrait(bool portrait)
    {
        portraitCards.Active = portrait;
        RefreshExchange();
        return this;
    }

    public HomeDock SetExchangeAvailable(bool available)
    {
        exchangeAvailable = available;
        RefreshExchange();
        return this;
    }

    void RefreshExchange() => RefreshExchangeState(KeyExchangeManager.Instance.State);

    public void RefreshExchangeState(KeyExchangeManager.EState state) =>
        exchangeEntry.Active = exchangeAvailable && state != KeyExchangeManager.EState.Disabled;

    /// <summary>Fans out the event and puzzle cards when both show.</summary>
    public void UpdatePortraitRotate()
    {
        var tilt = activityEntry.Active && puzzleEntry.Active ? TiltDegrees : 0;
        activityEntry.Rotation = App.Terms.RightToLeft ? -tilt : tilt;
        puzzleEntry.Rotation = -activityEntry.Rotation;
    }

    public void StopAllEffects() => exchangeEntry.StopAnimation();
}
