namespace Engine.Storage;

/// <summary>
/// The data folder. A file is written beside, flushed and swapped in, one after another on a thread of their own;
/// the last good one is kept. What cannot be read is set aside, never written over.
/// </summary>
public sealed class Files(string folder, App app)
{
    readonly Lock gate = new();
    OrderedDictionary<string, (byte[] Bytes, Action<bool>? Done)> waiting = [];
    Task writing = Task.CompletedTask;

    public string Folder => folder;
    public string PathOf(string name) => Path.Combine(folder, name);

    /// <summary>
    /// Hands the bytes to the writer and returns at once. The answer comes between two frames: false when the disk refused.
    /// Where the disk is slower than the game, only the newest of a file is written.
    /// </summary>
    public void Write(string name, byte[] bytes, Action<bool>? done = null)
    {
        lock (gate)
        {
            if (waiting.Count == 0) writing = writing.ContinueWith(_ => WriteWaiting(), TaskScheduler.Default);
            if (waiting.Remove(name, out var older)) done = older.Done + done;
            waiting.Add(name, (bytes, done));
        }
    }

    // All that waits is written in one go: what comes meanwhile can neither push a file out nor part those that belong together.
    void WriteWaiting()
    {
        OrderedDictionary<string, (byte[] Bytes, Action<bool>? Done)> all;
        lock (gate) (all, waiting) = (waiting, []);
        foreach (var (name, (bytes, done)) in all)
        {
            var written = Swap(PathOf(name), bytes);
            if (done != null) app.Post(() => done(written));
        }
    }

    /// <summary>Adds to the end of a file, in the same order as all writing. One that is full is laid aside first, in place of the one before it.</summary>
    public void Append(string name, byte[] bytes, long full) =>
        writing = writing.ContinueWith(_ => Grow(PathOf(name), bytes, full), TaskScheduler.Default);

    /// <summary>
    /// What the reader makes of the file, or of the last good copy when the file cannot be read. The reader throws on what it does not understand.
    /// Nothing when neither is there.
    /// </summary>
    public T? Read<T>(string name, Func<byte[], T?> reader) where T : class
    {
        Settle();
        return Load(PathOf(name), reader) ?? Load(PathOf(name) + ".bak", reader);
    }

    /// <summary>Waits until everything given so far is on the disk.</summary>
    public void Settle() => writing.Wait();

    T? Load<T>(string path, Func<byte[], T?> reader) where T : class
    {
        if (!File.Exists(path)) return null;
        try { return reader(File.ReadAllBytes(path)); }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            var aside = Aside(path);
            app.Log.Warn($"[Files] {path} could not be read and lies now at {aside}: {e.Message}");
            return null;
        }
    }

    string Aside(string path)
    {
        var stamp = $"{path}.{app.Clock.Now:yyyyMMdd-HHmmss}";
        var aside = stamp + ".unreadable";
        for (var n = 2; File.Exists(aside); n++) aside = $"{stamp}-{n}.unreadable";
        File.Move(path, aside);
        return aside;
    }

    bool Swap(string path, byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var file = File.Create(path + ".new"))
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }
            if (File.Exists(path)) File.Replace(path + ".new", path, path + ".bak");
            else File.Move(path + ".new", path);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            app.Log.Warn($"[Files] {path} could not be written: {e.Message}");
            return false;
        }
    }

    void Grow(string path, byte[] bytes, long full)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            if (new FileInfo(path) is { Exists: true } old && old.Length >= full) old.MoveTo(path + ".old", overwrite: true);
            using var file = File.Open(path, FileMode.Append);
            file.Write(bytes);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            app.Log.Warn($"[Files] {path} could not grow: {e.Message}");
        }
    }
}
