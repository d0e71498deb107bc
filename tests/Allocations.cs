namespace Tests;

static class Allocations
{
    /// <summary>
    /// The bytes that one run allocates. A garbage collection can distort a count, so this takes the least of a few.
    /// </summary>
    public static long Measure(Action work)
    {
        var least = long.MaxValue;
        for (var round = 0; round < 5 && least > 0; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
