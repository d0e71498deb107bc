using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Dev.Benchmarks;

/// <summary>The processor time of the calling thread, which other programs hardly disturb. Off Linux, the real time.</summary>
static class ThreadClock
{
    const int ThreadTime = 3;

    public static double Milliseconds =>
        OperatingSystem.IsLinux() && GetTime(ThreadTime, out var time) == 0
            ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
            : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int GetTime(int clock, out TimeSpec time);

    readonly record struct TimeSpec(long Seconds, long Nanoseconds);
}
