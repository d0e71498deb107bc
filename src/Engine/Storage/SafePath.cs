namespace Engine.Storage;

/// <summary>For names of files that come from outside: they must not lead out of their folder.</summary>
public static class SafePath
{
    /// <summary>The file's full path, or nothing when the name leads elsewhere.</summary>
    public static string? Resolve(string folder, string name)
    {
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var path = Path.GetFullPath(Path.Combine(root, name));
        return path.StartsWith(root, StringComparison.Ordinal) ? path : null;
    }
}
