using Game.BrickBoard.Rules;

namespace Game.Debugging.Cheats;

/// <summary>Checks what the tester typed before a command changes anything. The console logs what is thrown.</summary>
static class CheatArguments
{
    /// <summary>Takes only the exact name: parsing alone would accept numbers and lists too.</summary>
    public static T Named<T>(string name)
        where T : struct, Enum =>
        Enum.IsDefined(typeof(T), name)
            ? Enum.Parse<T>(name)
            : throw new ArgumentException($"There is no {typeof(T).Name} called {name}.");

    /// <summary>A negative count in a save reads as damage, and the next start would set the whole file aside.</summary>
    public static void CheckCount(long count)
    {
        if (count is < 0 or > int.MaxValue)
            throw new ArgumentException($"A count cannot be {count}.");
    }

    public static void CheckSlot(int index, int slotCount)
    {
        if (index < 0 || index >= slotCount)
            throw new ArgumentException($"There is no slot {index}: they go from 0 to {slotCount - 1}.");
    }

    public static void CheckPiece(int id)
    {
        if (!Pieces.Exists(id))
            throw new ArgumentException($"There is no piece {id}.");
    }
}
