namespace Engine.Web;

/// <summary>A machine without a network: every request fails in the next frame.</summary>
public sealed class NoConnection : IConnection
{
    public string ServerAddress => "http://localhost";
    public bool IsReachable => false;

    public Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
        throw new HttpRequestException(Network.Unreachable);

    public void Dispose() { }
}
