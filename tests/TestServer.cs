using System.Collections.Concurrent;
using System.Text;
using Engine.Web;
using Server;
using Vorlet;

namespace Tests;

/// <summary>
/// The real server in a folder of its own, and a line to it on which a test sees the requests and puts in faults. It
/// starts with the first request that gets through and has the clock of the game that connected last. Any number of
/// games can share it: <c>new GameSetup { Network = server.Connect }</c>. A fault of the server fails the test.
/// </summary>
public sealed class TestServer : IDisposable
{
    readonly ConcurrentQueue<string> errors = [];
    readonly ConcurrentDictionary<string, Fault> faults = [];
    readonly GamesClock clock = new();
    readonly TempFolder temp = new();
    LocalServer? local;

    public sealed record Request(string Method, string Path, string? ContentType, string Body);

    public string Folder => temp.Path;

    /// <summary>What the games have sent, oldest first. A path includes its query.</summary>
    public ConcurrentQueue<Request> Requests { get; } = [];
    public bool IsReachable { get; set; } = true;

    /// <summary>When set, every request carries this player's session, without a sign-in.</summary>
    public string? SignedInAs { get; set; }

    /// <summary>One of the running server's parts, such as its <see cref="Database"/>.</summary>
    public T Get<T>()
        where T : notnull => local!.StartAsync().Result.Get<T>();

    /// <summary>Applies to the requests whose address contains the text, until it is mended. "" is every request.</summary>
    public void Break(string path, Fault fault) => faults[path] = fault;

    public void Mend() => faults.Clear();

    public IConnection Connect(App app)
    {
        clock.Game = app.Clock.WallClock;
        local ??= new(Connections.OptionsFor(app) with { Folder = Folder, Clock = clock, LogError = errors.Enqueue });
        return new Line(this, new(local.Address));
    }

    public void Dispose()
    {
        local?.Dispose();
        temp.Dispose();
        Assert.Empty(errors);
    }

    Fault? FaultFor(string address) =>
        faults.Where(fault => address.Contains(fault.Key)).OrderBy(fault => fault.Key.Length).LastOrDefault().Value;

    sealed class GamesClock : TimeProvider
    {
        public TimeProvider Game = System;

        public override DateTimeOffset GetUtcNow() => Game.GetUtcNow();
    }

    sealed class Line(TestServer server, HttpConnection http) : IConnection
    {
        public string ServerAddress => http.ServerAddress;
        public bool IsReachable => server.IsReachable;

        public float DelayOf(WebRequest request) => server.FaultFor(request.Url)?.Seconds ?? 0;

        public async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            var address = request.RequestUri!;
            var body = request.Content == null ? [] : await request.Content.ReadAsByteArrayAsync(cancel);
            var type = request.Content?.Headers.ContentType?.ToString();
            server.Requests.Enqueue(
                new(request.Method.Method, address.PathAndQuery, type, Encoding.UTF8.GetString(body))
            );
            return await (server.FaultFor(address.OriginalString)?.Answer?.Invoke(Forward) ?? Forward());

            async Task<HttpResponseMessage> Forward()
            {
                if (!address.IsLoopback)
                    throw new HttpRequestException("A test's requests stay on this machine.");
                var running = await server.local!.StartAsync();
                if (server.SignedInAs is { } player)
                    request.Headers.Add("Cookie", $"{Sessions.Cookie}={running.Get<Sessions>().TokenFor(player)}");
                return await http.SendAsync(request, cancel);
            }
        }

        public void Dispose() => http.Dispose();
    }
}
