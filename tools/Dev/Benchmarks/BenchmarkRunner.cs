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
        foreach (var bench in All.Where(bench => name == null || NameOf(bench) == name))
        {
            using var data = new TempFolder();
            bench.Run(data.Path);
        }
    }

    static string NameOf(IBenchmark bench) => bench.GetType().Name.Replace("Bench", "").ToLowerInvariant();
}
