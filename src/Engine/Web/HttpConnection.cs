/*
 * Sends each request through one of two invokers, chosen by its address, so that the server's
 * cookies stay apart from other hosts.
 */
using System.Net.NetworkInformation;

namespace Engine.Web;

/// <summary>The real network. Cookies are kept in memory, and only the game server sets and gets them.</summary>
public sealed class HttpConnection(string serverAddress) : IConnection
{
    readonly Uri server = new(serverAddress);
    /// <summary>
    /// Redirects come back as replies instead of being followed, and a server on this machine is
    /// reached without a proxy.
    /// </summary>
    readonly HttpMessageInvoker toServer = new(
        new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = !new Uri(serverAddress).IsLoopback }
    );
    readonly HttpMessageInvoker toOthers = new(new SocketsHttpHandler { UseCookies = false });

    public string ServerAddress { get; } = serverAddress.TrimEnd('/');
    /// <summary>
    /// A loopback server needs no network.
    /// </summary>
    public bool IsReachable => server.IsLoopback || NetworkInterface.GetIsNetworkAvailable();

    public Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
        (IsForServer(request.RequestUri!) ? toServer : toOthers).SendAsync(request, cancel);

    /// <summary>
    /// Authority includes a port that is not the scheme's default, so the same host on another port
    /// counts as foreign.
    /// </summary>
    bool IsForServer(Uri address) => address.Scheme == server.Scheme && address.Authority == server.Authority;

    public void Dispose()
    {
        toServer.Dispose();
        toOthers.Dispose();
    }
}
