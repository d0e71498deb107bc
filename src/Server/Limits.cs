using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Mvc;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;

namespace Server;

/// <summary>
/// The bounds on what a request may bring. A body may have 64 KB unless its route allows more, and is complete within two
/// minutes.
/// </summary>
public static class Limits
{
    const int BodyBytes = 64 << 10;

    internal static void Apply(KestrelServerOptions kestrel)
    {
        kestrel.ConfigureEndpointDefaults(endpoint =>
            endpoint.Use(endpoint.ApplicationServices.GetRequiredService<ConnectionCap>().Invoke)
        );
        kestrel.AddServerHeader = false;
        kestrel.Limits.MaxRequestBodySize = BodyBytes;
        // The rate is an average, so any that can be reached would let a body wait for its last byte for hours.
        kestrel.Limits.MinRequestBodyDataRate = new(double.MaxValue, gracePeriod: TimeSpan.FromMinutes(2));
        kestrel.Limits.MaxConcurrentConnections = 10_000;
    }

    public static RouteHandlerBuilder AllowBody(this RouteHandlerBuilder route, int bytes) =>
        route.WithMetadata(new RequestSizeLimitAttribute(bytes));

    /// <summary>Reads a form, multipart or URL-encoded, into memory. Anything else is refused.</summary>
    public static async Task<IFormCollection> ReadForm(this HttpRequest request)
    {
        if (!request.HasFormContentType)
            throw Refusal.BadBody("A form is expected.");
        try
        {
            return await request.ReadFormAsync(
                new FormOptions { ValueCountLimit = 100, MemoryBufferThreshold = int.MaxValue }
            );
        }
        catch (Exception e)
            when (e
                    is InvalidDataException
                        or NotSupportedException
                        or IOException
                        and not Microsoft.AspNetCore.Http.BadHttpRequestException
            )
        {
            throw Refusal.BadBody("The form cannot be read.");
        }
    }

    /// <summary>Reads a body or a form's file, which the route's limit has bounded.</summary>
    /// <param name="pay">Told of the bytes as they arrive, so that a body which never ends has its price too.</param>
    public static async Task<byte[]> ReadAllBytes(this Stream body, Action<int>? pay = null)
    {
        using var bytes = new MemoryStream();
        var chunk = new byte[16 << 10];
        while (await body.ReadAsync(chunk) is > 0 and var count)
        {
            pay?.Invoke(count);
            bytes.Write(chunk, 0, count);
        }
        return bytes.ToArray();
    }
}
