/*
 * Spends keys on a tap and then shows the chest on the puzzle screen. OnTap calls DoExchange
 * without using a result; the prize comes separately as an ExchangeEvent, which starts PlayReward.
 * The owner follows along through callbacks: OnKeyFly before the exchange, OnKeyUpdate on the
 * OnKeyExchange event, and OnRotateUpdate at the end of the reward.
 */
using Game.Modes.Puzzle.Dialogs;

namespace Game.Progression.Keys;

/// <summary>The key exchange as a small button for a puzzle screen, with the number of exchanges left today.</summary>
public sealed class PuzzleKeyExchangeWidget : UIButton
{
    readonly Badge left = new("", Theme.Ink) { Anchor = Anchor.TopRight, Position = new(-10, -8) };
    ExchangeAnimation? reward;
    Routine? presenting;

    public PuzzleKeyExchangeWidget()
        : base(Sprites.GiftClosed)
    {
        actionClick = OnTap;
        Add(left);
    }

    /// <summary>Called just before keys are spent.</summary>
    public Action? OnKeyFly { get; set; }
    public Action? OnKeyUpdate { get; set; }

    /// <summary>Called with the number of rotate items won, once the chest has shown them.</summary>
    public Action<int>? OnRotateUpdate { get; set; }

    static KeyExchangeManager Exchange => KeyExchangeManager.Instance;

    protected override void OnEnable()
    {
        EventBus.Register(this, EventDef.ExchangeKeyState, _ => Refresh());
        EventBus.Register(this, EventDef.OnKeyExchange, _ => OnKeyUpdate?.Invoke());
        EventBus.Register(this, EventDef.ExchangeEvent, won => presenting = Run(PlayReward((ExchangeEvent)won!)));
        Refresh();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        EventBus.Unregister(this);
    }

    void Refresh() => left.Value = $"{Exchange.ExchangesLeft}";

    void OnTap()
    {
        // PlayReward runs for about 3.3 seconds (.3 + 3), and a tap in that time is dropped so
        // that a second exchange can't overlap the first one's reward.
        if (presenting is { Done: false })
            return;
        if (Exchange.State == KeyExchangeManager.EState.Available)
        {
            OnKeyFly?.Invoke();
            Exchange.DoExchange();
            return;
        }
        // No exchange is available here: with some left today the player gets the tips, with none
        // the key exchange dialog.
        if (Exchange.ExchangesLeft > 0)
            PuzzleKeyTipsLogic.ShowWithAdValid();
        else
            UIManager.Instance.Show(UIType.KeyExchange, audioType: GameAudioType.AudioDlgShow);
    }

    IEnumerator<Wait> PlayReward(ExchangeEvent exchange)
    {
        yield return Wait.Seconds(.3f);
        reward ??= ExchangeAnimation.AddToScreenOf(this);
        reward.Init(exchange.Numbers, exchange.rotateAll);
        yield return Wait.Seconds(3);
        OnRotateUpdate?.Invoke(exchange.Numbers);
    }
}
