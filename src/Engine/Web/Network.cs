namespace Engine.Web;

/// <summary>
/// The game's web requests; call it on the game's thread. Each request gets exactly one reply, at the start of a later
/// frame. Failures are replies too.
/// </summary>
public sealed class Network(App app) : IDisposable
{
    internal const string Unreachable = "The network is unreachable";

    readonly List<Transfer> transfers = [];
    readonly HashSet<string> silentServers = [];
    readonly Lock connecting = new();
    IConnection? connection;

    /// <summary>The game server's base address, without a slash at its end. It is the same at every start.</summary>
    public string ServerAddress => Connection.ServerAddress;

    /// <summary>The static file host's base address, without a slash at its end.</summary>
    public string FileHost => HostOrServer(app.Settings.Server.FileHost);

    /// <summary>The base address of the store that offers the game, without a slash at its end.</summary>
    public string StoreHost => HostOrServer(app.Settings.Server.StoreHost);
    public bool IsReachable => Connection.IsReachable;

    IConnection Connection
    {
        get
        {
            lock (connecting)
                return connection ??= app.Setup.Network(app);
        }
    }

    /// <summary>Makes the connection on another thread, ahead of its first use.</summary>
    public void ConnectInBackground() => Task.Run(() => Connection);

    string HostOrServer(string host) => host == "" ? ServerAddress : host.TrimEnd('/');

    /// <summary>Replaces the connection, as when the machine joins a network or leaves it.</summary>
    public void Use(IConnection next)
    {
        lock (connecting)
        {
            connection?.Dispose();
            connection = next;
        }
    }

    public void Send(WebRequest request, Action<WebReply> done)
    {
        var transfer = new Transfer(request, done, Connection, app.Clock.RealTime);
        transfers.Add(transfer);
        transfer.StartIfDue(app.Clock.RealTime);
    }

    public Task<WebReply> SendAsync(WebRequest request)
    {
        var reply = new TaskCompletionSource<WebReply>();
        Send(request, reply.SetResult);
        return reply.Task;
    }

    /// <summary>Hands out the replies that have arrived. Requests that their callbacks send wait for a later frame.</summary>
    internal void Deliver()
    {
        for (int i = 0, left = transfers.Count; left > 0; left--)
        {
            var transfer = transfers[i];
            if ((app.Paused && !transfer.FromSystem) || transfer.Poll(app.Clock.RealTime) is not { } reply)
            {
                i++;
                continue;
            }
            transfers.RemoveAt(i);
            if (transfer.Obstacle is { } obstacle)
                WarnOnce(transfer.Url, obstacle);
            app.RunGuarded((transfer, reply), static ended => ended.transfer.Done(ended.reply));
        }
    }

    // The rest of the address may hold a token or an id, which must not reach the log.
    void WarnOnce(string url, string obstacle)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address))
            return;
        var server = address.GetComponents(UriComponents.SchemeAndServer, UriFormat.UriEscaped);
        if (silentServers.Add(server))
            app.Log.Warn($"[Network] No reply from {server}: {obstacle}");
    }

    /// <summary>Blocks until the requests that have left are answered, so that replies come in a fixed frame.</summary>
    internal void WaitForReplies()
    {
        foreach (var transfer in transfers)
            transfer.Wait();
    }

    public void Dispose()
    {
        foreach (var transfer in transfers)
            transfer.Abort();
        transfers.Clear();
        Use(new NoConnection());
    }
}
