namespace Engine.Storage;

/// <summary>
/// The data folder. Files are written beside, flushed and swapped in on a thread of their own; the last good ones are kept.
/// What cannot be read is set aside, never written over.
/// </summary>
public sealed class FileStore(string folder, App app)
{
    Dictionary<string, (byte[] Bytes, Action<bool>? Done)> pending = [];
    Task lastBatch = Task.CompletedTask;
    Task lastWrite = Task.CompletedTask;

    public string Folder => folder;

    public string PathOf(string name) => Path.Combine(folder, name);

    /// <summary>The bytes leave with the end of the frame. The answer comes between two frames: false when the disk refused.</summary>
    public void Write(string name, byte[] bytes, Action<bool>? done = null) =>
        pending[name] = (bytes, pending.GetValueOrDefault(name).Done + done);

    /// <summary>What one frame saves reaches the disk together. While the disk is busy, only the newest of each file waits.</summary>
    internal void StartWriting()
    {
        if (pending.Count == 0 || !lastBatch.IsCompleted)
            return;
        StartWriting(pending);
        pending = [];
    }

    void StartWriting(Dictionary<string, (byte[] Bytes, Action<bool>? Done)> files) =>
        lastBatch = lastWrite = lastWrite.ContinueWith(_ => WriteAll(files), TaskScheduler.Default);

    // Writing beside takes long and swapping in does not, so a kill hardly ever parts what belongs together.
    void WriteAll(Dictionary<string, (byte[] Bytes, Action<bool>? Done)> files)
    {
        HashSet<string> ready =
        [
            .. files.Keys.Where(name => TryWrite(PathOf(name), path => WriteTemporary(path, files[name].Bytes))),
        ];
        foreach (var (name, (_, done)) in files)
        {
            var written = ready.Contains(name) && TryWrite(PathOf(name), SwapIn);
            if (done != null)
                app.Post(() => done(written));
        }
    }

    /// <summary>Adds to the end of a file, in the same order as all writing. One that is full is laid aside first, in place of the one before it.</summary>
    public void Append(string name, byte[] bytes, long maxBytes) =>
        lastWrite = lastWrite.ContinueWith(
            _ => TryWrite(PathOf(name), path => AppendRotating(path, bytes, maxBytes)),
            TaskScheduler.Default
        );

    /// <summary>
    /// What the reader makes of the file, or of the last good copy when the file cannot be read. The reader throws on what it does not understand.
    /// Nothing when neither is there.
    /// </summary>
    public T? Read<T>(string name, Func<byte[], T?> reader)
        where T : class
    {
        Flush();
        return Load(PathOf(name), reader) ?? Load(PathOf(name) + ".bak", reader);
    }

    /// <summary>Waits until everything given so far is on the disk.</summary>
    public void Flush()
    {
        lastBatch.Wait();
        StartWriting();
        lastWrite.Wait();
    }

    T? Load<T>(string path, Func<byte[], T?> reader)
        where T : class
    {
        if (!File.Exists(path))
            return null;
        try
        {
            return reader(File.ReadAllBytes(path));
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            var aside = SetAside(path);
            app.Log.Warn($"[Files] {path} could not be read and lies now at {aside}: {e.Message}");
            return null;
        }
    }

    string SetAside(string path)
    {
        var stamp = $"{path}.{app.Clock.Now:yyyyMMdd-HHmmss}";
        var aside = stamp + ".unreadable";
        for (var n = 2; File.Exists(aside); n++)
            aside = $"{stamp}-{n}.unreadable";
        File.Move(path, aside);
        return aside;
    }

    static void WriteTemporary(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path + ".new");
        file.Write(bytes);
        file.Flush(flushToDisk: true);
    }

    static void SwapIn(string path)
    {
        if (File.Exists(path))
            File.Replace(path + ".new", path, path + ".bak");
        else
            File.Move(path + ".new", path);
    }

    static void AppendRotating(string path, byte[] bytes, long maxBytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (new FileInfo(path) is { Exists: true } old && old.Length >= maxBytes)
            old.MoveTo(path + ".old", overwrite: true);
        using var file = File.Open(path, FileMode.Append);
        file.Write(bytes);
    }

    bool TryWrite(string path, Action<string> change)
    {
        try
        {
            change(path);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            app.Log.Warn($"[Files] {path} could not be written: {e.Message}");
            return false;
        }
    }
}
