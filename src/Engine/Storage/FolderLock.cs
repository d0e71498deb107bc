using System.Runtime.Versioning;

namespace Engine.Storage;

/// <summary>
/// Keeps a second program out of a data folder, where each would overwrite the other's progress. The lock is the
/// operating system's, so it ends with its process, however that ends.
/// </summary>
public sealed class FolderLock(FileStream? file) : IDisposable
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>Returns null when another program holds the folder.</summary>
    /// <param name="isPrivate">Keeps the machine's other users from the lock: whoever can read it can hold it.</param>
    public static FolderLock? TryTake(string folder, bool isPrivate = false)
    {
        var path = Path.Combine(folder, "lock");
        var options = new FileStreamOptions { Mode = FileMode.OpenOrCreate, Share = FileShare.None };
        try
        {
            Directory.CreateDirectory(folder);
            if (isPrivate && !OperatingSystem.IsWindows())
            {
                options.UnixCreateMode = OwnerOnly;
                CloseToOthers(path);
            }
            return new(File.Open(path, options));
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
        catch (Exception e) when (!isPrivate && (e is IOException or UnauthorizedAccessException))
        {
            return new(null); // The game can still be played here, and it tells the player that it cannot save.
        }
    }

    [UnsupportedOSPlatform("windows")]
    static void CloseToOthers(string path)
    {
        try
        {
            File.SetUnixFileMode(path, OwnerOnly);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // There is no lock yet, the disk knows no owners, or the lock is somebody else's. It still keeps a second
            // server out.
        }
    }

    public void Dispose() => file?.Dispose();
}
