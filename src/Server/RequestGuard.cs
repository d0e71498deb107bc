using System.Diagnostics;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.WebUtilities;
using Microsoft.Data.Sqlite;
using Microsoft.Net.Http.Headers;

namespace Server;

/// <summary>Stands before all routes and turns every failure into an envelope with the right status.</summary>
sealed class RequestGuard(ServerOptions options)
{
    readonly bool isForThisMachine = new Uri(options.Address).Scheme == Uri.UriSchemeHttp;

    public async Task Invoke(HttpContext http, RequestDelegate next)
    {
        var response = http.Response;
        response.Headers.XContentTypeOptions = "nosniff";
        try
        {
            if (isForThisMachine && IsFromAnotherSite(http.Request))
                throw Refusal.Forbidden("This server does not answer to other sites.");
            RequireUtf8(http.Request);
            await next(http);
            if (response is { StatusCode: >= 400 and var status, HasStarted: false })
                throw BareStatus(status);
        }
        catch (Exception e)
            when (e is not (OperationCanceledException or ConnectionResetException) // the sender has gone
                && !response.HasStarted
                && !http.RequestAborted.IsCancellationRequested
            )
        {
            var refusal = e switch
            {
                Refusal own => own,
                BadHttpRequestException { StatusCode: StatusCodes.Status413PayloadTooLarge } => Refusal.TooLarge(),
                BadHttpRequestException => Refusal.BadBody(),
                _ => Fault(http, e),
            };
            await Envelope.Error(refusal.Status, refusal.Message).ExecuteAsync(http);
        }
    }

    // The framework answers some broken bodies with a bare 400, which would sign the client out.
    static Refusal BareStatus(int status) =>
        status == StatusCodes.Status400BadRequest
            ? Refusal.BadBody()
            : new(status, ReasonPhrases.GetReasonPhrase(status));

    // A browser lets any web page send requests to this machine, and a page's host can claim to be this machine.
    static bool IsFromAnotherSite(HttpRequest request)
    {
        var own = $"http://{request.Host}";
        var isHere = Uri.TryCreate(own, UriKind.Absolute, out var address) && address.IsLoopback;
        return !isHere || (request.Headers.Origin is { Count: > 0 } origin && origin != own);
    }

    // The framework's readers throw on a charset that they do not know.
    static void RequireUtf8(HttpRequest request)
    {
        if (
            MediaTypeHeaderValue.TryParse(request.ContentType, out var type)
            && type.Charset.HasValue
            && !type.Charset.Equals("utf-8", StringComparison.OrdinalIgnoreCase)
        )
            throw Refusal.BadBody("Only UTF-8 is understood.");
    }

    // An exception's message may quote the request, so it is logged only where it tells of the disk.
    Refusal Fault(HttpContext http, Exception e)
    {
        var reason = e is IOException or SqliteException ? e.Message : $"{e.GetType()}";
        options.LogError($"[Server] {http.GetEndpoint()?.DisplayName} failed: {reason}\n{new StackTrace(e, true)}");
        return new(StatusCodes.Status500InternalServerError, "The server has failed.");
    }
}
