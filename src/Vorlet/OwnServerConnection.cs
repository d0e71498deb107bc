/*
 * Passes the game's requests to a server in the same process, whose start begins with this object
 * and is awaited before each request and before disposal.
 */
using Engine.Web;
using Server;

namespace Vorlet;

/// <summary>Runs a server on other threads for as long as the game. Requests wait until it has started.</summary>
sealed class OwnServerConnection(LocalServer server, Log log) : IConnection
{
    readonly HttpConnection http = new(server.Address);
    readonly Task started = server
        .StartAsync()
        .ContinueWith(
            start =>
            {
                if (start.Exception is { } failure)
                    ReportFailedStart(log, failure.GetBaseException());
            },
            TaskScheduler.Default
        );

    public string ServerAddress => http.ServerAddress;
    public bool IsReachable => !server.StartAsync().IsFaulted;

    public static void ReportFailedStart(Log log, Exception e) =>
        log.Warn($"[Server] The game's own server could not start, so the game plays offline: {e.Message}");

    public async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        // A failed start is thrown to the caller here. Cancelling ends this wait, not the start
        // itself.
        await server.StartAsync().WaitAsync(cancel);
        return await http.SendAsync(request, cancel);
    }

    public void Dispose()
    {
        // Waits for the continuation rather than the start, so a failed start is logged and not
        // thrown again here.
        started.Wait();
        http.Dispose();
        server.Dispose();
    }
}
