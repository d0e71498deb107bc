namespace Engine.Storage;

/// <summary>Guards against path traversal in file names that come from outside.</summary>
public static class SafePath
{
    /// <summary>Returns the file's full path, or null if the name leads out of the folder.</summary>
    public static string? Resolve(string folder, string name)
    {
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var path = Path.GetFullPath(Path.Combine(root, name));
        return path.StartsWith(root, StringComparison.Ordinal) ? path : null;
    }
}
