/*
 * Sends requests to paths under the server's address. Get hands back the reply as it is, while
 * Post unwraps the data of a successful one and turns an unsuccessful or unreadable one into an
 * HttpRequestException.
 */
using System.Net.Http.Json;
using System.Text.Json;
using Engine.Web;
using HttpStatusCode = System.Net.HttpStatusCode;

namespace Device.SignIn;

/// <summary>The sign-in services' line to the server that keeps accounts and identities.</summary>
static class AccountServer
{
    const float TimeoutSeconds = 10;

    /// <summary>
    /// AccessToken travels as access_token. The last two options make a missing or wrongly null
    /// field a JsonException instead of a silent default; a nullable field may be null but must
    /// still be present.
    /// </summary>
    static readonly JsonSerializerOptions wire = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    sealed record Envelope<T>(T Data);

    static Network Network => App.Current.Network;

    public static Task<WebReply> Get(string path) =>
        Network.SendAsync(WebRequest.Get($"{Network.ServerAddress}/{path}", TimeoutSeconds));

    /// <exception cref="HttpRequestException">There is no usable reply. The message never quotes a body.</exception>
    public static async Task<T> Post<T>(string path, object body)
        where T : class
    {
        var reply = await Network.SendAsync(
            new(HttpMethod.Post, $"{Network.ServerAddress}/{path}")
            {
                Content = JsonContent.Create(body, options: wire),
                Timeout = TimeoutSeconds,
                FromSystem = true,
            }
        );
        // The status is set only for an HTTP error. Callers compare it with BadRequest to tell a
        // rejected request from a failed connection, where it is null.
        if (!reply.Succeeded)
            throw new HttpRequestException(reply.Error, null, reply.IsHttpError ? (HttpStatusCode)reply.Status : null);
        return Read<T>(reply) ?? throw new HttpRequestException("The reply cannot be read");
    }

    static T? Read<T>(WebReply reply)
        where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<Envelope<T>>(reply.Body, wire)?.Data;
        }
        catch (JsonException)
        {
            // Post turns this null into its exception, as it does when the data itself is null.
            return null;
        }
    }
}
