using System.Diagnostics;

namespace Vorlet;

public static class ThisProcess
{
    /// <summary>The real time since the process started, so the runtime's own start is included.</summary>
    public static TimeSpan Age()
    {
        var now = TimeProvider.System.GetLocalNow();
        using var process = Process.GetCurrentProcess();
        return now - process.StartTime;
    }
}
