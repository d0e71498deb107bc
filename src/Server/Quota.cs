using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;

namespace Server;

/// <summary>Gives each key, such as a name or a sender, so much in every window of real time, and refuses more.</summary>
public sealed class Quota(int amount, TimeSpan window) : IDisposable
{
    readonly PartitionedRateLimiter<string> limiter = PartitionedRateLimiter.Create(
        (string key) =>
            RateLimitPartition.GetFixedWindowLimiter(key, _ => new() { PermitLimit = amount, Window = window })
    );

    /// <summary>The key of a network address. An IPv6 host can choose the second half of its address freely.</summary>
    public static string SenderOf(IPAddress? address) =>
        address is { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false }
            ? Convert.ToHexString(address.GetAddressBytes().AsSpan(0, 8))
            : $"{address?.MapToIPv4()}";

    public void Spend(HttpContext sender, int share = 1) => Spend(SenderOf(sender.Connection.RemoteIpAddress), share);

    public void Spend(string key, int share = 1)
    {
        using var lease = limiter.AttemptAcquire(key, share);
        if (!lease.IsAcquired)
            throw Refusal.TooMany();
    }

    public void Dispose() => limiter.Dispose();
}
