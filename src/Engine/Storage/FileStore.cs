namespace Engine.Storage;

/// <summary>
/// The files of the data folder; call it on the game's thread. A background thread writes each file under a temporary
/// name, flushes it and swaps it in, keeping the previous version as a backup. An unreadable file is renamed, never
/// overwritten. A write that fails is tried again until it succeeds.
/// </summary>
public sealed class FileStore(string folder, App app)
{
    const double RetrySeconds = 5;

    // The writing thread owns these three while it runs.
    readonly Dictionary<string, byte[]> unwritten = [];
    readonly HashSet<string> unreadableInPlace = [];
    readonly HashSet<string> warnedOf = [];

    Dictionary<string, (byte[] Bytes, Action<bool>? Done)> pending = [];
    Task lastBatch = Task.CompletedTask;
    Task lastWrite = Task.CompletedTask;
    volatile bool isFailing;
    double nextRetry;
    bool stopped;

    public string Folder => folder;

    /// <summary>True from a failed write until every file is on the disk again.</summary>
    public bool IsFailing => isFailing;

    public string PathOf(string name) => Path.Combine(folder, name);

    /// <summary>
    /// Queues a write for the end of the frame. The array is not copied, so do not change it afterwards.
    /// <paramref name="done"/> is called on the game's thread in a later frame, with false if the write failed.
    /// </summary>
    public void Write(string name, byte[] bytes, Action<bool>? done = null)
    {
        if (!stopped)
            pending[name] = (bytes, pending.GetValueOrDefault(name).Done + done);
    }

    /// <summary>
    /// Starts writing the queued files as one batch. While a batch is running, only each file's newest version waits.
    /// </summary>
    internal void StartWriting()
    {
        if (!lastBatch.IsCompleted)
            return;
        if (!isFailing)
            nextRetry = app.Clock.RealTime + RetrySeconds;
        else if (app.Clock.RealTime >= nextRetry)
            RetryFailedWrites();
        if (pending.Count == 0)
            return;
        StartWriting(pending);
        pending = [];
    }

    internal void RetryFailedWrites()
    {
        lastBatch.Wait();
        nextRetry = app.Clock.RealTime + RetrySeconds;
        foreach (var (name, bytes) in unwritten)
            pending.TryAdd(name, (bytes, null));
    }

    void StartWriting(Dictionary<string, (byte[] Bytes, Action<bool>? Done)> files) =>
        lastBatch = lastWrite = lastWrite.ContinueWith(_ => WriteAll(files), TaskScheduler.Default);

    // Writing is slow and swapping is fast, so all files are written first: a kill then rarely splits a batch.
    void WriteAll(Dictionary<string, (byte[] Bytes, Action<bool>? Done)> files)
    {
        HashSet<string> ready =
        [
            .. files.Keys.Where(name => TryWrite(name, path => WriteTemporary(path, files[name].Bytes))),
        ];
        foreach (var (name, (bytes, done)) in files)
        {
            var written = ready.Contains(name) && TryWrite(name, SwapIn);
            if (written)
                unwritten.Remove(name);
            else
                unwritten[name] = bytes;
            if (done != null)
                app.Post(() => done(written));
        }
        isFailing = unwritten.Count > 0;
    }

    /// <summary>
    /// Appends in the background, in order with the other writes. A file that has reached <paramref name="maxBytes"/>
    /// is first renamed to "NAME.old", replacing the previous one.
    /// </summary>
    public void Append(string name, byte[] bytes, long maxBytes)
    {
        if (stopped)
            return;
        lastWrite = lastWrite.ContinueWith(
            _ => TryWrite(name, path => AppendRotating(path, bytes, maxBytes)),
            TaskScheduler.Default
        );
    }

    /// <summary>
    /// Waits for pending writes, then parses the file, or else its backup. Returns null if neither can be read.
    /// <paramref name="reader"/> must throw or return null on invalid data; that file is then set aside.
    /// </summary>
    public T? Read<T>(string name, Func<byte[], T?> reader)
        where T : class
    {
        Flush();
        if (unwritten.TryGetValue(name, out var newest))
            return reader(newest);
        return Load(PathOf(name), reader) ?? Load(PathOf(name) + ".bak", reader);
    }

    /// <summary>Deletes a file and its backup at once. Returns false if there was no such file.</summary>
    public bool Delete(string name)
    {
        Flush();
        var path = PathOf(name);
        unwritten.Remove(name);
        if (!File.Exists(path))
            return false;
        File.Delete(path + ".bak"); // first, or a kill in between would bring an older version back
        File.Delete(path);
        return true;
    }

    /// <summary>Blocks until every queued write has finished.</summary>
    public void Flush()
    {
        lastBatch.Wait();
        StartWriting();
        lastWrite.Wait();
    }

    /// <summary>Finishes the queued writes, and drops all later ones for the rest of the run.</summary>
    public void StopWriting()
    {
        Flush();
        unwritten.Clear();
        stopped = true;
    }

    T? Load<T>(string path, Func<byte[], T?> reader)
        where T : class
    {
        if (!File.Exists(path))
            return null;
        try
        {
            var bytes = File.ReadAllBytes(path);
            return (bytes.Length > 0 ? reader(bytes) : null) ?? throw new InvalidDataException("It holds nothing.");
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            app.Log.Warn($"[Files] {path} could not be read: {e.Message}");
            if (!TryWrite(Path.GetRelativePath(folder, path), _ => SetAside(path)))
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

    static void WriteTemporary(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path + ".new");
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

    static void AppendRotating(string path, byte[] bytes, long maxBytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (new FileInfo(path) is { Exists: true } old && old.Length >= maxBytes)
            old.MoveTo(path + ".old", overwrite: true);
        using var file = File.Open(path, FileMode.Append);
        file.Write(bytes);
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
