/*
 * Overwrites every element of an array or grid, treating the grid as one contiguous span.
 */
using System.Runtime.InteropServices;

namespace Game.Foundation.Tools;

public static class ArrayExtentions
{
    public static void Fill<T>(this T[] array, T value) => array.AsSpan().Fill(value);

    public static void Fill<T>(this T[,] grid, T value)
    {
        // An empty grid has no element [0, 0] to reference.
        if (grid.Length > 0)
            MemoryMarshal.CreateSpan(ref grid[0, 0], grid.Length).Fill(value);
    }
}
