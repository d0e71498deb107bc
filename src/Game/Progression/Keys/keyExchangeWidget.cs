/*
 * Draws the state of the key exchange on a card and starts an exchange when tapped. Refresh
 * rebuilds the picture from the key count and the exchange manager when the card is enabled or one
 * of two key events arrives. OnTap asks for the exchange, and the reward animation follows from
 * the ExchangeEvent event rather than from the tap. The Note line is shared: Refresh writes the
 * key count there, and the countdown writes the time once the day's exchanges are used up.
 */
using Game.Analytics.Senders;
using Game.Props.Holder;
using static Game.Progression.Keys.KeyExchangeManager;
using static Game.Progression.Keys.KeyExchangeParent;

namespace Game.Progression.Keys;

/// <summary>The home page's card for the key exchange: the keys collected so far, or the time until tomorrow.</summary>
public sealed class keyExchangeWidget : EntryCard
{
    readonly Image tile = new(null)
    {
        Position = new(0, 58),
        Size = new(104),
        BlocksPointer = false,
    };
    readonly Image key = new(Sprites.Key) { Size = new(76), BlocksPointer = false };
    readonly ProgressBar progress = new(onPanel: true) { Position = new(0, -12), Size = new(200, 26) };

    /// <summary>Draws the eye while an exchange is possible.</summary>
    readonly Node invitation;
    readonly ExchangeCountdown countdown;
    ExchangeAnimation? reward;

    public keyExchangeWidget(KeyExchangeUIType look)
        : base(TextString.ui_rotate_chest, new Node())
    {
        invitation =
            look == KeyExchangeUIType.Circle
                ? new Particles(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles) { Size = new(140), Rate = 12 }
                : new PulsingGlow(size: 260);
        invitation.Position = tile.Position;
        countdown = new(time => Note = time) { Enabled = false };
        actionClick = OnTap;
        this.With(invitation, tile.With(key), progress, countdown);
    }

    static KeyExchangeManager Exchange => KeyExchangeManager.Instance;

    protected override void OnEnable()
    {
        EventBus.Register(this, EventDef.ExchangeKeyState, _ => Refresh());
        EventBus.Register(this, EventDef.OnKeyExchange, _ => Refresh());
        EventBus.Register(this, EventDef.ExchangeEvent, exchange => PlayReward((ExchangeEvent)exchange!));
        Refresh();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        EventBus.Unregister(this);
    }

    public void StopAnimation()
    {
        // The invitation stays hidden until the next Refresh, which shows it again if an exchange
        // is available.
        reward?.Active = false;
        invitation.Active = false;
    }

    void Refresh()
    {
        var keys = HolderManager.Instance.GetKeyCount();
        var usedUp = Exchange.ExchangesLeft == 0;
        tile.Sprite = usedUp ? Sprites.TileGrey : Sprites.TileClassic8;
        key.Alpha = usedUp ? .5f : 1;
        invitation.Active = Exchange.State == EState.Available;
        progress.Active = !usedUp;
        // The cast makes this a fractional division, and the cap holds the bar at full when the
        // player has more keys than one exchange needs.
        progress.Value = Math.Min(1, (float)keys / RequiredKeyNumber);
        if (!usedUp)
            Note = $"{keys} / {RequiredKeyNumber}";
        else if (!countdown.Enabled)
            Note = "";
        // Set last, because the branch above reads the old value: the note is blanked as the
        // countdown starts, and a later Refresh leaves the running time in place.
        countdown.Enabled = usedUp;
    }

    void OnTap()
    {
        if (reward is { IsPlaying: true })
            return;
        if (Exchange.State == EState.Available)
        {
            Exchange.DoExchange();
            AnalyticsItem.SendRotateChestBtnClick("open_chest");
            return;
        }
        AnalyticsItem.SendRotateChestBtnClick(Exchange.ExchangesLeft == 0 ? "run_out" : "not_enough");
        UIManager.Instance.Show(UIType.KeyExchange, audioType: GameAudioType.AudioDlgShow);
    }

    void PlayReward(ExchangeEvent exchange)
    {
        UIManager.Instance.Close(UIType.TotalScoreBubble); // it would float above the chest
        reward ??= ExchangeAnimation.AddToScreenOf(this);
        reward.Init(exchange.Numbers, exchange.rotateAll);
    }
}
