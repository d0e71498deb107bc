/*
 * Tells in a dialog how many key exchanges are left today, and counts down to the next day when
 * there are none. KeyExchangeLogic reads the number from KeyExchangeManager at each showing and
 * again at each ExchangeKeyState event, so an open dialog follows the manager's state.
 */
namespace Game.Progression.Keys;

/// <summary>Explains the key exchange, and tells how many exchanges are left today or when there are new ones.</summary>
public sealed class KeyExchangeUI : Dialog
{
    public readonly Label Remaining = new("", Theme.RowFont);
    public readonly Label Time = new("00:00:00", Theme.ButtonFont) { Wrap = false };
    public readonly ListRow Timer;

    public KeyExchangeUI()
        : base(TextString.ui_rotate_chest_new_title)
    {
        Timer = new(Sprites.IconClock, TextString.ui_rotate_chest_countdown, Time);
        CloseOnOutsideClick();
        AddRows(
            new Row
            {
                new Image(Sprites.ChestClosed) { Size = Sprites.ChestClosed.Size, BlocksPointer = false },
            },
            new Label(TextString.ui_rotate_chest_new_details),
            Remaining,
            Timer
        );
    }
}

public sealed class KeyExchangeLogic : DialogLogic<KeyExchangeUI>
{
    /// <summary>
    /// Attached to the row rather than the dialog, so that it counts only while the row is switched
    /// on.
    /// </summary>
    protected override void OnCreate() => UI.Timer.Add(new ExchangeCountdown(time => UI.Time.Value = time));

    protected override void AddEvents() => EventBus.Register(this, EventDef.ExchangeKeyState, _ => Refresh());

    protected override void RemoveEvents() => EventBus.Unregister(this);

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        Refresh();
    }

    void Refresh()
    {
        var left = KeyExchangeManager.Instance.ExchangesLeft;
        UI.Remaining.Value = $"{TextString.ui_rotate_chest_remain}{left}";
        // After midnight the countdown itself makes the manager check for a new day, whose event
        // leads back here and hides the row.
        UI.Timer.Active = left == 0;
    }
}
