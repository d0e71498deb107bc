namespace Server;

/// <summary>Makes files and folders that only their owner can read.</summary>
public static class PrivateFiles
{
    const UnixFileMode ReadWrite = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    public static void CreateFolder(string path)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(path);
        else
            Directory.CreateDirectory(path, ReadWrite | UnixFileMode.UserExecute);
    }

    /// <summary>Deletes what a kill has left half written.</summary>
    public static void DeleteTemporary(string folder)
    {
        foreach (
            var file in Directory.EnumerateFiles(
                folder,
                "*.tmp",
                new EnumerationOptions { RecurseSubdirectories = true }
            )
        )
            File.Delete(file);
    }

    /// <summary>Writes beside the file, flushes and swaps, so the file is whole or absent.</summary>
    public static void Write(string path, byte[] bytes)
    {
        CreateFolder(Path.GetDirectoryName(path)!);
        var temporary = $"{path}.{Guid.NewGuid():N}.tmp";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = ReadWrite;
        try
        {
            using (var file = new FileStream(temporary, options))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }
            File.Move(temporary, path, overwrite: true);
        }
        finally
        {
            File.Delete(temporary); // or a full disk would stay full
        }
    }
}
