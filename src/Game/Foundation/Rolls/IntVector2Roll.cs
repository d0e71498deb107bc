namespace Game.Foundation.Rolls;

public static class IntVector2Roll
{
    public static T Roll<T>(IReadOnlyList<T> choices) => choices[App.Current.Random.Next(choices.Count)];

    public static string RollText(string[] texts) => Roll(texts);

    /// <summary>Picks an id by weight. Returns false when there are no choices.</summary>
    public static bool RollData<T>(List<RollData<T>>? choices, out T? id)
    {
        var i = choices is { Count: > 0 } ? Pick(choices, static c => c.Weight) : -1;
        id = i < 0 ? default : choices![i].Id;
        return i >= 0;
    }

    /// <summary>Picks one (value, weight) pair by weight; returns (0, 0) for an empty list.</summary>
    public static IntVector2 Roll(IReadOnlyList<IntVector2> pairs)
    {
        if (pairs.Count == 0)
            return default;
        var i = Pick(pairs, static pair => pair.y);
        return i < 0 ? Roll<IntVector2>(pairs) : pairs[i];
    }

    // The first choice has one chance more than its weight and the last one fewer. The weights in the tables are
    // tuned to that.
    static int Pick<T>(IReadOnlyList<T> choices, Func<T, int> weight)
    {
        var total = 0;
        for (var i = 0; i < choices.Count; i++)
            total += weight(choices[i]);
        var left = App.Current.Random.Next(total);
        for (var i = 0; i < choices.Count; i++)
            if ((left -= weight(choices[i])) <= 0)
                return i;
        return -1;
    }
}
