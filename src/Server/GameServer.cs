/*
 * Builds, runs and stops the web application that hosts every feature. The two outer StartAsync
 * overloads only decide how to listen; both hand that choice to the private one, which prepares
 * the folder, registers the services, builds the pipeline, migrates and maps each feature, and
 * starts taking requests last. Features are found by reflection and live in the container as
 * singletons, as do the shared services that their constructors ask for. The caller owns the
 * returned instance and must dispose it to stop the server.
 */
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text.Json;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Server;

/// <summary>A running game server.</summary>
public sealed class GameServer : IAsyncDisposable
{
    /// <summary>The file in the server's folder that holds the certificate chain and its private key for https.</summary>
    public const string CertificateFile = "certificate.pem";

    /// <summary>
    /// IsClass leaves out the interface itself, which is assignable to itself. Each class found
    /// must be one that the container can construct.
    /// </summary>
    static readonly Type[] Features =
    [
        .. typeof(IRoutes).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IRoutes))),
    ];

    readonly WebApplication web;

    GameServer(WebApplication web) => this.web = web;

    /// <summary>One of the things that a feature's constructor may ask for.</summary>
    public T Get<T>()
        where T : notnull => web.Services.GetRequiredService<T>();

    /// <summary>Listens at the options' address: with https on every network, with http on this machine only.</summary>
    public static Task<GameServer> StartAsync(ServerOptions options)
    {
        // Only the scheme and port count; the host in the address does not affect where the server
        // listens. An https address without a port gives 443.
        var address = new Uri(options.Address);
        return StartAsync(
            options,
            host =>
            {
                if (address.Scheme == Uri.UriSchemeHttps)
                    host.ConfigureKestrel(kestrel =>
                        kestrel.ListenAnyIP(address.Port, port => UseHttps(port, options))
                    );
                else
                    host.ConfigureKestrel(kestrel => kestrel.ListenLocalhost(address.Port));
            }
        );
    }

    /// <summary>Takes over a socket that listens already.</summary>
    internal static Task<GameServer> StartAsync(ServerOptions options, Socket socket) =>
        StartAsync(
            options,
            host =>
                host.UseSockets(transport => transport.CreateBoundListenSocket = _ => socket)
                    .ConfigureKestrel(kestrel => kestrel.Listen((IPEndPoint)socket.LocalEndPoint!))
        );

    static async Task<GameServer> StartAsync(ServerOptions options, Action<IWebHostBuilder> listen)
    {
        // The folder must exist before it can be searched. Temporary files go before any feature
        // runs, so none that this server is still writing is deleted.
        PrivateFiles.CreateFolder(options.Folder);
        PrivateFiles.DeleteTemporary(options.Folder);

        // The empty builder reads no environment and has no logger, so no request can reach a log.
        var builder = WebApplication.CreateEmptyBuilder(new() { ContentRootPath = AppContext.BaseDirectory });
        // Kestrel runs these callbacks in order, and endpoint defaults reach only endpoints added
        // after them. So Limits.Apply has to be registered before listen, or connections would
        // bypass ConnectionCap.
        listen(builder.WebHost.UseKestrelCore().ConfigureKestrel(Limits.Apply));
        AddServices(builder.Services, options);
        var web = builder.Build();
        try
        {
            web.Use(new RequestGuard(options).Invoke);
            // Called explicitly, because WebApplication would otherwise put routing first, ahead
            // of the guard.
            web.UseRouting();
            foreach (var type in Features)
            {
                // The constructor runs before the feature's own migration, so it must not query
                // its tables. Map and the migrations finish before the server starts, so no
                // request meets a missing table.
                var feature = (IRoutes)web.Services.GetRequiredService(type);
                if (feature.Schema is { } schema)
                    web.Services.GetRequiredService<Database>().Migrate(schema);
                feature.Map(web);
            }
            await web.StartAsync();
            return new(web);
        }
        catch
        {
            // No GameServer exists yet for the caller to dispose, so the services are released
            // here before the error goes on.
            await web.DisposeAsync();
            throw;
        }
    }

    static void AddServices(IServiceCollection services, ServerOptions options)
    {
        // ThrowOnBadRequest turns a failed binding into an exception instead of a bare 400, the
        // status that Refusal keeps for bad tokens.
        services
            .AddSingleton(options)
            .AddSingleton<IHostLifetime, OwnedLifetime>()
            .AddSingleton<Database>()
            .AddSingleton<SigningKeys>()
            .AddSingleton<Tokens>()
            .AddSingleton<Sessions>()
            .AddSingleton<Accounts.Newcomers>()
            .AddSingleton<ConnectionCap>()
            .AddRoutingCore()
            .Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.FromSeconds(2))
            .Configure<RouteHandlerOptions>(handlers => handlers.ThrowOnBadRequest = true)
            .ConfigureHttpJsonOptions(json =>
            {
                json.SerializerOptions.PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower;
                json.SerializerOptions.RespectNullableAnnotations = true;
                // A missing constructor parameter without a default now fails, as does a null
                // where none is allowed: a score upload without its mode is refused, not read as
                // null.
                json.SerializerOptions.RespectRequiredConstructorParameters = true;
            });
        foreach (var type in Features)
            services.AddSingleton(type);
    }

    static void UseHttps(ListenOptions port, ServerOptions options)
    {
        var path = Path.Combine(options.Folder, CertificateFile);
        if (!File.Exists(path))
            throw new FileNotFoundException($"For https, put the certificate and its private key into {path}.");
        // Takes the first certificate in the file, so the server's own must precede the rest of
        // its chain.
        var certificate = X509Certificate2.CreateFromPemFile(path);
        if (certificate.Extensions.OfType<X509EnhancedKeyUsageExtension>().Any(IsNotForServers))
            throw new CryptographicException($"The certificate in {path} is not one for servers.");
        if (certificate.NotAfter < options.Clock.GetUtcNow())
            throw new CryptographicException($"The certificate in {path} has run out.");
        var chain = new X509Certificate2Collection();
        chain.ImportFromPemFile(path);
        port.UseHttps(https =>
        {
            https.ServerCertificate = certificate;
            https.ServerCertificateChain = chain;
        });
    }

    /// <summary>
    /// The number is the standard id of server authentication. A certificate without any usage
    /// extension never gets here and is accepted.
    /// </summary>
    static bool IsNotForServers(X509EnhancedKeyUsageExtension usage) =>
        usage.EnhancedKeyUsages["1.3.6.1.5.5.7.3.1"] == null;

    public async ValueTask DisposeAsync()
    {
        // Running requests get up to the two seconds of ShutdownTimeout before the services they
        // use are disposed.
        await web.StopAsync();
        await web.DisposeAsync();
    }

    /// <summary>Leaves Ctrl+C and the other signals to the program that owns the server.</summary>
    sealed class OwnedLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancel) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancel) => Task.CompletedTask;
    }
}
