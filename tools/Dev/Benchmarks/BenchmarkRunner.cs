/*
 * Finds the benchmarks by their interface and runs one or all, each in its own temporary folder.
 * Run first takes those that need quiet, one after another, and then the rest in parallel. Probe
 * makes a single measurement and writes it to the console as JSON for the process that asked.
 */
using System.Text.Json;
using Engine.Hosting;

namespace Dev.Benchmarks;

static class BenchmarkRunner
{
    // Start-up is measured first, while no code is warm.
    static IEnumerable<IBenchmark> All =>
        Implementations.Of<IBenchmark>().OrderBy(static bench => bench is not StartupBench);

    public static IEnumerable<string> Names => All.Select(NameOf);

    /// <param name="name">Null runs all benchmarks.</param>
    public static void Run(string? name)
    {
        // A benchmark that is not an IProbe also lands in the false group and runs alone. An
        // unknown name matches nothing, so nothing runs.
        var sideBySide = All.Where(bench => name == null || NameOf(bench) == name)
            .ToLookup(static bench => bench is IProbe { NeedsQuiet: false });
        foreach (var bench in sideBySide[false])
            Run(bench);
        Parallel.ForEach(sideBySide[true], Run);
    }

    static void Run(IBenchmark bench)
    {
        using var data = new TempFolder();
        bench.Run(data.Path);
    }

    /// <summary>The other end of <see cref="FreshProcess.Ask"/>.</summary>
    public static void Probe(string name, string subject)
    {
        NativeHeap.ReturnLargeBlocks();
        using var data = new TempFolder();
        var bench = (IProbe)All.Single(bench => NameOf(bench) == name);
        Console.WriteLine(JsonSerializer.Serialize(bench.Measure(subject, data.Path)));
    }

    /// <summary>
    /// StartupBench becomes "startup".
    /// </summary>
    public static string NameOf(IBenchmark bench) => bench.GetType().Name.Replace("Bench", "").ToLowerInvariant();
}
