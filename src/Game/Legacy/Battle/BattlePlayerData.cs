using Game.BrickBoard.Rules;

namespace Game.Legacy.Battle;

/// <param name="OriginId">The piece as it was dealt, before any turn.</param>
public readonly record struct BattleSlotData(int Id, int OriginId)
{
    public const int EmptyId = -1;
    public static readonly BattleSlotData Empty = new(EmptyId, EmptyId);

    public bool IsEmpty => Id == EmptyId;
    public bool IsRotated => Id != OriginId;
}

/// <summary>One player of a battle.</summary>
public sealed class BattlePlayerData
{
    BattleSlotData[] slots = [];

    /// <summary>Counted from 1, in the order of the seats.</summary>
    public int Id { get; private set; }
    public bool IsDead { get; private set; }

    /// <summary>The player's latest turn ended with pieces that fit nowhere.</summary>
    public bool HasPassed { get; set; }
    public int Score { get; private set; }

    /// <summary>Rabbits or pearls. Each rabbit can be spent on one cut of the razor.</summary>
    public int CollectCount { get; private set; }
    public IReadOnlyList<BattleSlotData> Slots => slots;
    public int SlotCount => slots.Length;

    public void Init(int id, int slotCount, bool dead)
    {
        Id = id;
        IsDead = dead;
        HasPassed = false;
        Score = CollectCount = 0;
        slots = [.. Enumerable.Repeat(BattleSlotData.Empty, slotCount)];
    }

    public void Clear() => Init(-1, slotCount: 0, IsDead);

    public BattleSlotData GetSlot(int index) => slots[index];

    public bool IsSlotEmpty() => slots.All(slot => slot.IsEmpty);

    public void Fill(int[] ids)
    {
        for (var i = 0; i < slots.Length; i++)
            Fill(i, ids[i]);
    }

    public void Fill(int slotIndex, int id) => slots[slotIndex] = new(id, id);

    public void RemoveSlot(int index) => slots[index] = BattleSlotData.Empty;

    public void SetPlayerDead() => IsDead = true;

    public int AddScore(int add) => Score += add;

    public int AddCollect(int add) => CollectCount += add;

    /// <param name="withChain">Also adds all turns of the pieces.</param>
    public void GetAllBlockId(HashSet<int> set, bool withChain)
    {
        foreach (var slot in slots)
        {
            if (slot.IsEmpty)
                continue;
            set.Add(slot.Id);
            if (withChain && Pieces.Chain(slot.OriginId) is { } turns)
                set.UnionWith(turns);
        }
    }
}
