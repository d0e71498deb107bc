using System.Text.Json;
using Engine.Web;
using Game.Online.Accounts;

namespace Game.Online.Http;

/// <summary>The base of the game server's services: sends a request and reads the envelope of its reply.</summary>
public class HttpClient
{
    const float TimeoutSeconds = 10;
    const int BadToken = 400;
    const int UnknownUser = 401;

    protected static Network Network => App.Current.Network;

    protected static string Api(string path) => $"{Network.ServerAddress}/vorlet/v1/{path}";

    public static byte[] ObjectToBytes(object obj) => Json.Write(obj);

    public void Get<T>(string url, HttpCallback<T>? callback) => Request(new(HttpMethod.Get, url), callback);

    public void Head<T>(string url, HttpCallback<T>? callback) => Request(new(HttpMethod.Head, url), callback);

    public void Delete<T>(string url, HttpCallback<T>? callback) => Request(new(HttpMethod.Delete, url), callback);

    public void Post<T>(string url, byte[] bytes, HttpCallback<T>? callback) =>
        Request(new(HttpMethod.Post, url) { Content = new ByteArrayContent(bytes) }, callback);

    public void Put<T>(string url, byte[] bytes, HttpCallback<T>? callback) =>
        Request(new(HttpMethod.Put, url) { Content = new ByteArrayContent(bytes) }, callback);

    public void Request<T>(WebRequest request, HttpCallback<T>? callback)
    {
        var content = request.Content ?? new ByteArrayContent([]); // a GET has the content type too
        content.Headers.ContentType = new("application/json");
        request = request with { Content = content, Timeout = TimeoutSeconds };
        DumpRequest(request);
        Network.Send(
            request,
            reply =>
            {
                DumpResult(reply);
                if (reply.Status == BadToken)
                    Auth2Manager.Instance.Notify400();
                else if (reply.Status == UnknownUser)
                    Auth2Manager.Instance.Notify401();
                var (state, message, data) = Open<T>(reply);
                Callbacks.Tell(() => callback?.Invoke(state, message, data));
            }
        );
    }

    /// <summary>A hook for debugging. It must not log, because requests carry tokens.</summary>
    protected virtual void DumpRequest(WebRequest request) { }

    protected virtual void DumpResult(WebReply reply) { }

    /// <summary>The outcome of a transfer, without looking for an envelope.</summary>
    protected static (EState State, string? Message) OutcomeOf(WebReply reply) =>
        reply switch
        {
            { IsNetworkError: true } => (EState.NetworkError, reply.Error),
            { IsHttpError: true } => (EState.HttpError, reply.Text),
            _ => (EState.Success, null),
        };

    static (EState, string?, T?) Open<T>(WebReply reply)
    {
        if (OutcomeOf(reply) is (not EState.Success and var state, var message))
            return (state, message, default);
        try
        {
            // The status is read first, because the data beside an error code may have any shape.
            return Json.Read<JsonResult<JsonElement>>(reply.Body)?.status switch
            {
                null => (EState.ContentError, "The reply has no status", default),
                { code: not 0 } status => (EState.CustomError, status.message, default),
                _ => (EState.Success, null, Json.Read<JsonResult<T>>(reply.Body)!.data),
            };
        }
        catch (JsonException)
        {
            return (EState.ContentError, "The reply cannot be read", default);
        }
    }
}
