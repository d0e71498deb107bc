using System.Text;

namespace Game.Debugging.Logs;

/// <summary>Every message since the last clear, and which of them the filter, the search and collapsing list.</summary>
public sealed class LogHistory
{
    readonly List<DebugConsoleLogEntry> distinct = [];
    readonly Dictionary<LogLine, DebugConsoleLogEntry> entries = [];
    readonly List<DebugConsoleLogEntry> received = [];
    readonly List<DebugConsoleLogEntry> listed = [];
    readonly int[] counts = new int[Enum.GetValues<LogLevel>().Length];

    public DebugLogFilter Filter { get; set; } = DebugLogFilter.All;
    public string Search { get; set; } = "";
    public bool Collapsed { get; set; }

    /// <summary>The rows of the list. After changing what is listed, call <see cref="Relist"/>.</summary>
    public IReadOnlyList<DebugConsoleLogEntry> Listed => listed;

    /// <summary>How many messages of that level were received, repeats included.</summary>
    public int CountOf(LogLevel level) => counts[(int)level];

    public void Add(LogLine line)
    {
        if (entries.TryGetValue(line, out var entry))
            entry.count++;
        else
            distinct.Add(entries[line] = entry = new(line));
        received.Add(entry);
        counts[(int)line.Level]++;
        if ((entry.count == 1 || !Collapsed) && Matches(entry))
            listed.Add(entry);
    }

    public void Relist()
    {
        listed.Clear();
        listed.AddRange((Collapsed ? distinct : received).Where(Matches));
    }

    public void Clear()
    {
        distinct.Clear();
        entries.Clear();
        received.Clear();
        listed.Clear();
        Array.Clear(counts);
    }

    /// <summary>The start and the stack trace of every message, listed or not.</summary>
    public string Export()
    {
        var text = new StringBuilder();
        foreach (var entry in received)
            text.AppendLine(entry.GetLogString()).AppendLine(entry.stackTrace).AppendLine();
        return text.ToString();
    }

    bool Matches(DebugConsoleLogEntry entry) => (Filter & entry.Kind) != 0 && entry.Contains(Search);
}
