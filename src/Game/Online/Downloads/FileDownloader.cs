using Engine.Web;

namespace Game.Online.Downloads;

public sealed record DownloadRequest(string RemoteUrl, string LocalPath, Action<DownloadEvent>? CompleteAction)
{
    public string Key => $"{RemoteUrl}:{LocalPath}";
}

public sealed record DownloadEvent(string RemoteUrl, string? LocalFile, bool Success, string? FailureReason);

/// <summary>Downloads files a few at a time. Requests for the same file share one download.</summary>
public sealed class FileDownloader
{
    sealed class RunState
    {
        public FileDownloader? Instance;
    }

    static readonly PerRun<RunState> state = new(() => new());

    readonly int maxConcurrentLimit;
    readonly Queue<DownloadRequest> pending = [];
    readonly Dictionary<string, Action<DownloadEvent>?> requesting = [];

    FileDownloader(int maxConcurrentLimit) => this.maxConcurrentLimit = maxConcurrentLimit;

    public static FileDownloader Instance =>
        state.Value.Instance ?? throw new InvalidOperationException("Call FileDownloader.Create first.");

    /// <summary>A second call returns the first downloader, with its limit.</summary>
    public static FileDownloader Create(int maxConcurrentLimit) => state.Value.Instance ??= new(maxConcurrentLimit);

    public void Download(string remoteUrl, string localPath, Action<DownloadEvent>? action)
    {
        var request = new DownloadRequest(remoteUrl, localPath, action);
        if (!TryJoin(request))
            pending.Enqueue(request);
    }

    /// <summary>Starts waiting downloads. The owner calls this every frame.</summary>
    public void Update()
    {
        while (requesting.Count < maxConcurrentLimit && pending.TryDequeue(out var request))
            if (!TryJoin(request))
                Start(request);
    }

    bool TryJoin(DownloadRequest request)
    {
        if (!requesting.ContainsKey(request.Key))
            return false;
        requesting[request.Key] += request.CompleteAction;
        return true;
    }

    void Start(DownloadRequest request)
    {
        requesting[request.Key] = request.CompleteAction;
        App.Current.Network.Send(
            WebRequest.Get(request.RemoteUrl),
            reply =>
            {
                requesting.Remove(request.Key, out var actions);
                var failure = reply.Error ?? Save(request.LocalPath, reply.Body);
                actions?.Invoke(
                    new(request.RemoteUrl, failure == null ? request.LocalPath : null, failure == null, failure)
                );
            }
        );
    }

    /// <summary>Returns what went wrong, or null.</summary>
    static string? Save(string path, byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            File.WriteAllBytes(path, bytes);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return $"File Write Error {e}";
        }
    }
}
