using System.Collections.Concurrent;

namespace Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>One log entry. Only errors have a stack trace.</summary>
public readonly record struct LogLine(LogLevel Level, string Text, string Stack)
{
    public override string ToString() =>
        Level == LogLevel.Info
            ? Text
            : $"{Level.ToString().ToUpperInvariant()} {Text}{(Stack == "" ? "" : "\n" + Stack)}";
}

/// <summary>The game's log. Any thread may write to it. A logged error fails a test.</summary>
public sealed class Log
{
    const int MaxErrors = 1000; // so that an error repeated every frame cannot fill the memory

    /// <summary>Raised on the thread that wrote the line.</summary>
    public event Action<LogLine>? Written;

    /// <summary>The first errors of this run, oldest first.</summary>
    public ConcurrentQueue<LogLine> Errors { get; } = [];

    public void Info(string text) => Written?.Invoke(new(LogLevel.Info, text, ""));

    public void Warn(string text) => Written?.Invoke(new(LogLevel.Warning, text, ""));

    public void Error(string text) => Error(text, Environment.StackTrace);

    /// <summary>Logs an exception; <paramref name="doing"/> says what was being attempted.</summary>
    public void Error(Exception e, string doing = "")
    {
        var text = $"{e.GetType().Name}: {e.Message}";
        Error(doing == "" ? text : $"{doing}: {text}", e.ToString());
    }

    public void Error(string text, string stack)
    {
        var line = new LogLine(LogLevel.Error, text, stack);
        if (Errors.Count < MaxErrors)
            Errors.Enqueue(line);
        Written?.Invoke(line);
    }
}
