namespace Engine.Storage;

/// <summary>
/// The files of the data folder; call it on the game's thread. A background thread writes what a frame has queued, as
/// one <see cref="SaveFolder.Replace"/>. A write that fails is tried again until it succeeds.
/// </summary>
public sealed class FileStore(string folder, App app)
{
    const double RetrySeconds = 5;

    // The writing thread owns these two while it runs.
    readonly Dictionary<string, byte[]> unwritten = [];
    SaveFolder? disk;

    Dictionary<string, (byte[] Bytes, Action<bool>? Done)> pending = [];
    Task lastBatch = Task.CompletedTask;
    Task lastWrite = Task.CompletedTask;
    volatile bool isFailing;
    double nextRetry;
    volatile bool stopped;

    public string Folder => folder;

    // Opened on first use, when no other program can be using the folder any more.
    SaveFolder Disk => disk ??= new(folder, app);

    /// <summary>True from a failed write until every file is on the disk again.</summary>
    public bool IsFailing => isFailing;

    /// <inheritdoc cref="SaveFolder.HasLostFile"/>
    public bool HasLostFile => disk?.HasLostFile == true;

    /// <inheritdoc cref="SaveFolder.HoldsAnotherGame"/>
    public bool HoldsAnotherGame => disk?.HoldsAnotherGame == true;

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

    void WriteAll(Dictionary<string, (byte[] Bytes, Action<bool>? Done)> files)
    {
        var replaced = Disk.Replace(files.Select(static file => (file.Key, file.Value.Bytes))).ToHashSet();
        if (Disk.HoldsAnotherGame)
        {
            isFailing = true; // for the rest of the run
            stopped = true;
            unwritten.Clear();
            return;
        }
        foreach (var (name, (bytes, done)) in files)
        {
            var written = replaced.Contains(name);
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
        if (!stopped)
            lastWrite = lastWrite.ContinueWith(_ => Disk.Append(name, bytes, maxBytes), TaskScheduler.Default);
    }

    /// <summary>
    /// Parses the file's newest version, or else its backup. Returns null if neither can be read.
    /// <paramref name="reader"/> must throw or return null on invalid data; that file is then set aside.
    /// </summary>
    public T? Read<T>(string name, Func<byte[], T?> reader)
        where T : class
    {
        // Writing the queue here would part it from what the rest of the frame saves.
        if (pending.TryGetValue(name, out var queued))
            return reader(queued.Bytes);
        lastWrite.Wait();
        return unwritten.TryGetValue(name, out var newest) ? reader(newest) : Disk.Read(name, reader);
    }

    /// <inheritdoc cref="SaveFolder.ReadWhenFree"/>
    public byte[] ReadWhenFree(string path)
    {
        lastWrite.Wait();
        return Disk.ReadWhenFree(path);
    }

    /// <summary>
    /// Deletes a file and its backup at once. Returns false if there was no such file. The other queued files still wait
    /// for the end of the frame.
    /// </summary>
    public bool Delete(string name)
    {
        lastWrite.Wait();
        var wasQueued = pending.Remove(name) | unwritten.Remove(name);
        return Disk.Delete(name) || wasQueued;
    }

    /// <summary>Drops what is queued for a folder, which would bring it back after it is deleted.</summary>
    public void DropWritesTo(string path)
    {
        lastWrite.Wait();
        var start = Path.TrimEndingDirectorySeparator(Path.GetFullPath(path)) + Path.DirectorySeparatorChar;
        foreach (var name in pending.Keys.Union(unwritten.Keys).ToList())
            if (Path.GetFullPath(PathOf(name)).StartsWith(start, StringComparison.Ordinal))
            {
                pending.Remove(name);
                unwritten.Remove(name);
            }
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
}
