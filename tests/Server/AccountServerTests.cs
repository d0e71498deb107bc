/*
 * Tests the account server over HTTP, with requests sent through the running game's own web
 * client. An identity belongs to a device secret and can be linked to a named account; an id token
 * from it opens a session, which later calls rely on without passing it. The order of sign-ins
 * therefore matters: a call acts for whoever signed in last. The base class supplies the server,
 * its address, the game and a clock that tests move by hand.
 */
using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;
using Engine.Web;
using Game.Online.Http;
using Server.Accounts;
using IPAddress = System.Net.IPAddress;
using IPEndPoint = System.Net.IPEndPoint;

namespace Tests.Server;

public sealed class AccountServerTests : ConnectedGame
{
    const string Archive = "/vorlet/v1/user_archive";
    const string Rank = "/vorlet/v1/rank?mode=normal";
    static readonly string Laptop = new('a', 32);
    static readonly string Desktop = new('b', 32);

    (int Status, JsonNode? Data) Call(string path, object? body = null)
    {
        var content = body == null ? null : new StringContent(Json.Text(body), Encoding.UTF8, "application/json");
        var reply = game.Ask(
            new WebRequest(body == null ? HttpMethod.Get : HttpMethod.Post, Address + path) { Content = content }
        );
        return (reply.Status, JsonNode.Parse(reply.Body)!["data"]);
    }

    /// <summary>
    /// A member that is missing or null becomes an empty string, which the backup test uses to see
    /// that a player has no archive.
    /// </summary>
    string Text(string member, string path, object? body = null) => $"{Call(path, body).Data![member]}";

    string NewAccount(string name) => Text("access_token", "/accounts/create", new { name, password = "password" });

    int SignIn(string id_token) => Call("/vorlet/v1/sign_in", new { login_type = "firebase", id_token }).Status;

    [Fact]
    public void Only_a_fresh_id_token_or_a_random_identifier_opens_a_session()
    {
        var token = Text("id_token", "/identity/anonymous", new { secret = Laptop });
        // A shortened token, an empty one and an account's access token are refused alike: an
        // access token proves the account but does not open a game session.
        Assert.All([token[..^3], "", NewAccount("ada")], bad => Assert.Equal(400, SignIn(bad)));
        Assert.Equal(422, Call("/vorlet/v1/luid_sign_in", new { luid = game.App.NewId() }).Status);
        // Shows that none of the refused attempts left a session behind.
        Assert.Equal(401, Call(Archive).Status);
        Assert.Equal((200, 200), (SignIn(token), Call(Archive).Status));
        // The same token worked a moment ago, so only its age can be the reason for the refusal.
        clock.Advance(TimeSpan.FromMinutes(11));
        Assert.Equal(400, SignIn(token));
    }

    [Fact]
    public void An_account_belongs_to_one_identity_until_it_is_unlinked()
    {
        var access_token = NewAccount("ada");
        var linked = Text("id", "/identity/link", new { secret = Laptop, access_token });
        Assert.Equal(409, Call("/identity/link", new { secret = Desktop, access_token }).Status);
        // The conflict works in both directions: a linked account takes no second identity, and a
        // linked identity takes no second account.
        Assert.Equal(409, Call("/identity/link", new { secret = Laptop, access_token = NewAccount("bob") }).Status);
        Assert.Equal(linked, Text("id", "/identity/sign_in", new { secret = Desktop, access_token }));
        // Signing in with the account moved the second device over for good, so its secret alone
        // now leads to the shared identity.
        Assert.Equal(linked, Text("id", "/identity/anonymous", new { secret = Desktop }));

        var unlink = (string? token) => Call("/identity/unlink", new { secret = Laptop, access_token = token });
        Assert.Equal((400, 409), (unlink(null).Status, unlink(NewAccount("eve")).Status));
        // Unlinking can be repeated: the second call finds nothing linked and succeeds with the
        // same answer.
        Assert.All([1, 2], _ => Assert.Null(unlink(access_token).Data!["account_name"]));
    }

    [Fact]
    public void A_device_leaves_no_row_behind_unless_an_account_or_another_device_still_has_it()
    {
        var (ada, bob) = (NewAccount("ada"), NewAccount("bob"));
        Play(Laptop, "Ada", score: 500);
        Join(Laptop, ada);
        Play(Desktop, "Ada", score: 900);
        Assert.Equal(["Ada 900", "Ada 500"], Rows());
        // The second device leaves its own player for the account's. That player had no other
        // device, so its row goes and its 900 replaces the 500 of the player that stays.
        var token = Join(Desktop, ada);
        Assert.Equal((401, 401), (Call(Rank).Status, Post("Ada", 900))); // the session still names who has gone
        SignIn(token);
        Assert.Equal(["Ada 900"], Rows());

        var other = new string('c', 32);
        Play(other, "Bob", score: 10);
        Join(other, bob);
        // Ada's account lets go of the player, which from here on is held only by the two devices.
        Call("/identity/unlink", new { secret = Laptop, access_token = ada });
        // The first device still has the player, so the row stays, and Bob does not get the 900
        // yet.
        Join(Desktop, bob);
        Assert.Equal(["Ada 900", "Bob 10"], Rows());
        // Now the last holder leaves: the row disappears and its better score passes to Bob, 900
        // instead of 10.
        Join(Laptop, bob);
        Assert.Equal(["Bob 900"], Rows());

        string Join(string secret, string access_token) =>
            Text("id_token", "/identity/sign_in", new { secret, access_token });

        void Play(string secret, string user_name, int score)
        {
            SignIn(Text("id_token", "/identity/anonymous", new { secret }));
            Post(user_name, score);
        }

        int Post(string user_name, int score) =>
            Call(
                "/vorlet/v1/user_info",
                new User
                {
                    user_name = user_name,
                    avatar = "0",
                    all_score = new() { normal = score },
                }
            ).Status;

        // Needs a valid session, as the ranking answers 401 without one. The rows keep the
        // server's order, highest score first.
        IEnumerable<string> Rows() =>
            Call(Rank).Data!["global_list"]!.AsArray().Select(row => $"{row!["user_name"]} {row["highest_score"]}");
    }

    [Fact]
    public void Names_are_unique_passwords_are_checked_and_guessing_is_stopped()
    {
        NewAccount("Ada");
        // Names are compared without outer spaces and without regard to case, so this one is
        // taken. Passwords do keep their case, as the attempts below show.
        Assert.Equal(409, Call("/accounts/create", new { name = " ADA ", password = "another one" }).Status);
        Assert.Equal(422, Call("/accounts/create", new { name = "Bob", password = "short" }).Status);
        Assert.Equal(422, Call("/accounts/create", new { name = "\uFFFE", password = "password" }).Status);
        Assert.Equal((403, 200), (Attempt("ada", "Password"), Attempt("ada", "password")));
        // If the attempts fall into two counting periods, twice the limit plus one still puts more
        // than the limit into one of them.
        Assert.Contains(
            429,
            Enumerable.Range(0, 2 * AccountRoutes.AttemptsPerNameAndSender + 1).Select(_ => Attempt("ada", "guess"))
        );
        // The limit holds for name and sender together, so the owner can still sign in from
        // another address while guesses from here are blocked.
        Assert.Equal(200, AttemptFromElsewhere("ada", "password"));
        // A new name for each guess keeps clear of the limit per name, so it is the sender's own
        // limit that must answer.
        Assert.Contains(
            429,
            Enumerable.Range(0, 2 * AccountRoutes.AttemptsPerSender + 1).Select(n => Attempt($"eve {n}", "guess"))
        );

        int Attempt(string name, string password) => Call("/accounts/sign_in", new { name, password }).Status;

        // Uses a client of its own because the game's requests would all come from the same
        // address. The proxy is off so that the server sees the address that Connect binds.
        int AttemptFromElsewhere(string name, string password)
        {
            using var http = new HttpMessageInvoker(
                new SocketsHttpHandler { UseProxy = false, ConnectCallback = Connect }
            );
            using var request = new HttpRequestMessage(HttpMethod.Post, Address + "/accounts/sign_in")
            {
                Content = new StringContent(Json.Text(new { name, password }), Encoding.UTF8, "application/json"),
            };
            return (int)http.Send(request, TestContext.Current.CancellationToken).StatusCode;
        }

        static async ValueTask<Stream> Connect(SocketsHttpConnectionContext context, CancellationToken cancel)
        {
            var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
            // Binding before connecting sets the sender's address, here a second loopback one;
            // port 0 lets the system pick a free port.
            socket.Bind(new IPEndPoint(IPAddress.Parse("127.0.0.2"), 0));
            await socket.ConnectAsync(context.DnsEndPoint, cancel);
            return new NetworkStream(socket, ownsSocket: true);
        }
    }

    [Theory]
    [InlineData("/identity/anonymous")]
    [InlineData("/vorlet/v1/luid_sign_in")]
    public void One_sender_makes_only_so_many_players_and_those_go_on_signing_in(string path)
    {
        // The body carries the number as 32 hex digits under both names, so it suits either route.
        int Join(int number) => Call(path, new { secret = $"{number:x32}", luid = $"{number:x32}" }).Status;

        Assert.All(Enumerable.Range(0, Newcomers.MaxPerHour), number => Assert.Equal(200, Join(number)));

        // Numbers start at 0, so this one is the first beyond the limit. Number 0 is known already
        // and is not counted as a newcomer.
        Assert.Equal((429, 200), (Join(Newcomers.MaxPerHour), Join(0)));
        // New accounts draw on the same allowance, so they cannot be used to get round it.
        Assert.Equal(429, Call("/accounts/create", new { name = "ada", password = "password" }).Status);
    }

    [Fact]
    public void User_info_takes_only_our_avatars_and_never_lowers_a_score()
    {
        SignIn(Text("id_token", "/identity/anonymous", new { secret = Laptop }));
        Assert.Equal(200, Post("14", score: 900).Status);
        // The lower score is accepted without an error, but the reply still holds 900.
        Assert.Equal(900, (int)Post($"{Address}/accounts/pictures/0.png", score: 5).Data!["all_score"]!["normal"]!);
        // Near misses: the number after the accepted 14, a second spelling of 1, a foreign host,
        // and two paths on our own server that are no avatar.
        string[] foreign =
        [
            "",
            "15",
            "01",
            "https://example.org/a.png",
            $"{Address}/files/a",
            $"{Address}/accounts/pictures/8.png",
        ];
        Assert.All(foreign, avatar => Assert.Equal(422, Post(avatar, score: 0).Status));

        (int Status, JsonNode? Data) Post(string avatar, int score) =>
            Call(
                "/vorlet/v1/user_info",
                new User
                {
                    user_name = "Ada",
                    avatar = avatar,
                    all_score = new() { normal = score },
                }
            );
    }

    [Fact]
    public void A_backup_is_its_owners_alone_and_a_file_that_none_names_is_gone_after_a_day()
    {
        server.SignedInAs = "ada";
        var archive_url = Upload([1]);
        var forgotten = Upload([2]);
        var record = new
        {
            archive_url,
            archive_data = new global::Game.Online.Backup.ArchiveShortData(1, 2, 3, 4, "today"),
        };
        Assert.Equal(200, Call(Archive, record).Status);
        // The owner may send the same record again, as a client does when it repeats a request.
        Assert.Equal(200, Call(Archive, record).Status);
        // The file that no record names is still served until the day is over, which leaves time
        // to upload first and send the record afterwards.
        Assert.Equal([2], game.Ask(WebRequest.Get(forgotten)).Body);
        clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal(404, game.Ask(WebRequest.Get(forgotten)).Status);
        Assert.Equal([1], game.Ask(WebRequest.Get(Text("archive_url", Archive))).Body);
        server.SignedInAs = "mallory";
        // Knowing the address of a file does not let another player claim it, and the refused
        // attempt leaves that player without an archive.
        Assert.Equal((403, ""), (Call(Archive, record).Status, Text("archive_url", Archive)));

        // The address arrives through a callback while the game runs, so frames are run until it
        // is there.
        string Upload(byte[] bytes)
        {
            string? stored = null;
            new CloudFileService().Upload(bytes, (_, _, address) => stored = address);
            game.RunUntil(() => stored != null);
            return stored!;
        }
    }
}
