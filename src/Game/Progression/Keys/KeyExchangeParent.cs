/*
 * Holds both looks of the key exchange as children and shows at most one of them. Both start
 * hidden; enabling the node, an ExchangeKeyState event or a change of look leads to Refresh, which
 * activates the chosen look if IsOffered allows it. The offer depends on the exchange manager's
 * state and on two experiments, so Refresh reads it anew.
 */
using Game.Analytics.Experiments;
using Game.Modes.Puzzle;

namespace Game.Progression.Keys;

/// <summary>The key exchange's place on the home page. It shows one of two looks, or none.</summary>
public sealed class KeyExchangeParent : Node
{
    readonly keyExchangeWidget circle = new(KeyExchangeUIType.Circle) { Active = false };
    readonly keyExchangeWidget board = new(KeyExchangeUIType.Board) { Active = false };
    KeyExchangeUIType type = KeyExchangeUIType.Board;

    public KeyExchangeParent()
    {
        Size = board.Size;
        this.With(circle, board);
    }

    public enum KeyExchangeUIType
    {
        None,
        Circle,
        Board,
    }

    keyExchangeWidget? ActiveLook =>
        type switch
        {
            KeyExchangeUIType.Circle => circle,
            KeyExchangeUIType.Board => board,
            _ => null,
        };

    // Two experiments spend keys elsewhere.
    static bool IsOffered =>
        KeyExchangeManager.Instance.State != KeyExchangeManager.EState.Disabled
        && !GameABTest.IsStarPot()
        && !(GameABTest.IsPuzzleKey() && PuzzleManager.Instance.PuzzleIsActived());

    protected override void OnEnable()
    {
        EventBus.Register(this, EventDef.ExchangeKeyState, _ => Refresh());
        Refresh();
    }

    protected override void OnDisable() => EventBus.Unregister(this);

    public void SetKeyExchangeUIType(KeyExchangeUIType type)
    {
        if (type == this.type)
            return;
        // The old look must be hidden while this.type still points to it, because ActiveLook
        // follows that field and Refresh touches the new look alone.
        ActiveLook?.Active = false;
        this.type = type;
        Refresh();
    }

    public void StopAnimation() => ActiveLook?.StopAnimation();

    void Refresh()
    {
        if (ActiveLook is { } look)
            look.Active = IsOffered;
        else
            D.Error("activeExchangeObj is null");
    }
}
