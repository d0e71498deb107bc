namespace Engine.Storage;

/// <summary>
/// The data folder. Files are written beside, flushed and swapped in on a thread of their own; the last good ones are kept.
/// What cannot be read is set aside, never written over.
/// </summary>
public sealed class Files(string folder, App app)
{
    Dictionary<string, (byte[] Bytes, Action<bool>? Done)> waiting = [];
    Task sending = Task.CompletedTask;
Task writing = Task.CompletedTask;

    public string Folder => folder;
    public string PathOf(string name) => Path.Combine(folder, name);

    /// <summary>The bytes leave with the end of the frame. The answer comes between two frames: false when the disk refused.</summary>
    public void Write(string name, byte[] bytes, Action<bool>? done = null) =>
        waiting[name] = (bytes, waiting.GetValueOrDefault(name).Done + done);

    /// <summary>What one frame saves reaches the disk together. While the disk is busy, only the newest of each file waits.</summary>
    internal void Send()
    {
        if (waiting.Count == 0 || !sending.IsCompleted) return;
        Send(waiting);
        waiting = [];
    }

    void Send(Dictionary<string, (byte[] Bytes, Action<bool>? Done)> files) =>
        sending = writing = writing.ContinueWith(_ => WriteAll(files), TaskScheduler.Default);

    // Writing beside takes long and swapping in does not, so a kill hardly ever parts what belongs together.
    void WriteAll(Dictionary<string, (byte[] Bytes, Action<bool>? Done)> files)
    {
        HashSet<string> ready = [.. files.Keys.Where(name => Try(PathOf(name), path => WriteBeside(path, files[name].Bytes)))];
        foreach (var (name, (_, done)) in files)
        {
            var written = ready.Contains(name) && Try(PathOf(name), SwapIn);
            if (done != null) app.Post(() => done(written));
        }
    }

    /// <summary>Adds to the end of a file, in the same order as all writing. One that is full is laid aside first, in place of the one before it.</summary>
    public void Append(string name, byte[] bytes, long full) =>
        writing = writing.ContinueWith(_ => Try(PathOf(name), path => Grow(path, bytes, full)), TaskScheduler.Default);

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
    public void Settle()
    {
        sending.Wait();
        Send();
        writing.Wait();
    }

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

    static void WriteBeside(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path + ".new");
        file.Write(bytes);
        file.Flush(flushToDisk: true);
    }

    static void SwapIn(string path)
    {
        if (File.Exists(path)) File.Replace(path + ".new", path, path + ".bak");
        else File.Move(path + ".new", path);
    }

    static void Grow(string path, byte[] bytes, long full)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (new FileInfo(path) is { Exists: true } old && old.Length >= full) old.MoveTo(path + ".old", overwrite: true);
        using var file = File.Open(path, FileMode.Append);
        file.Write(bytes);
    }

    bool Try(string path, Action<string> change)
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
