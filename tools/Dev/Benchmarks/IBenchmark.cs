namespace Dev.Benchmarks;

/// <summary>
/// Prints figures for comparing before and after on one machine. Every class that implements this is found by itself:
/// <c>SolverBench</c> is <c>./dev bench solver</c>.
/// </summary>
interface IBenchmark
{
    /// <param name="folder">An empty data folder, deleted afterwards.</param>
    void Run(string folder);
}
