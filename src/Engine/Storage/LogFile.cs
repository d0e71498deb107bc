using System.Text;

namespace Engine.Storage;

/// <summary>
/// Writes a run's log into the data folder, unbuffered so that a crash loses none of it. The run before is kept as
/// "NAME.old".
/// </summary>
public sealed class LogFile : IDisposable
{
    public const string Name = "log.txt";

    const long MaxBytes = 4_000_000; // so that an error repeated every frame cannot fill the disk

    readonly Lock gate = new();
    readonly App app;
    FileStream? file;

    public LogFile(App app)
    {
        this.app = app;
        Path = System.IO.Path.GetFullPath(app.Files.PathOf(Name));
        Try(() =>
        {
            if (File.Exists(Path))
                File.Move(Path, Path + ".old", overwrite: true);
            file = new(Path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
        });
        app.Log.Written += Write;
    }

    public string Path { get; }

    void Write(LogLine line)
    {
        lock (gate)
            if (file?.Position < MaxBytes)
                Try(() => file.Write(Encoding.UTF8.GetBytes($"{app.Clock.Now:HH:mm:ss.fff} {line}\n")));
    }

    void Try(Action write)
    {
        try
        {
            write();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Dispose();
            app.Log.Warn($"[Log] {Path} could not be written: {e.Message}");
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            file?.Dispose();
            file = null;
        }
    }
}
