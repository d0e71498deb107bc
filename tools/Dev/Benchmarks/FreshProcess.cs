using System.Diagnostics;
using System.Text.Json;

namespace Dev.Benchmarks;

/// <summary>
/// A benchmark that measures in processes of its own, where no code has run and nothing is loaded yet. Probes run side
/// by side, so they measure nothing in real time.
/// </summary>
interface IProbe : IBenchmark
{
    /// <summary>Runs in the fresh process. The result travels back as JSON.</summary>
    object Measure(string subject, string folder);
}

static class FreshProcess
{
    public const string Command = "probe";

    public static T Ask<T>(IProbe probe, string subject)
    {
        string[] arguments = [typeof(FreshProcess).Assembly.Location, Command, BenchmarkRunner.NameOf(probe), subject];
        using var process = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        var answer = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0
            ? JsonSerializer.Deserialize<T>(answer)!
            : throw new InvalidOperationException($"Measuring {subject} failed.");
    }
}
