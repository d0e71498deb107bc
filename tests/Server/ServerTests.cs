/*
 * Sends good, broken, oversized and excessive requests to a test server and checks the status
 * codes and what is left behind. Send, Sign and Upload go through the game's own network, while
 * Connect opens raw sockets for requests that must stay unfinished or silent. The usual path is to
 * set server.SignedInAs, obtain a permit with Sign and hand it to Upload. server.Get reaches into
 * the running server to issue tokens or inspect its state. Lifetimes and daily limits are tested
 * by advancing the shared clock, not by waiting.
 */
using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;
using Engine.Web;
using Game.Online.Http;
using Server;
using Server.Routes;
using IPAddress = System.Net.IPAddress;

namespace Tests.Server;

public sealed class ServerTests : ConnectedGame
{
    const string SignPath = "/vorlet/v1/misc/signUploadRequest";
    const string JsonType = "application/json";
    /// <summary>
    /// The hash promises a file with the text "abc": Upload succeeds with exactly that text and
    /// gets 422 for "abd".
    /// </summary>
    const string GoodBody = """{"md5":"900150983cd24fb0d6963f7d28e17f72"}""";

    WebReply Send(string method, string path, string type, string body)
    {
        // Latin1 turns each character up to 0xFF into one byte, so a test can send bytes that are
        // not valid UTF-8. Adding the type without validation lets malformed content types through
        // to the server.
        var content = new ByteArrayContent(Encoding.Latin1.GetBytes(body));
        content.Headers.TryAddWithoutValidation("Content-Type", type);
        return game.Ask(new(new(method), Address + path) { Content = content });
    }

    /// <summary>
    /// Needs a signed-in player, since the route answers 401 without a session. The permit it
    /// returns is bound to the hash in GoodBody.
    /// </summary>
    CloudFileService.FileUploadResponse Sign() =>
        Json.Read<JsonResult<CloudFileService.FileUploadResponse>>(
            Send("POST", SignPath, JsonType, GoodBody).Body
        )!.data!;

    int Upload(string? permit, string file, string name = "file.dat")
    {
        var form = new MultipartFormDataContent
        {
            { new StringContent(permit!), "permit" },
            { new StringContent(file), "file", name },
        };
        // With this Expect header the client waits for the server's go-ahead before sending the
        // body, so a refusal can arrive before a large file is on its way.
        return game.Ask(
            new(HttpMethod.Post, Address + "/files") { Content = form, Headers = [("Expect", "100-continue")] }
        ).Status;
    }

    Socket Connect(Uri address)
    {
        server.Get<Sessions>(); // returns when the server has started
        // The timeout turns a server that never answers into an exception after 20 seconds instead
        // of a test that hangs.
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { ReceiveTimeout = 20_000 };
        socket.Connect(address.Host, address.Port);
        return socket;
    }

    [Fact]
    public void Broken_huge_and_hostile_requests_get_a_clear_refusal_that_is_never_400()
    {
        // A one-letter boundary keeps the hand-written form bodies readable. In the table below,
        // each row is meant to fail for one reason: the 70,000 spaces, for instance, stand before
        // valid JSON, so size alone causes the 413.
        const string form = "multipart/form-data; boundary=b";
        (int Status, string Method, string Path, string Type, string Body)[] requests =
        [
            (422, "POST", SignPath, JsonType, ""),
            (422, "POST", SignPath, JsonType, "null"),
            (422, "POST", SignPath, JsonType, "{}"),
            (422, "POST", SignPath, JsonType, """{"md5":"""),
            (422, "POST", SignPath, JsonType, """{"md5":null}"""),
            (422, "POST", SignPath, JsonType, """{"md5":"\ud800"}"""),
            (422, "POST", SignPath, JsonType, "{\"md5\":\"\xff\xfe\"}"),
            (422, "POST", SignPath, JsonType, """{"md5":"'; DROP TABLE uploads; --"}"""),
            (422, "POST", SignPath, JsonType, "{\"a\":" + new string('[', 5000)),
            (422, "POST", SignPath, JsonType + "; charset=klingon", GoodBody),
            (415, "POST", SignPath, "text/html", GoodBody),
            (413, "POST", SignPath, JsonType, new string(' ', 70_000) + GoodBody),
            (405, "DELETE", SignPath, JsonType, ""),
            (422, "POST", "/files", JsonType, "{}"),
            (422, "POST", "/files", "multipart/form-data", "no boundary"),
            (422, "POST", "/files", form, "--b\r\nContent-Disposition: form-data; name=permit\r\n\r\ncut"),
            (422, "POST", "/files", form, "--b\r\nnonsense\r\n\r\nx\r\n--b--"),
            (403, "POST", "/files", form, "--b\r\nContent-Disposition: form-data; name=permit\r\n\r\na.b.c\r\n--b--"),
            (422, "POST", "/files", "application/x-www-form-urlencoded", string.Concat(Enumerable.Repeat("a=1&", 500))),
            (404, "GET", "/files/..%2Fkeys%2Fsession.key", JsonType, ""),
            (404, "GET", $"/files/{Guid.Empty:N}", JsonType, ""),
            (404, "GET", "/server.db", JsonType, ""),
        ];
        // Signing in first keeps a 401 from hiding the refusals that are tested here.
        server.SignedInAs = "mallory";
        Assert.All(
            requests,
            request =>
            {
                var reply = Send(request.Method, request.Path, request.Type, request.Body);
                Assert.Equal(request.Status, reply.Status);
                // The status must also be in the JSON body, under status.code. That holds for the
                // 404, 405, 413 and 415 rows too, so an empty or plain text error page fails here.
                Assert.Equal(request.Status, (int)JsonNode.Parse(reply.Text)!["status"]!["code"]!);
            }
        );
    }

    [Fact]
    public void A_session_is_needed_and_cannot_be_forged_borrowed_or_kept_for_ever()
    {
        Assert.Equal(401, Send("POST", SignPath, JsonType, GoodBody).Status);
        var session = server.Get<Sessions>().TokenFor("ada");
        var other = server.Get<Sessions>().TokenFor("bob").Split('.');
        Assert.Equal(200, SignWith(session));
        // Takes the first two parts from bob's token and the last from ada's. Both tokens are
        // genuine, so the mixture is refused only if the last part is checked against the others.
        Assert.Equal(401, SignWith($"{other[0]}.{other[1]}.{session.Split('.')[2]}"));
        // A token issued by the same server for uploads must not pass as a session, even though it
        // names ada and has not expired.
        Assert.Equal(401, SignWith(server.Get<Tokens>().Issue("upload", "ada", TimeSpan.FromDays(1))));
        clock.Advance(TimeSpan.FromDays(8));
        Assert.Equal(401, SignWith(session));

        // Writes the cookie by hand, so that each call decides which token is sent, whatever the
        // game itself holds.
        int SignWith(string token) =>
            game.Ask(
                new(HttpMethod.Post, Address + SignPath)
                {
                    Content = new StringContent(GoodBody, null, JsonType),
                    Headers = [("Cookie", $"{Sessions.Cookie}={token}")],
                }
            ).Status;
    }

    [Fact]
    public void An_upload_needs_a_fresh_permit_and_the_promised_file()
    {
        server.SignedInAs = "ada";
        var signed = Sign();
        var permit = signed.fields!["permit"];
        var uploads = server.Get<UploadRoutes>();
        // "abd" is as long as the promised "abc", so the length cannot give it away and the
        // content has to be hashed.
        Assert.Equal(422, Upload(permit, "abd"));
        // The file alone has MaxBytes bytes, and the form around it takes the body over that size.
        Assert.Equal(413, Upload(permit, new string('a', UploadRoutes.MaxBytes)));
        Assert.Null(uploads.OwnFileAt(new("ada"), signed.cdn_url!));

        // The same permit still works after two refusals. The file name sent along tries to climb
        // out of the folder, and the check below shows that the stored name is 32 hex digits
        // instead.
        Assert.Equal(204, Upload(permit, "abc", name: "../../evil"));
        Assert.NotNull(uploads.OwnFileAt(new("ada"), signed.cdn_url!));
        Assert.Null(uploads.OwnFileAt(new("bob"), signed.cdn_url!));
        Assert.Matches(
            "^[0-9a-f]{32}.dat$",
            Path.GetFileName(Assert.Single(Directory.GetFiles(Path.Combine(server.Folder, "uploads"))))
        );

        // Eleven minutes are enough for the permit to run out, although file and hash still match.
        clock.Advance(TimeSpan.FromMinutes(11));
        Assert.Equal(403, Upload(permit, "abc"));
    }

    [Fact]
    public void One_player_gets_only_so_many_permits_a_day()
    {
        server.SignedInAs = "ada";
        // Uses up the whole daily allowance, so the next request must get 429. After the clock
        // moves on by a day, permits are given again.
        for (var i = 0; i < UploadRoutes.MaxPermitsPerDay; i++)
            Assert.NotNull(Sign());
        Assert.Equal(429, Send("POST", SignPath, JsonType, GoodBody).Status);
        clock.Advance(TimeSpan.FromDays(1));
        Assert.NotNull(Sign());
    }

    [Fact]
    public void One_sender_cannot_fill_the_disk_by_becoming_new_players()
    {
        // The 2000 bytes leave room for the form around the file, so no single upload breaks the
        // size limit and the hourly limit alone can refuse one.
        var file = new byte[UploadRoutes.MaxBytes - 2000];
        List<EState> outcomes = [];
        // The <= makes one upload more than the number of full-size files that fit in an hour:
        // with a quotient of 10 there would be 11.
        for (var i = 0; i <= UploadRoutes.MaxBytesPerHour / UploadRoutes.MaxBytes; i++)
        {
            // A new player each time rules out any limit per player. What stays the same is the
            // sender.
            server.SignedInAs = $"mallory{i}";
            new CloudFileService().Upload(file, (state, _, _) => outcomes.Add(state));
            // Waits for this upload's outcome before starting the next, so the outcomes are in
            // order and the refusal can be expected last.
            game.RunUntil(() => outcomes.Count > i);
        }
        // The refusal comes while the file is still being sent, so it may arrive as a broken connection.
        Assert.Equal([true, false], outcomes[^2..].Select(state => state == EState.Success));
    }

    [Theory]
    [InlineData("POST /files", UploadRoutes.MaxBytes, UploadRoutes.MaxBytesPerHour)]
    [InlineData("PUT /feedback/pictures", 8 << 20, 64 << 20)]
    public void A_sender_pays_for_what_has_arrived_and_not_for_what_is_promised(string route, int size, int quota)
    {
        var address = new Uri(Address);
        var permit = server.Get<Tokens>().Issue("feedback-picture", "vorlet/feedback/a.png", TimeSpan.FromDays(1));
        // Content-Length promises the full size, whatever the caller then sends. The line is
        // written by hand because an HTTP client would insist on delivering what it promised.
        var head =
            $"{route}?permit={permit} HTTP/1.1\r\nHost: {address.Authority}\r\nContent-Length: {size}\r\n"
            + "Content-Type: multipart/form-data; boundary=b\r\n\r\n";
        // Promises more than the quota in total but sends no body. The upload after it must get
        // 403 for its bad permit and not 429, which shows that promises cost nothing.
        Begin([]);
        Assert.Equal(403, Upload("no permit", "abc"));
        // One byte is missing from each body, so no request is ever complete and the quota can
        // only be reached by counting bytes as they arrive.
        var unfinished = Begin(new byte[size - 1]);
        // Select removes from the list the sockets that have nothing to read, so the first one
        // left has been answered.
        Socket.Select(unfinished, null, null, TimeSpan.FromSeconds(20));
        // Twelve bytes hold exactly "HTTP/1.1 429".
        var reply = new byte[12];
        unfinished[0].Receive(reply);
        Assert.Equal("HTTP/1.1 429", Encoding.ASCII.GetString(reply));

        List<Socket> Begin(byte[] bytes)
        {
            List<Socket> sockets = [];
            // Starting at zero and including the quota opens one socket more than fits. For
            // pictures that is 64 / 8 + 1 = 9 sockets, which send 72 MiB less 9 bytes against a
            // quota of 64 MiB.
            for (var sum = 0; sum <= quota; sum += size)
            {
                var socket = Connect(address);
                socket.Send(Encoding.ASCII.GetBytes(head));
                // Not awaited, because a server that stops reading would otherwise hold up the
                // loop.
                socket.SendAsync(bytes);
                sockets.Add(socket);
            }
            return sockets;
        }
    }

    [Fact]
    public void One_sender_holds_only_so_many_connections()
    {
        var address = new Uri(Address);
        // One connection more than allowed, and none of them sends anything, so a socket becomes
        // readable only when the server acts on it.
        var silent = Enumerable.Range(0, ConnectionCap.MaxPerSender + 1).Select(_ => Connect(address)).ToList();
        Socket.Select(silent, null, null, TimeSpan.FromSeconds(20));
        // Receiving 0 bytes means that the other side closed the connection. Single makes sure
        // that the surplus one was closed and the rest were left open.
        Assert.Equal(0, Assert.Single(silent).Receive(new byte[1]));
    }

    [Fact]
    public void Only_this_machine_and_the_servers_own_pages_are_answered()
    {
        (int Status, string Header, string Value)[] senders =
        [
            (403, "Origin", "https://example.org"),
            (403, "Origin", "null"),
            (403, "Host", "example.org"),
            (200, "Host", "localhost"),
            (200, "Origin", Address),
        ];
        foreach (var (status, header, value) in senders)
        {
            var request = WebRequest.Get(Address + "/tos.html") with { Headers = [(header, value)] };
            // Header and value are on both sides so that a failure shows which row it came from.
            Assert.Equal((status, header, value), (game.Ask(request).Status, header, value));
        }
    }

    /// <summary>
    /// For IPv6 the first 64 bits name the sender: the first pair shares them, the second differs
    /// in the fourth group. An IPv4 address written as IPv6 counts as plain IPv4 and is compared
    /// whole. Otherwise the last pair, whose first 64 bits are all zero, would be one sender.
    /// </summary>
    [Theory]
    [InlineData("2001:db8::1", "2001:db8::ffff:2", true)]
    [InlineData("2001:db8::1", "2001:db8:0:1::1", false)]
    [InlineData("::ffff:192.0.2.1", "192.0.2.1", true)]
    [InlineData("::ffff:192.0.2.1", "::ffff:192.0.2.2", false)]
    public void A_sender_does_not_become_another_by_changing_its_own_half_of_an_address(
        string a,
        string b,
        bool same
    ) => Assert.Equal(same, Quota.SenderOf(IPAddress.Parse(a)) == Quota.SenderOf(IPAddress.Parse(b)));

    [Fact]
    public void One_sender_cannot_use_up_the_inbox()
    {
        // TakeWhile stops at the first refusal, so this counts the messages accepted before it.
        // With no limit at all the count would be 2000, just outside the range below, while a
        // limit under 100 would be too strict.
        var accepted = Enumerable
            .Range(0, 2000)
            .TakeWhile(_ => Send("POST", "/feedback", "application/x-www-form-urlencoded", "feedback=x").Succeeded)
            .Count();

        Assert.InRange(accepted, 100, 1999);
    }

    [Fact]
    public void A_database_knows_its_tables_by_names_that_never_change()
    {
        game.Ask(WebRequest.Get(Address + "/tos.html"));
        using var sql = server.Get<Database>().Open();
        // The query sorts the names and the list is compared whole, so a feature that is renamed,
        // added or dropped fails here.
        Assert.Equal(
            ["AccountRoutes", "ArchiveRoutes", "IdentityRoutes", "PlayerRoutes", "UploadRoutes"],
            sql.All($"SELECT feature FROM schema_steps ORDER BY feature", row => row.GetString(0))
        );
    }

    [Fact]
    public void The_privacy_question_has_its_answer()
    {
        var answer = JsonNode.Parse(game.Ask(WebRequest.Get(Address + "/Norvell/v4/geography")).Text)!;
        Assert.Equal(
            (0, true, "US"),
            (
                (int)answer["status"]!["code"]!,
                (bool)answer["data"]!["needPrivacyAgreement"]!,
                (string?)answer["data"]!["geography"]!["country"]
            )
        );
    }

    [Fact]
    public void The_pages_are_in_every_language_of_the_game_and_follow_the_link_before_the_browser()
    {
        string Page(string path, string browser = "en") =>
            game.Ask(WebRequest.Get(Address + path) with { Headers = [("Accept-Language", browser)] }).Text;

        // The languages come from the game's own content, so a language added there needs its own
        // text on these pages too.
        var languages = JsonNode
            .Parse(File.ReadAllText(Path.Combine(game.App.Setup.ContentFolder, "texts", "languages.json")))!
            .AsArray();
        // Compares the first paragraph of each page across the languages. A language without a
        // translation would repeat another one's paragraph and fail.
        foreach (var path in (string[])["/tos.html", "/pp20221117.html", "/store/apps/details"])
            Assert.Distinct(languages.Select(language => Page($"{path}?lang={language!["code"]}").Split("<p>")[1]));

        // The link asks for Arabic and the browser for German: the link wins, and the page is set
        // from right to left.
        Assert.Contains("""lang="ar" dir="rtl""", Page("/tos.html?lang=ar", browser: "de"));
        // The link's value decodes to a quote and an angle bracket, which is no language, so the
        // browser's list decides. Swedish is not on offer, as the next line shows, and zh-TW with
        // 0.8 beats French with 0.1.
        Assert.Contains("""lang="zh-Hant""", Page("/tos.html?lang=%22%3E", browser: "sv, fr;q=0.1, zh-TW;q=0.8"));
        Assert.Contains("""lang="en""", Page("/tos.html", browser: "sv"));
    }
}
