/*
 * Posts a request for an upload address and keeps the answer for a caller that polls. Headers and
 * content are set first, then Execute sends; once IsDone is true, GetSignPath gives the address,
 * or null if the request failed.
 */
using System.Net.Http.Headers;
using System.Text.Json;
using Engine.Web;

namespace Game.Surveys.Feedback.Upload;

/// <summary>Asks for the address to which one picture may be uploaded. That address is never logged.</summary>
public sealed class CdnPreSignRequest(string url, string localFilePath, string remoteFilePath)
{
    WebRequest request = new(HttpMethod.Post, url) { Timeout = FeedbackRequest.TimeoutSeconds };
    string? signPath;
    bool complete;

    sealed record Result(Data? data);

    sealed record Data(string? url);

    public string LocalFilePath => localFilePath;

    /// <summary>The picture's storage key.</summary>
    public string RemoteFilePath => remoteFilePath;

    /// <summary>
    /// The request is replaced by a changed copy, so this must come before Execute, which sends the
    /// one current at that time.
    /// </summary>
    public void AddHeader(string key, string value) =>
        request = request with { Headers = [.. request.Headers, (key, value)] };

    public void SetContent(string body) =>
        request = request with { Content = new StringContent(body, new MediaTypeHeaderValue("application/json")) };

    public void Execute() => App.Current.Network.Send(request, ParseResult);

    public bool IsDone() => complete;

    /// <summary>Null until a good reply has come.</summary>
    public string? GetSignPath() => signPath;

    void ParseResult(WebReply reply)
    {
        // Set for failures too, so that a caller waiting on IsDone doesn't wait for ever.
        complete = true;
        if (!reply.Succeeded)
        {
            LogUtil.Info("sign failed:", reply.Error, " ", localFilePath);
            return;
        }
        try
        {
            // An empty body, or a reply without data or url, gives null.
            signPath = reply.Body is [] ? null : Json.Read<Result>(reply.Body)?.data?.url;
            LogUtil.Info("sign result:", signPath == null ? "no address" : "an address");
        }
        catch (JsonException e)
        {
            LogUtil.Error(e.Message);
        }
    }
}
