using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>The C library's heap, where the pixels of all pictures lie.</summary>
public static class NativeHeap
{
    const int MmapThreshold = -3;
    const int ArenaMax = -8;
    const int LargeBlock = 64 * 1024;

    /// <summary>
    /// Gives the memory of a freed picture back to the system. By default glibc keeps it, in a heap for each thread.
    /// </summary>
    public static void ReturnLargeBlocks()
    {
        if (!OperatingSystem.IsLinux() || RuntimeInformation.RuntimeIdentifier.Contains("musl"))
            return;
        _ = SetOption(MmapThreshold, LargeBlock);
        _ = SetOption(ArenaMax, 2);
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetOption(int option, int value);
}
