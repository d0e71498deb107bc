namespace Game.Foundation.Tools;

public static class ListExtentions
{
    /// <summary>Swaps each element with one at any random index, so some orders are likelier than others.</summary>
    public static IList<T> Shuffle<T>(this IList<T> list)
    {
        for (var i = 0; i < list.Count; i++)
        {
            var other = App.Current.Random.Next(list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
        return list;
    }

    public static void Reserve<T>(this List<T> list, int count)
    {
        if (list.Capacity < count)
            list.Capacity = count;
    }

    /// <summary>Removes duplicates in place, keeping the first occurrence.</summary>
    public static List<T> RemoveDuplicate<T>(this List<T> list)
    {
        var seen = new HashSet<T>();
        list.RemoveAll(item => !seen.Add(item));
        return list;
    }
}
