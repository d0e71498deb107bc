/*
 * Times the loading of tables, the publishing of an event and the access to a manager, and prints
 * the results. Run measures the cold start first, because any earlier use of the same code would
 * warm it. Each timing of tables gets an App of its own, whereas the events and the manager share
 * one that lives until Run ends.
 */
using System.Diagnostics;
using Game.Foundation.Config.Codec;

namespace Vorlet.Benchmarks;

/// <summary>What stands below everything else: reading the tables, telling ten listeners something, asking for a manager.</summary>
static class FoundationBench
{
    public static void Run(string folder)
    {
        var cold = Time(folder, StartUp);
        Console.WriteLine(
            $"tables at the start: {cold:0.0} ms, {Warm(folder, StartUp):0.0} ms when the code is warm; every table there is: {Warm(folder, LoadAll):0.0} ms"
        );

        using var app = new App(new() { DataFolder = folder });
        var heard = 0;
        for (var i = 0; i < 10; i++)
            EventBus.Register(new object(), EventDef.OnFill, _ => heard++);
        // Warms up the publishing; its time is dropped, and the allocation count starts only after
        // it.
        Publish(100_000);
        var before = GC.GetAllocatedBytesForCurrentThread();
        var nanoseconds = Publish(1_000_000);
        Console.WriteLine(
            $"an event to ten listeners: {nanoseconds:0} ns, {GC.GetAllocatedBytesForCurrentThread() - before} bytes allocated in a million"
        );
        Console.WriteLine($"a manager's Instance: {Enumerable.Range(0, 10).Min(static _ => Ask(10_000_000)):0.0} ns");
    }

    /// <summary>
    /// The part of loading that a start of the game needs, as against LoadAll, which decodes each
    /// table in the pack.
    /// </summary>
    static void StartUp()
    {
        ConfigLoadManager.Init();
        ConfigManager.Initialize();
    }

    static void LoadAll()
    {
        var file = File.ReadAllBytes(
            Path.Combine(App.Current.Setup.ContentFolder, "tables/GameConfig/gameConfig.bytes")
        );
        // Decoding goes in two stages: the pack yields a path and the raw bytes of each table,
        // then the bytes are decoded with the row decoder found for that path.
        foreach (var (path, table) in PackDecoder.Unmarshal(file, static tables => tables.GetStr2ByteArray(0)!))
        {
            var kind = ConfigManager.TableAt(path)!;
            var row = ConfigLoadManager.GetConfigDecoder(kind.Row)!;
            // A table marked Single is one row; the others are a list of rows.
            _ = PackDecoder.Unmarshal(table!, kind.Single ? row : from => from.GetPackableList(0, row)!);
        }
    }

    /// <summary>
    /// Takes the fastest of 30 runs, since disturbances by other work can only make a run slower.
    /// </summary>
    static double Warm(string folder, Action work) => Enumerable.Range(0, 30).Min(_ => Time(folder, work));

    /// <summary>
    /// The App is made before the clock starts and disposed after it is read, so neither is
    /// counted.
    /// </summary>
    static double Time(string folder, Action work)
    {
        using var app = new App(new() { DataFolder = folder });
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static double Ask(int times)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < times; i++)
            _ = GameObjectPool.Instance;
        return Stopwatch.GetElapsedTime(start).TotalNanoseconds / times;
    }

    static double Publish(int times)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < times; i++)
            EventBus.Call(EventDef.OnFill);
        return Stopwatch.GetElapsedTime(start).TotalNanoseconds / times;
    }
}
