namespace Game.Foundation.Tools;

public static class Utils
{
    /// <summary>
    /// The marks that are passed on a bar that begins anew each time it is full, with the points at which each was reached.
    /// A mark at the very end counts, one at the very beginning was counted before.
    /// </summary>
    public static List<(int Slot, int Points)> CycleProgress(
        int current,
        int added,
        IReadOnlyList<int> slots,
        int progress
    )
    {
        var passed = new List<(int, int)>();
        var position = current % progress;
        var start = current - position;
        for (var rest = added + position; rest > 0; rest -= progress, start += progress, position = 0)
        for (var i = 0; i < slots.Count && slots[i] <= rest; i++)
            if (slots[i] > position)
                passed.Add((i, start + slots[i]));
        return passed;
    }
}
