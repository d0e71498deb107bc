/*
 * Keeps the players of one battle in a list, with two separate cursors into it: one for whose turn
 * it is, one for who rolls the dice. Init seats living players with ids 1 to count, and lookups by
 * id go through GetPlayer, which turns the id into index id - 1. Both cursors start at Nobody, so
 * each has to be moved to a seat before RunningPlayer or RollDicePlayerId is read. Dead players
 * stay in the list, which keeps ids and indexes matched, and NextLiving steps over them.
 */
using Game.BrickBoard.Rules.Entities;

namespace Game.Legacy.Battle;

/// <summary>The players of a battle, and whose turn it is.</summary>
public sealed class BattlePlayerHandler
{
    public const int SlotCount = 3;
    /// <summary>
    /// At -1 the search in NextLiving begins with seat 0, since (-1 + 1) % count is 0. Used as a
    /// list index it throws.
    /// </summary>
    const int Nobody = -1;

    readonly List<BattlePlayerData> players = [];
    int runningIndex = Nobody;
    int rollerIndex = Nobody;

    public int PlayerCount => players.Count;

    /// <summary>In the order of the seats.</summary>
    public IReadOnlyList<BattlePlayerData> PlayerList => players;
    public BattlePlayerData RunningPlayer => players[runningIndex];
    public int RunningPlayerId => RunningPlayer.Id;
    public int RollDicePlayerId => players[rollerIndex].Id;

    public void Init(int count)
    {
        Clear();
        for (var id = 1; id <= count; id++)
        {
            var player = new BattlePlayerData();
            player.Init(id, SlotCount, dead: false);
            players.Add(player);
        }
    }

    public void Clear()
    {
        players.Clear();
        runningIndex = rollerIndex = Nobody;
    }

    public IReadOnlyList<BattlePlayerData> GetAllPlayer() => players;

    public BattlePlayerData GetPlayer(int id)
    {
        // This only logs a bad id. The list's own range check then throws on the next line.
        CheckPlayer(id);
        return players[id - 1];
    }

    public void CheckPlayer(int id)
    {
        if (id < 1 || id > players.Count)
            App.Current.Log.Error("Dict doesn't contains player:" + id);
    }

    public void GetPlayerSlot(HashSet<int> set, int id, bool withChain) => GetPlayer(id).GetAllBlockId(set, withChain);

    public void GetAllActivePlayerSlots(HashSet<int> set, bool withChain)
    {
        foreach (var player in players)
            if (!player.IsDead)
                player.GetAllBlockId(set, withChain);
    }

    public BattleSlotData GetSlotData(int id, int slotIndex) => GetPlayer(id).GetSlot(slotIndex);

    /// <summary>Builds the slot's piece of plain bricks.</summary>
    public void GetBlockSlot(BlockSlot piece, int id, int slotIndex) => piece.SetShape(GetSlotData(id, slotIndex).Id);

    public void FillPlayer(int id, int[] ids) => GetPlayer(id).Fill(ids);

    public void FillPlayer(int id, int slotIndex, int pieceId) => GetPlayer(id).Fill(slotIndex, pieceId);

    /// <summary>
    /// The sets follow the order of the seats, with one for each player, dead ones included. Each
    /// needs at least SlotCount ids, because Fill reads one per slot.
    /// </summary>
    public void FillPlayers(int[][] sets)
    {
        for (var i = 0; i < players.Count; i++)
            players[i].Fill(sets[i]);
    }

    public void RemoveSlot(int id, int slotIndex) => GetPlayer(id).RemoveSlot(slotIndex);

    /// <summary>
    /// Death does not empty a player's slots, so without the check for it their leftover pieces
    /// would keep this false.
    /// </summary>
    public bool IsAllActivePlayerEmpty() => players.All(player => player.IsDead || player.IsSlotEmpty());

    /// <summary>Gives the turn to the first living player.</summary>
    public void ResetRunningPlayer() => runningIndex = NextLiving(after: Nobody);

    /// <summary>True when no living player is left to take a turn in this round.</summary>
    public bool IsLastPlayerRunning() => players.Skip(runningIndex + 1).All(player => player.IsDead);

    public void SetRunningPlayerDead() => RunningPlayer.SetPlayerDead();

    public void ChangeToNextDiceRoller() => rollerIndex = NextLiving(rollerIndex);

    public void ChangeToNextPlayer()
    {
        var next = NextLiving(runningIndex);
        if (next == runningIndex)
            App.Current.Log.Error("only one player left...");
        runningIndex = next;
    }

    int NextLiving(int after)
    {
        // Tries the seats after the given one, wraps round, and comes to the given one last. With
        // 3 players, after = 2 and seat 0 dead, step 1 gives index 0 and step 2 gives index 1,
        // which is returned.
        for (var step = 1; step <= players.Count; step++)
        {
            var index = (after + step) % players.Count;
            if (!players[index].IsDead)
                return index;
        }
        // Nobody is alive, or the list is empty, so the cursor stays where it was.
        return after;
    }

    public int GetTotalScore() => players.Sum(player => player.Score);

    public int GetPlayerScore(int id) => GetPlayer(id).Score;

    /// <summary>Returns the new total.</summary>
    public int AddPlayerScore(int id, int add) => GetPlayer(id).AddScore(add);

    /// <summary>Returns the new total.</summary>
    public int AddPlayerCollectCount(int id, int add) => GetPlayer(id).AddCollect(add);
}
