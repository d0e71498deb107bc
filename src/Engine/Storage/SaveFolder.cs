using System.IO.Hashing;
using System.Text.Json;

namespace Engine.Storage;

/// <summary>
/// Replaces and reads files on the disk, for one thread at a time. After a kill at any moment, whoever opens the folder
/// next finds the files of one <see cref="Replace"/> all old or all new.
/// </summary>
public sealed class SaveFolder
{
    /// <summary>The new files that are being swapped in, with their checksums.</summary>
    const string SwapList = "saving.json";

    readonly string folder;
    readonly App app;
    readonly HashSet<string> readFiles = [];
    readonly HashSet<uint> ownChecksums = []; // of all that this run has read or written
    readonly HashSet<string> unreadableInPlace = [];
    readonly HashSet<string> warnedOf = [];
    int waitsLeft = 20;

    /// <summary>Opens the folder and finishes what a kill has interrupted.</summary>
    public SaveFolder(string folder, App app)
    {
        this.folder = folder;
        this.app = app;
        TryWrite(SwapList, FinishSwaps);
    }

    /// <summary>True when something was saved of which neither the file nor its backup could be read.</summary>
    public bool HasLostFile { get; private set; }

    /// <summary>
    /// True once a file held what this run has neither read nor written: another game has come into the folder, with a drive
    /// that was plugged in late or from another computer. This run saves nothing more, and the next start loads that game.
    /// </summary>
    public bool HoldsAnotherGame { get; private set; }

    string PathOf(string name) => Path.Combine(folder, name);

    /// <summary>
    /// Writes and flushes all new files beside the old ones, then lists them, and only then swaps them in. Yields after
    /// each step: the name of the file that was swapped in, or else null. Leaves out a file that cannot be written.
    /// </summary>
    public IEnumerable<string?> Replace(IEnumerable<(string Name, byte[] Bytes)> files)
    {
        if (FindsAnotherGame())
            yield break;
        Dictionary<string, uint> swaps = [];
        foreach (var (name, bytes) in files)
        {
            var checksum = Crc32.HashToUInt32(bytes);
            ownChecksums.Add(checksum);
            if (TryWrite(name, path => WriteFlushed(path + ".new", bytes)))
                swaps[name] = checksum;
            yield return null;
        }
        // If the disk has no room for the list, the files are still swapped in, each whole by itself.
        TryWrite(SwapList, path => WriteFlushed(path, JsonSerializer.SerializeToUtf8Bytes(swaps)));
        yield return null;
        foreach (var name in swaps.Keys)
            yield return TryWrite(name, SwapIn) ? name : null;
        TryWrite(SwapList, File.Delete);
        yield return null;
    }

    bool FindsAnotherGame()
    {
        if (!HoldsAnotherGame && readFiles.FirstOrDefault(IsFromAnotherGame) is { } name)
        {
            HoldsAnotherGame = true;
            app.Log.Warn($"[Files] {PathOf(name)} is another game's now, so this one is no longer saved.");
        }
        return HoldsAnotherGame;
    }

    bool IsFromAnotherGame(string name)
    {
        try
        {
            return ChecksumOf(name) is { } checksum && !ownChecksums.Contains(checksum);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false; // Another program holds it just now. The next save looks again.
        }
    }

    void FinishSwaps(string list)
    {
        if (!File.Exists(list))
            return;
        var due = InterruptedSwaps(ReadWhenFree(list));
        if (due.Count(name => TryWrite(name, SwapIn)) == due.Count)
            File.Delete(list); // otherwise the next start tries again
    }

    /// <summary>Returns nothing unless all the files of the list are there: the old ones still fit together.</summary>
    List<string> InterruptedSwaps(byte[] list)
    {
        try
        {
            var swaps = JsonSerializer.Deserialize<Dictionary<string, uint>>(list) ?? [];
            var due = swaps.Keys.Where(name => ChecksumOf(name) != swaps[name]).ToList();
            return due.TrueForAll(name => ChecksumOf(name + ".new") == swaps[name]) ? due : [];
        }
        catch (JsonException)
        {
            return []; // the kill came while the list was being written
        }
    }

    /// <summary>Returns null for a missing file.</summary>
    uint? ChecksumOf(string name) => File.Exists(PathOf(name)) ? Crc32.HashToUInt32(ReadWhenFree(PathOf(name))) : null;

    /// <summary>
    /// Waits for a file that another program holds for a moment, such as a virus scanner. All waits of a run take a second
    /// at most.
    /// </summary>
    public byte[] ReadWhenFree(string path)
    {
        while (true)
            try
            {
                return File.ReadAllBytes(path);
            }
            catch (Exception e) when (waitsLeft > 0 && e is IOException or UnauthorizedAccessException)
            {
                waitsLeft--;
                Task.Delay(50).Wait();
            }
    }

    static void WriteFlushed(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.Delete(path); // what a kill has left may belong to another user, and so be closed to this one
        using var file = File.Create(path);
        file.Write(bytes);
        file.Flush(flushToDisk: true);
    }

    void SwapIn(string path)
    {
        // An unreadable file that could not be set aside when it was read must not replace the good backup.
        if (unreadableInPlace.Contains(path) && File.Exists(path))
            SetAside(path);
        unreadableInPlace.Remove(path);
        if (File.Exists(path))
            File.Replace(path + ".new", path, path + ".bak");
        else
            File.Move(path + ".new", path);
    }

    /// <inheritdoc cref="FileStore.Append"/>
    public void Append(string name, byte[] bytes, long maxBytes) =>
        TryWrite(
            name,
            path =>
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                if (new FileInfo(path) is { Exists: true } old && old.Length >= maxBytes)
                    old.MoveTo(path + ".old", overwrite: true);
                using var file = File.Open(path, FileMode.Append);
                file.Write(bytes);
            }
        );

    /// <inheritdoc cref="FileStore.Delete"/>
    public bool Delete(string name)
    {
        var path = PathOf(name);
        if (FindsAnotherGame() || !File.Exists(path))
            return false;
        File.Delete(path + ".bak"); // first, or a kill in between would bring an older version back
        File.Delete(path);
        return true;
    }

    /// <summary>Parses the file, or else its backup. What cannot be read is renamed.</summary>
    public T? Read<T>(string name, Func<byte[], T?> reader)
        where T : class
    {
        var path = PathOf(name);
        var backup = path + ".bak";
        readFiles.Add(name);
        var isSaved = File.Exists(path) || File.Exists(backup);
        var value = Load(path, reader) ?? Load(backup, reader);
        HasLostFile |= isSaved && value == null;
        return value;
    }

    T? Load<T>(string path, Func<byte[], T?> reader)
        where T : class
    {
        if (!File.Exists(path))
            return null;
        try
        {
            var bytes = ReadWhenFree(path);
            ownChecksums.Add(Crc32.HashToUInt32(bytes));
            return (bytes.Length > 0 ? reader(bytes) : null) ?? throw new InvalidDataException("It holds nothing.");
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            app.Log.Warn($"[Files] {path} could not be read: {e.Message}");
            if (!TryWrite(Path.GetRelativePath(folder, path), SetAside))
                unreadableInPlace.Add(path);
            return null;
        }
    }

    void SetAside(string path)
    {
        var stamp = $"{path}.{app.Clock.Now:yyyyMMdd-HHmmss}";
        var aside = stamp + ".unreadable";
        for (var n = 2; Path.Exists(aside); n++)
            aside = $"{stamp}-{n}.unreadable";
        File.Move(path, aside);
        app.Log.Warn($"[Files] {path} lies now at {aside}.");
    }

    bool TryWrite(string name, Action<string> change)
    {
        try
        {
            change(PathOf(name));
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (warnedOf.Add(name))
                app.Log.Warn($"[Files] {PathOf(name)} could not be written: {e.Message}");
            return false;
        }
    }
}
