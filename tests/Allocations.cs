namespace Tests;

static class Allocations
{
    /// <summary>What the work allocates whenever it runs. A collection in the middle spoils a count, so the least of a few holds.</summary>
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
