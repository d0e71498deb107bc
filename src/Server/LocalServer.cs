using System.Net;
using System.Net.Sockets;

namespace Server;

/// <summary>
/// A server inside another program, reachable from this machine only. Its port opens as soon as its address is asked
/// for, long before the server has started. The folder remembers the port, because the game stores addresses.
/// </summary>
public sealed class LocalServer : IDisposable
{
    // Below the ports that systems hand to outgoing connections.
    const int FirstPort = 20_000;
    const int PortCount = 12_000;

    readonly Lazy<(Socket Socket, string Address)> port;
    readonly Lazy<Task<GameServer>> server;

    public LocalServer(ServerOptions options)
    {
        port = new(() => Listen(options.Folder));
        server = new(() =>
            Task.Run(() => GameServer.StartAsync(options with { Address = Address, IsLocal = true }, port.Value.Socket))
        );
    }

    public string Address => port.Value.Address;

    /// <summary>Starts the server on another thread, once.</summary>
    public Task<GameServer> StartAsync() => server.Value;

    static (Socket, string) Listen(string folder)
    {
        PrivateFiles.CreateFolder(folder);
        var file = Path.Combine(folder, "port");
        var kept = File.Exists(file) && ushort.TryParse(File.ReadAllText(file), out var number) ? number : 0;
        var socket = ListenFrom(kept > 0 ? kept : FirstPort + Random.Shared.Next(PortCount));
        var port = ((IPEndPoint)socket.LocalEndPoint!).Port;
        if (kept == 0)
            File.WriteAllText(file, $"{port}");
        return (socket, $"http://{IPAddress.Loopback}:{port}");
    }

    // When another program has the port, the next free one serves for this run.
    static Socket ListenFrom(int first)
    {
        for (var port = first; ; port++)
        {
            var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
            try
            {
                socket.Bind(new IPEndPoint(IPAddress.Loopback, port));
                socket.Listen();
                return socket;
            }
            catch (SocketException) when (port < Math.Min(first + 100, IPEndPoint.MaxPort))
            {
                socket.Dispose();
            }
        }
    }

    public void Dispose()
    {
        if (server.IsValueCreated)
            Task.Run(StopAsync).Wait();
        if (port.IsValueCreated)
            port.Value.Socket.Dispose();
    }

    async Task StopAsync()
    {
        await Task.WhenAny(server.Value); // a failed start has been reported to whoever started it
        if (server.Value.IsCompletedSuccessfully)
            await server.Value.Result.DisposeAsync();
    }
}
