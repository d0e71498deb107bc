using System.Diagnostics;
using System.Text.Json;

namespace Dev.Benchmarks;

/// <summary>A benchmark that measures in processes of its own, where no code has run and nothing is loaded yet.</summary>
interface IProbe : IBenchmark
{
    /// <summary>Probes run side by side, unless one measures real time.</summary>
    bool NeedsQuiet => false;

    /// <summary>Runs in the fresh process. The result travels back as JSON.</summary>
    object Measure(string subject, string folder);
}

static class FreshProcess
{
    public const string Command = "probe";

    /// <param name="wrapper">A command that the process is started by.</param>
    public static T Ask<T>(IProbe probe, string subject, params string[] wrapper)
    {
        var program = typeof(FreshProcess).Assembly.Location;
        string[] line = [.. wrapper, "dotnet", program, Command, BenchmarkRunner.NameOf(probe), subject];
        using var process = Process.Start(new ProcessStartInfo(line[0], line[1..]) { RedirectStandardOutput = true })!;
        var answer = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0
            ? JsonSerializer.Deserialize<T>(answer)!
            : throw new InvalidOperationException($"Measuring {subject} failed.");
    }
}
