using System.Text;

namespace Game.Surveys.Feedback.Upload;

public static class FeedbackUtils
{
    const int PreviewPixels = 336;

    public static long DateTimeToTimeStampSeconds(DateTime moment)
    {
        var utc =
            moment.Kind == DateTimeKind.Unspecified
                ? moment - App.Current.Clock.Zone.GetUtcOffset(moment)
                : moment.ToUniversalTime();
        return (long)(utc - DateTime.UnixEpoch).TotalSeconds;
    }

    public static string CreateMd5(string text) => Md5Helper.GetMd5FromBytes(Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Whether the path names a file directly in the cache folder, and not a link. No other file is ever read, sent or
    /// deleted, whatever the picker says.
    /// </summary>
    public static bool IsCachedCopy(string path) =>
        !path.Contains('\0')
        && Path.GetFileName(path) is { Length: > 0 } name
        && SafePath.Resolve(FeedbackEngine.FeedbackCacheDir, name) == Path.GetFullPath(path)
        && new FileInfo(path).LinkTarget == null;

    internal static byte[]? ReadCachedCopy(string path)
    {
        try
        {
            return IsCachedCopy(path) ? File.ReadAllBytes(path) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogUtil.Error(e.Message);
            return null;
        }
    }

    public static void DeleteFileSafe(string path)
    {
        if (IsCachedCopy(path) && File.Exists(path))
            TryDelete(path, File.Delete);
    }

    public static void DeleteDirSafe(string dir)
    {
        if (Directory.Exists(dir))
            TryDelete(dir, static folder => Directory.Delete(folder, recursive: true));
    }

    static void TryDelete(string path, Action<string> delete)
    {
        try
        {
            delete(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogUtil.Info("delete failed:", e.Message);
        }
    }

    /// <summary>
    /// Returns the largest square at the picture's bottom left corner, at the size of a preview; null if the file
    /// cannot be read.
    /// </summary>
    public static Sprite? LoadSprite(string texturePath)
    {
        if (ReadCachedCopy(texturePath) is not { } bytes)
            return null;
        using var picture = bytes is [] ? null : SKImage.FromEncodedData(bytes);
        if (picture == null)
        {
            LogUtil.Error($"{texturePath} is not a picture");
            return null;
        }
        var side = Math.Min(picture.Width, picture.Height);
        using var preview = SKSurface.Create(new SKImageInfo(PreviewPixels, PreviewPixels));
        preview.Canvas.DrawImage(
            picture,
            SKRect.Create(0, picture.Height - side, side, side),
            SKRect.Create(PreviewPixels, PreviewPixels),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
        );
        return Sprite.Of(preview.Snapshot());
    }
}
