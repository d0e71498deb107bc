namespace Game.Debugging.Settings;

public static class ArrayEx
{
    public static int LowerBound<T>(this T[] array, T value, IComparer<T> comparer) =>
        array.LowerBound(0, array.Length, value, comparer);

    /// <summary>The first index in an ordered range whose element is not before the value, or <paramref name="high"/>.</summary>
    public static int LowerBound<T>(this T[] array, int low, int high, T value, IComparer<T> comparer)
    {
        while (low < high)
        {
            var middle = low + (high - low) / 2;
            if (comparer.Compare(array[middle], value) < 0)
                low = middle + 1;
            else
                high = middle;
        }
        return low;
    }
}
