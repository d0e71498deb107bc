/*
 * Times publishing to ten listeners and reading a manager's Instance, each in a loop whose total
 * time is divided by its number of calls, within one App that lives for the whole run.
 */
using System.Diagnostics;

namespace Dev.Benchmarks;

/// <summary>Measures two calls that every area makes: publishing an event and getting a manager.</summary>
sealed class FoundationBench : IBenchmark
{
    public void Run(string folder)
    {
        using var app = new App(new() { DataFolder = folder });
        var received = 0;
        for (var i = 0; i < 10; i++)
            EventBus.Register(new object(), EventDef.OnFill, _ => received++);
        // The result is dropped: this round only runs the code once, so that compiling it adds
        // less to the time and bytes taken below.
        TimePublishing(100_000);
        var before = GC.GetAllocatedBytesForCurrentThread();
        var publishing = TimePublishing(1_000_000);
        var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        Console.WriteLine($"an event to ten listeners: {publishing:0} ns, {bytes} bytes allocated in a million");

        // The fastest of ten rounds counts, since other work on the machine can only lengthen a
        // round.
        var lookup = Enumerable.Range(0, 10).Min(static _ => TimeManagerLookup(10_000_000));
        Console.WriteLine($"a manager's Instance: {lookup:0.0} ns");
    }

    static double TimeManagerLookup(int times)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < times; i++)
            _ = GameObjectPool.Instance;
        return Stopwatch.GetElapsedTime(start).TotalNanoseconds / times;
    }

    static double TimePublishing(int times)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < times; i++)
            EventBus.Call(EventDef.OnFill);
        return Stopwatch.GetElapsedTime(start).TotalNanoseconds / times;
    }
}
