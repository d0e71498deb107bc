namespace Engine.Web;

/// <summary>What carries a game's requests: the real network, none, or a test's network with its faults.</summary>
public interface IConnection : IDisposable
{
    /// <summary>The game server's base address, without a slash at its end.</summary>
    string ServerAddress { get; }
    bool IsReachable { get; }

    /// <summary>The seconds, on the game's clock, by which a simulated network holds this request back.</summary>
    float DelayOf(WebRequest request) => 0;

    /// <summary>Called on any thread. Returns when the reply's headers have arrived.</summary>
    Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel);
}
