namespace Game.Foundation.Tools;

public static class Utils
{
    /// <summary>
    /// Lists the marks passed when points are added to a progress bar that wraps around, each with the total at which
    /// it was reached. A mark at the end position counts; one at the start position does not.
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
