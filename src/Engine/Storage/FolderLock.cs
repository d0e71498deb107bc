namespace Engine.Storage;

/// <summary>
/// Keeps a second program out of a data folder, where each would overwrite the other's progress. The lock is the
/// operating system's, so it ends with its process, however that ends.
/// </summary>
public sealed class FolderLock(FileStream? file) : IDisposable
{
    /// <summary>Returns null when another program holds the folder.</summary>
    public static FolderLock? TryTake(string folder)
    {
        var path = Path.Combine(folder, "lock");
        try
        {
            Directory.CreateDirectory(folder);
            return new(File.Open(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return new(null); // The game can still be played here, and it tells the player that it cannot save.
        }
    }

    public void Dispose() => file?.Dispose();
}
