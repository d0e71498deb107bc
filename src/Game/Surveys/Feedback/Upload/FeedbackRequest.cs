/*
 * Sends a feedback form through a routine that runs on FeedbackGo. The routine starts one signing
 * request for each accepted picture, posts the form, and then uploads the pictures in whatever
 * order their signatures arrive. CreateCdsSignRequest fixes a picture's remote path, which goes
 * into both the signed body and the form's "images" field, so the form can name a picture before
 * it is uploaded. The local copy is deleted in the reply handler of UploadTexture.
 */
using System.Text.Json;
using Engine.Web;
using Field = System.Collections.Generic.KeyValuePair<string, string?>;

namespace Game.Surveys.Feedback.Upload;

/// <summary>
/// Sends a form: it asks for a signed address for each picture, posts the form with the addresses that the pictures
/// will have, and uploads each picture when its signature has come.
/// </summary>
public sealed class FeedbackRequest(FeedbackSettings settings)
{
    internal const float TimeoutSeconds = 60;

    /// <summary>The service expects this type, also of a JPEG.</summary>
    const string PictureType = "image/png";

    /// <summary>
    /// The serialized text is hashed and sent as it stands, so its layout is part of what is
    /// signed. The fixed line break keeps the text the same on platforms whose own line break
    /// differs.
    /// </summary>
    static readonly JsonSerializerOptions signedForm = new() { WriteIndented = true, NewLine = "\n" };

    static Network Network => App.Current.Network;
    static string CdnUrl => Network.ServerAddress + "/Norvell/v3/signedUrl?sign=";
    static string FeedbackCmsUrl => Network.ServerAddress + "/feedback";
    static string RemoteFileRoot => Network.FileHost + "/";

    /// <summary>
    /// Both inputs are copied before the routine starts, so later changes to the caller's
    /// collections do not reach it. Null inputs become empty arrays, and null file names are
    /// dropped.
    /// </summary>
    public void FeedbackToServer(IReadOnlyDictionary<string, string?>? infos, IEnumerable<string?>? texFiles) =>
        FeedbackGo.Instance.Run(InnerFeedbackToServer(infos?.ToArray() ?? [], [.. texFiles?.OfType<string>() ?? []]));

    IEnumerator<Wait> InnerFeedbackToServer(Field[] infos, string[] files)
    {
        yield return Wait.Frame;
        List<CdnPreSignRequest> pending = [];
        foreach (var file in files)
        {
            // A refused file gets no request, and so no address in the form either.
            if (CreateCdsSignRequest(file) is { } request)
                pending.Add(request);
            yield return Wait.Frame;
        }

        var addresses = string.Join(',', pending.Select(static request => RemoteFileRoot + request.RemoteFilePath));
        LogUtil.Info("cms texture path:", addresses);
        UploadToCms(infos, addresses);
        yield return Wait.Frame; // a near server has signed already, and a picture must not overtake the form

        while (pending.Count > 0)
        {
            // Counts down because RemoveAt shifts the entries behind i, and those have been
            // visited already. A request that is done but brings no address is removed as well,
            // since UploadTexture returns early for it.
            for (var i = pending.Count - 1; i >= 0; i--)
                if (pending[i].IsDone())
                {
                    UploadTexture(pending[i].GetSignPath(), pending[i].LocalFilePath);
                    pending.RemoveAt(i);
                    yield return Wait.Frame;
                }
            yield return Wait.Frame;
        }
    }

    /// <summary>Sends the request at once. Returns null for a file that is not a copy in the cache folder.</summary>
    public CdnPreSignRequest? CreateCdsSignRequest(string? localFilePath)
    {
        if (string.IsNullOrEmpty(localFilePath) || !FeedbackUtils.IsCachedCopy(localFilePath))
            return null;
        // The path depends on the clock, so it is made once and handed on; made again a minute
        // later it would name another place.
        var key = GetRemoteFilePath(localFilePath);
        var body = JsonSerializer.Serialize(
            new
            {
                ts = $"{FeedbackUtils.DateTimeToTimeStampSeconds(App.Current.Clock.UtcNow)}",
                app = settings.AppName,
                key,
                contentType = PictureType,
            },
            signedForm
        );
        LogUtil.Info(body);
        // The address carries the MD5 of the body followed by the secret, so SetContent must get
        // this same string unchanged.
        var request = new CdnPreSignRequest(
            CdnUrl + FeedbackUtils.CreateMd5(body + settings.Secret),
            localFilePath,
            key
        );
        request.AddHeader("app", settings.AppName);
        request.AddHeader("api-key", settings.ApiKey);
        request.SetContent(body);
        request.Execute();
        return request;
    }

    public string GetRemoteFilePath(string localPath)
    {
        // The first time segment is a day number with the time of day as its fraction: at noon it
        // has the fraction .5, and the next two segments are 12 and 0.
        var now = App.Current.Clock.Now;
        var name = $"{settings.Uuid}_{Path.GetFileName(localPath)}";
        return $"{settings.S3Prefix}/feedback/{now.GetOADate()}/{now.Hour}/{now.Minute}/{name}";
    }

    public static void UploadToCms(IEnumerable<Field> infos, string textureStr) =>
        PostForm([new("images", textureStr), .. infos]);

    internal static void PostForm(List<Field> fields)
    {
        // Null values are logged and then removed from the passed list itself. Empty strings stay,
        // so a form without pictures still sends "images".
        foreach (var field in fields.Where(static field => field.Value == null))
            LogUtil.Error("Feedback null value, Key:" + field.Key);
        fields.RemoveAll(static field => field.Value == null);
        Network.Send(
            new(HttpMethod.Post, FeedbackCmsUrl) { Content = new FormUrlEncodedContent(fields!) },
            static reply => LogUtil.Info("upload cms success:", reply.Succeeded, "  error:", reply.Error)
        );
    }

    /// <summary>Deletes the copy once the upload has ended, well or badly. Without an address the copy stays.</summary>
    public static void UploadTexture(string? url, string filePath)
    {
        LogUtil.Info("begin upload texture:", filePath);
        if (string.IsNullOrEmpty(url))
        {
            LogUtil.Info("upload texture failed: url is null");
            return;
        }
        // A copy that cannot be read, or no longer passes the cache folder check, is neither sent
        // nor deleted.
        if (FeedbackUtils.ReadCachedCopy(filePath) is not { } bytes)
            return;
        // The signing form names this same type, so the two must change together.
        var picture = new ByteArrayContent(bytes) { Headers = { ContentType = new(PictureType) } };
        Network.Send(
            new(HttpMethod.Put, url) { Content = picture, Timeout = TimeoutSeconds },
            reply =>
            {
                LogUtil.Info("upload texture:", reply.Succeeded, "error:", reply.Error, " file:", filePath);
                FeedbackUtils.DeleteFileSafe(filePath);
            }
        );
    }
}
