using System.Collections.Concurrent;

namespace Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>Only errors carry a stack.</summary>
public readonly record struct LogLine(LogLevel Level, string Text, string Stack)
{
    public override string ToString() =>
        Level == LogLevel.Info
            ? Text
            : $"{Level.ToString().ToUpperInvariant()} {Text}{(Stack == "" ? "" : "\n" + Stack)}";
}

/// <summary>Takes lines from any thread and hands them on in that thread. Tests fail on an error.</summary>
public sealed class Log
{
    const int MaxErrors = 1000; // a fault that comes back every frame fills no memory

    public event Action<LogLine>? Written;
    public ConcurrentQueue<LogLine> Errors { get; } = [];

    public void Info(string text) => Written?.Invoke(new(LogLevel.Info, text, ""));

    public void Warn(string text) => Written?.Invoke(new(LogLevel.Warning, text, ""));

    public void Error(string text) => Error(text, Environment.StackTrace);

    public void Error(Exception e, string doing = "") =>
        Error(
            doing == "" ? $"{e.GetType().Name}: {e.Message}" : $"{doing}: {e.GetType().Name}: {e.Message}",
            e.ToString()
        );

    public void Error(string text, string stack)
    {
        var line = new LogLine(LogLevel.Error, text, stack);
        if (Errors.Count < MaxErrors)
            Errors.Enqueue(line);
        Written?.Invoke(line);
    }
}
