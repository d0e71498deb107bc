using System.Net;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;

namespace Server;

/// <summary>Closes the connections that one sender has too many of, or they could shut everybody else out.</summary>
public sealed class ConnectionCap : IDisposable
{
    public const int MaxPerSender = 500;

    readonly PartitionedRateLimiter<string> open = PartitionedRateLimiter.Create(
        static (string sender) =>
            RateLimitPartition.GetConcurrencyLimiter(sender, static _ => new() { PermitLimit = MaxPerSender })
    );

    public async Task Invoke(ConnectionContext connection, Func<Task> serve)
    {
        using var place = open.AttemptAcquire(Quota.SenderOf((connection.RemoteEndPoint as IPEndPoint)?.Address));
        if (place.IsAcquired)
            await serve();
    }

    public void Dispose() => open.Dispose();
}
