namespace Game.Debugging.Logs;

/// <summary>One distinct message, with the number of times that it was logged.</summary>
public sealed class DebugConsoleLogEntry(LogLine line)
{
    const int ShortLength = 100;
    const int MaxMessage = 800;
    const int MaxStackTrace = 1000;

    public LogLevel Level => line.Level;
    public string logString => line.Text;
    public string stackTrace => line.Stack;
    public int count { get; set; } = 1;

    public DebugLogFilter Kind =>
        Level switch
        {
            LogLevel.Error => DebugLogFilter.Error,
            LogLevel.Warning => DebugLogFilter.Warning,
            _ => DebugLogFilter.Info,
        };

    /// <summary>The start of the message.</summary>
    public string GetLogString() => Cut(logString, ShortLength, "");

    public bool Contains(string keyword) => logString.Contains(keyword, StringComparison.Ordinal);

    /// <summary>The message and its stack trace, as much as an expanded row shows.</summary>
    public override string ToString() =>
        Cut(logString, MaxMessage, "<message truncated>") + "\n" + Cut(stackTrace, MaxStackTrace, " ... ");

    static string Cut(string text, int length, string mark)
    {
        if (text.Length <= length)
            return text;
        return text[..(char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)] + mark;
    }
}
