/*
 * Gives each player of a battle a seat and passes updates on to it. The constructor builds the
 * four seats once, inactive; Init then maps player ids to seats, activates the taken ones and sets
 * them up. The other methods reach a seat by player id through SeatOf, so Init must have run with
 * that player first.
 */
namespace Game.Legacy.Battle.Views;

/// <summary>The four seats around the board, anticlockwise from the bottom left.</summary>
public sealed class PlayerView : Node
{
    public static readonly Vector2 SeatSize = new(492, 256);

    /// <summary>The last seat is free in a game of two.</summary>
    public static readonly Vector2 LastSeat = Page.At(282, 348);

    readonly BattlePlayer[] seats;
    readonly Dictionary<int, BattlePlayer> taken = [];

    public PlayerView()
    {
        Vector2[] places = [Page.At(282, 1704), Page.At(798, 1704), Page.At(798, 348), LastSeat];
        // ConvertAll keeps the order of the places, so seats 0 and 2 face each other across the
        // board, which Init relies on.
        seats = Array.ConvertAll(places, place => Add(new BattlePlayer(place) { Active = false }));
    }

    /// <summary>
    /// Throws KeyNotFoundException for an id that was not in the last Init.
    /// </summary>
    public BattlePlayer SeatOf(int playerId) => taken[playerId];

    public void Init(IReadOnlyList<BattlePlayerData> players, BattleController controller)
    {
        taken.Clear();
        // Two players sit opposite each other.
        var step = players.Count == 2 ? 2 : 1;
        // Two players get seats 0 and 2, three get 0, 1 and 2. More than four would run past the
        // array.
        for (var i = 0; i < players.Count; i++)
            taken[players[i].Id] = seats[i * step];
        // Set for all seats, so one left over from an earlier, larger battle is deactivated.
        foreach (var seat in seats)
            seat.Active = taken.ContainsValue(seat);
        foreach (var player in players)
            SeatOf(player.Id).Init(player, controller);
    }

    public void FillPlayer(IReadOnlyList<BattlePlayerData> players)
    {
        foreach (var player in players)
            FillPlayer(player);
    }

    public void FillPlayer(BattlePlayerData player) => SeatOf(player.Id).GenerateSlots(player);

    public void FillPlayer(int playerId, int slotIndex, int blockId) =>
        SeatOf(playerId).GenerateSlots(slotIndex, blockId);

    public void SetPlayerActive(int id, bool active, bool[] canPut) => SeatOf(id).SetRunning(active, canPut);

    public void SetPlayerDead(int id) => SeatOf(id).SetDead();

    public void PlayerFillFail(int id, int slotIndex) => SeatOf(id).SlotFillFail(slotIndex);

    public void PlayerFillSuccess(int id, int slotIndex) => SeatOf(id).SlotFillSuccess(slotIndex);

    public void SetPlayerScore(int id, int total, int add) => SeatOf(id).SetScore(total, add);

    public void SetPlayerCollect(int id, int total, int add) => SeatOf(id).SetCollect(total, add);

    public void SetPlayerSkipState(int id, bool shown) => SeatOf(id).SetSkipState(shown);

    /// <param name="back">True lets the razor fly back; false puts it back at once.</param>
    public void SetRabbit(int id, bool back)
    {
        if (back)
            SeatOf(id).SetRabbitBack();
        else
            SeatOf(id).SetRabbitHide();
    }
}
