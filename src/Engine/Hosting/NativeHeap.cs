using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>The C library's heap, where the pixels of all pictures lie.</summary>
public static class NativeHeap
{
    const int MmapThreshold = -3;
    const int LargeBlock = 256 * 1024;

    /// <summary>Gives the memory of a freed picture back to the system. By default glibc keeps it.</summary>
    public static void ReturnLargeBlocks()
    {
        if (OperatingSystem.IsLinux() && !RuntimeInformation.RuntimeIdentifier.Contains("musl"))
            _ = SetOption(MmapThreshold, LargeBlock);
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetOption(int option, int value);
}
