namespace Game.Online.Downloads;

/// <summary>Fetches files from the static file host, and keeps the <see cref="FileDownloader"/> going.</summary>
public sealed class ResServer : Manager<ResServer>
{
    const int MaxDownloads = 4;

    readonly FileDownloader downloader = FileDownloader.Create(MaxDownloads);
    bool isDebug;

    public sealed record ResRequestResult(string Path, string? FailureReason, bool Success);

    /// <summary>A second call returns the first instance, unchanged.</summary>
    public static ResServer Create(bool isDebug)
    {
        if (!Exists)
            Create().isDebug = isDebug;
        return Instance;
    }

    public void Request(string path, string to, Action<ResRequestResult>? callback) =>
        downloader.Download(
            $"{ResServerDefine.BuildUrl(isDebug)}/{path}",
            to,
            download => callback?.Invoke(new(path, download.FailureReason, download.Success))
        );

    protected override void OnUpdate() => downloader.Update();
}
