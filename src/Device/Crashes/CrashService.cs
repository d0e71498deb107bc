using System.Text;

namespace Device.Crashes;

/// <summary>
/// Appends crash reports to a local file. It is called from inside the game's log and from any thread, so it writes the
/// file itself and never logs.
/// </summary>
public sealed class CrashService : Manager<CrashService>
{
    public const string FileName = "device/crashes.txt";
    const int MaxBytes = 1 << 20;
    const int MaxReportsPerRun = 200;

    readonly Lock gate = new();
    readonly SortedDictionary<string, string> keys = [];
    readonly HashSet<(string message, string? stack)> written = [];
    bool collecting;

    /// <summary>Where a failure to write the file is told, since the log cannot be.</summary>
    public TextWriter Terminal { get; set; } = Console.Error;

    protected override void OnWake() =>
        App.Phone.Add(
            new("CrashReporting")
            {
                ["setCollectionEnabled"] = void (bool enabled) => collecting = enabled,
                ["logException"] = Record,
                ["setCustomKey"] = SetKey,
                ["setUserId"] = (string id) => SetKey("user", id),
            }
        );

    void SetKey(string name, string value)
    {
        lock (gate)
            keys[name] = value;
    }

    // An error that repeats in every frame is written once a run.
    void Record(Exception error)
    {
        lock (gate)
            if (collecting && written.Count < MaxReportsPerRun && written.Add((error.Message, error.StackTrace)))
                Append(Describe(error));
    }

    string Describe(Exception error)
    {
        var report = new StringBuilder($"== {App.Clock.UtcNow:u} {App.Setup.Version}: {error.Message}\n");
        foreach (var (name, value) in keys)
            report.Append($"{name}: {value}\n");
        return report.Append(error.StackTrace).Append("\n\n").ToString();
    }

    void Append(string report)
    {
        var file = new FileInfo(App.Files.PathOf(FileName));
        try
        {
            file.Directory!.Create();
            if (file is { Exists: true, Length: >= MaxBytes })
                File.Move(file.FullName, file.FullName + ".old", overwrite: true);
            File.AppendAllText(file.FullName, report);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Terminal.WriteLine($"A crash report could not be written: {e.Message}");
        }
    }
}
