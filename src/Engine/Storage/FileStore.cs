namespace Engine.Storage;

/// <summary>
/// The files of the data folder; call it on the game's thread. A background thread writes each file under a temporary
/// name, flushes it and swaps it in, keeping the previous version as a backup. An unreadable file is renamed, never
/// overwritten.
/// </summary>
public sealed class FileStore(string folder, App app)
{
    Dictionary<string, (byte[] Bytes, Action<bool>? Done)> pending = [];
    Task lastBatch = Task.CompletedTask;
    Task lastWrite = Task.CompletedTask;

    public string Folder => folder;

    public string PathOf(string name) => Path.Combine(folder, name);

    /// <summary>
    /// Queues a write for the end of the frame. The array is not copied, so do not change it afterwards.
    /// <paramref name="done"/> is called on the game's thread in a later frame, with false if the write failed.
    /// </summary>
    public void Write(string name, byte[] bytes, Action<bool>? done = null) =>
        pending[name] = (bytes, pending.GetValueOrDefault(name).Done + done);

    /// <summary>
    /// Starts writing the queued files as one batch. While a batch is running, only each file's newest version waits.
    /// </summary>
    internal void StartWriting()
    {
        if (pending.Count == 0 || !lastBatch.IsCompleted)
            return;
        StartWriting(pending);
        pending = [];
    }

    void StartWriting(Dictionary<string, (byte[] Bytes, Action<bool>? Done)> files) =>
        lastBatch = lastWrite = lastWrite.ContinueWith(_ => WriteAll(files), TaskScheduler.Default);

    // Writing is slow and swapping is fast, so all files are written first: a kill then rarely splits a batch.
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

    /// <summary>
    /// Appends in the background, in order with the other writes. A file that has reached <paramref name="maxBytes"/>
    /// is first renamed to "NAME.old", replacing the previous one.
    /// </summary>
    public void Append(string name, byte[] bytes, long maxBytes) =>
        lastWrite = lastWrite.ContinueWith(
            _ => TryWrite(PathOf(name), path => AppendRotating(path, bytes, maxBytes)),
            TaskScheduler.Default
        );

    /// <summary>
    /// Waits for pending writes, then parses the file, or else its backup. Returns null if neither can be read.
    /// <paramref name="reader"/> must throw on invalid data; that file is then set aside.
    /// </summary>
    public T? Read<T>(string name, Func<byte[], T?> reader)
        where T : class
    {
        Flush();
        return Load(PathOf(name), reader) ?? Load(PathOf(name) + ".bak", reader);
    }

    /// <summary>Blocks until every queued write has finished.</summary>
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
