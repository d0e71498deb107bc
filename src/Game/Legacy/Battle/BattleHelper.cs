namespace Game.Legacy.Battle;

/// <summary>What a player can still do, as of the last analysis of the board.</summary>
public static class BattleHelper
{
    public static bool HasCanPutSlot(BattleController controller, int playerId) =>
        controller.PlayerHandler.GetPlayer(playerId).Slots.Any(slot => controller.StateHandler.CanPut(slot.Id));

    /// <summary>The player has pieces, and none of them fits.</summary>
    public static bool MustPass(BattleController controller, int playerId) =>
        !controller.PlayerHandler.GetPlayer(playerId).IsSlotEmpty() && !HasCanPutSlot(controller, playerId);

    /// <summary>An empty slot counts, because its next piece may fit.</summary>
    public static bool CanPlayerMoveOrHasEmptySlot(BattleController controller, int playerId) =>
        controller.PlayerHandler.GetPlayer(playerId).Slots.Any(slot => slot.IsEmpty)
        || HasCanPutSlot(controller, playerId);
}
