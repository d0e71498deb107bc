using System.Runtime.InteropServices;

namespace Vorlet;

/// <summary>The terminal that the program was started from. On Windows, a program with a window has to ask for it.</summary>
static class ParentTerminal
{
    const int ParentProcess = -1;
    const int DiskFile = 1;
    const int Pipe = 3;

    static readonly int[] standardStreams = [-10, -11, -12];

    /// <summary>Call this before anything is printed. Does nothing without such a terminal.</summary>
    public static void Join()
    {
        if (!OperatingSystem.IsWindows())
            return;
        // Joining turns every stream to the terminal, even one that leads to a file or into another program.
        var redirected = standardStreams
            .Select(static stream => (stream, handle: GetStdHandle(stream)))
            .Where(static it => GetFileType(it.handle) is DiskFile or Pipe)
            .ToList();
        AttachConsole(ParentProcess);
        foreach (var (stream, handle) in redirected)
            SetStdHandle(stream, handle);
    }

    [DllImport("kernel32")]
    static extern nint GetStdHandle(int stream);

    [DllImport("kernel32")]
    static extern int SetStdHandle(int stream, nint handle);

    [DllImport("kernel32")]
    static extern int GetFileType(nint handle);

    [DllImport("kernel32")]
    static extern int AttachConsole(int process);
}
