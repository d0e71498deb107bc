/*
 * Starts a local server, fills its database with players and lets 64 clients send requests to it
 * at once. Each client waits for its reply before it sends again, so the load follows the speed of
 * the server. Every measurement gathers the times of all clients, sorts them and prints the rate,
 * the median and the 99th percentile.
 */
using System.Diagnostics;
using System.Net.Http.Json;
using Server;

namespace Dev.Benchmarks;

/// <summary>Loads a server of its own with rank requests, from this process and for a fixed time.</summary>
sealed class ServerBench : IBenchmark
{
    const int Players = 100_000;
    const int Clients = 64;
    const string Rank = "/vorlet/v1/rank";

    /// <summary>
    /// Players are seeded with normal scores below this, and each upload raises it by one. The
    /// first upload sends 60,001, so every upload beats all the scores before it.
    /// </summary>
    int highestScore = 60_000;

    public void Run(string folder) => RunAsync(folder).GetAwaiter().GetResult();

    async Task RunAsync(string folder)
    {
        using var local = new LocalServer(new() { Folder = folder });
        var server = await local.StartAsync();
        AddPlayers(server.Get<Database>());
        var sessions = server.Get<Sessions>();
        // The 2000 sessions belong to every fiftieth player, from 0 to 99,950, and so are spread
        // over the whole table.
        var cookies = Enumerable
            .Range(0, 2000)
            .Select(i => $"{Sessions.Cookie}={sessions.TokenFor(IdOf(i * 50))}")
            .ToArray();
        // All clients share this one, and each request names its player in a Cookie header of its
        // own, so the handler must not manage cookies itself.
        using var http = new HttpClient(new SocketsHttpHandler { UseCookies = false, UseProxy = false })
        {
            BaseAddress = new(local.Address),
            Timeout = TimeSpan.FromSeconds(20),
        };

        Console.WriteLine(
            $"{Players:N0} players, {Clients} clients; the first request takes {await Send(0, upload: false):0} ms"
        );
        await Measure("warming up", seconds: 1, uploadShare: 0);
        await Measure("boards", seconds: 2, uploadShare: 0);
        await Measure("boards, and one in ten a new record", seconds: 2, uploadShare: .1);

        async Task Measure(string name, int seconds, double uploadShare)
        {
            var clock = Stopwatch.StartNew();
            var byClient = await Task.WhenAll(Enumerable.Range(0, Clients).Select(Client));
            var times = byClient.SelectMany(list => list).Order().ToArray();
            // Clients look at the clock only before a request, so the last replies come after the
            // time is up; dividing by the real elapsed time allows for that. Of 1000 sorted times,
            // the median is at index 500 and the 99 % mark at 990.
            Console.WriteLine(
                $"{name}: {times.Length / clock.Elapsed.TotalSeconds:N0} requests a second, "
                    + $"median {times[times.Length / 2]:0.0} ms, 99 % under {times[times.Length * 99 / 100]:0.0} ms"
            );

            async Task<List<double>> Client(int seed)
            {
                var random = new Random(seed);
                List<double> taken = [];
                // With a share of 0 the comparison is never true, so only boards are requested.
                while (clock.Elapsed.TotalSeconds < seconds)
                    taken.Add(await Send(random.Next(cookies.Length), random.NextDouble() < uploadShare));
                return taken;
            }
        }

        async Task<double> Send(int player, bool upload)
        {
            var start = Stopwatch.GetTimestamp();
            using var request = upload
                ? new HttpRequestMessage(HttpMethod.Post, Rank) { Content = NewRecord() }
                : new HttpRequestMessage(HttpMethod.Get, Rank + "?mode=normal");
            request.Headers.Add("Cookie", cookies[player]);
            using var reply = await http.SendAsync(request);
            // A failed request ends the benchmark, so that quick error replies cannot pass for
            // speed.
            reply.EnsureSuccessStatusCode();
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
    }

    /// <summary>
    /// The clients run in parallel, hence the atomic increment: no two uploads carry the same
    /// score.
    /// </summary>
    JsonContent NewRecord() =>
        JsonContent.Create(new { highest_score = Interlocked.Increment(ref highestScore), mode = "normal" });

    static string IdOf(int player) => $"player-{player}";

    void AddPlayers(Database database)
    {
        var random = new Random(1);
        using var sql = database.Open();
        // One transaction around all the inserts spares a commit for each of the 100,000 rows.
        using var transaction = sql.BeginTransaction();
        for (var i = 0; i < Players; i++)
            sql.Execute(
                $"""
                INSERT INTO players (id, name, avatar, normal, hell)
                VALUES ({IdOf(i)}, {$"Player {i}"}, {$"{i % 15}"}, {random.Next(highestScore)}, {random.Next(9000)})
                """
            );
        transaction.Commit();
    }
}
