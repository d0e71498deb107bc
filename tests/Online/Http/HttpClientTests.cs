/*
 * Checks the HTTP layer through the services that use it, against a test server whose replies can
 * be broken by path. Most tests set a fault, make one call through Outcome, which runs the game
 * far enough for the slowest time-out, and compare the state, message, data and elapsed game time.
 * Others read the server's list of requests to check what was sent, or that nothing was. A fault
 * stays in force for later calls, so the order of Break and the calls matters.
 */
using Game.Online.Http;

namespace Tests.Online.Http;

public sealed class HttpClientTests : ConnectedGame
{
    /// <summary>
    /// Keyed by the names that the theories pass as inline data, since a Fault is not a constant
    /// and cannot stand in an attribute. The delay of 11 s lies just past the 10 s after which a
    /// rank call gives up.
    /// </summary>
    static readonly Dictionary<string, Fault> Faults = new()
    {
        ["refused"] = Fault.Refused,
        ["silent"] = Fault.Silence,
        ["too late"] = Fault.Delay(11),
        ["cut"] = Fault.Cut,
        ["400"] = Fault.Status(400),
        ["500"] = Fault.Status(500),
        ["error code"] = Fault.ErrorCode(5, "x"),
        ["error code with odd data"] = Fault.Reply("""{"status":{"code":5,"message":"x"},"data":[]}"""),
        ["html"] = Fault.Html,
        ["empty"] = Fault.Reply(""),
        ["no status"] = Fault.Reply("""{"data":{}}"""),
        ["wrong data"] = Fault.Reply("""{"status":{"code":0},"data":{"global_list":7}}"""),
    };

    /// <summary>Runs the game past every time-out, and checks that the call was answered once, in a later frame.</summary>
    (EState State, string? Message, T? Data, double Seconds) Outcome<T>(Action<HttpCallback<T>> call)
    {
        List<(EState, string?, T?, double)> outcomes = [];
        var start = game.App.Clock.RealTime;
        call((state, message, data) => outcomes.Add((state, message, data, game.App.Clock.RealTime - start)));
        // A callback made inside the call itself would already be in the list here, so this rules
        // out synchronous answers.
        Assert.Empty(outcomes);
        // The longest time-out tested here is the 30 s of a download; running on to 45 s also
        // catches a second callback that comes after the first.
        game.Run(seconds: 45);
        return Assert.Single(outcomes);
    }

    /// <summary>
    /// The last column is the game time until the callback: 10 s for a server that gives no timely
    /// answer, and about 0 where the failure is known at once. The "too late" reply would come at
    /// 11 s, and must not cause a second callback after the time-out.
    /// </summary>
    [Theory]
    [InlineData("refused", EState.NetworkError, "Connection refused", 0)]
    [InlineData("silent", EState.NetworkError, "Request timeout", 10)]
    [InlineData("too late", EState.NetworkError, "Request timeout", 10)]
    [InlineData("cut", EState.NetworkError, "The response ended prematurely.", 0)]
    [InlineData("400", EState.HttpError, "status 400", 0)]
    [InlineData("500", EState.HttpError, "status 500", 0)]
    [InlineData("error code", EState.CustomError, "x", 0)]
    [InlineData("error code with odd data", EState.CustomError, "x", 0)]
    [InlineData("html", EState.ContentError, "The reply cannot be read", 0)]
    [InlineData("empty", EState.ContentError, "The reply cannot be read", 0)]
    [InlineData("no status", EState.ContentError, "The reply has no status", 0)]
    [InlineData("wrong data", EState.ContentError, "The reply cannot be read", 0)]
    public void Every_failure_is_one_callback(string fault, EState state, string message, double seconds)
    {
        server.Break("rank", Faults[fault]);
        var outcome = Outcome<ResponseRank>(done => RankService.Default.GetRank(RankType.Normal, done));
        Assert.Equal((state, message, null), (outcome.State, outcome.Message, outcome.Data));
        Assert.Equal(seconds, outcome.Seconds, tolerance: .05);
    }

    /// <summary>
    /// A null reason means that no warning is expected: a 500 is still a reply, and without a
    /// network no server can be blamed.
    /// </summary>
    [Theory]
    [InlineData("refused", ": Connection refused")]
    [InlineData("silent", ": Request timeout")]
    [InlineData("500", null)]
    [InlineData("offline", null)]
    public void The_log_says_once_why_a_server_gives_no_reply_and_quotes_no_more_of_its_address(
        string fault,
        string? reason
    )
    {
        List<string> warnings = [];
        game.App.Log.Written += line => warnings.Add(line.ToString());
        // "offline" is not among the faults, so it gets an empty one; what sets that case apart is
        // the unreachable network in the next line.
        server.Break("", Faults.GetValueOrDefault(fault) ?? new());
        server.IsReachable = fault != "offline";
        // The same failure twice must give one warning. The path and the token in the query are
        // there to show that the log line stops after the host address.
        for (var i = 0; i < 2; i++)
            Outcome<byte[]>(done => new CloudFileService().Download(Address + "/files/1?token=2", done));
        Assert.Equal(reason == null ? [] : [$"WARNING [Network] No reply from {Address}{reason}"], warnings);
    }

    [Fact]
    public void Without_a_network_a_call_fails_in_the_next_frame()
    {
        server.IsReachable = false;
        var outcome = Outcome<ResponseAuth>(done => AuthService.Default.SignInLUID("id", done));
        Assert.Equal(EState.NetworkError, outcome.State);
        // One frame at 60 frames a second, so the call neither answers at once nor waits for a
        // time-out.
        Assert.Equal(1 / 60.0, outcome.Seconds, tolerance: .001);
    }

    [Fact]
    public void Requests_have_their_paths_and_compact_bodies()
    {
        // Every call fails with 503, so each sends just its first request. The upload therefore
        // shows its signature request and never reaches the storage. The null callbacks also show
        // that a caller may leave the callback out.
        server.Break("", Fault.Status(503));
        Action[] calls =
        [
            () => AuthService.Default.SignIn("t", "firebase", null),
            () => AuthService.Default.SignInLUID("l", null),
            () => AuthService.Default.PostUserInfo("Zoë", null, 1, 2, null),
            () => AuthService.Default.UpdateFriends("a", null),
            () => RankService.Default.GetRank(RankType.Hell, null),
            () => RankService.Default.UpdateScore(RankType.Normal, 9, null),
            () => new BackupService().GetDataInfo<int>(null),
            () => new BackupService().PostDataInfo("u", 3, null),
            () => new CloudFileService().Upload("abc"u8.ToArray(), null),
        ];
        foreach (var call in calls)
        {
            call();
            // Lets each request reach the server before the next call, so that the recorded order
            // matches the list.
            game.Run(.1f);
        }
        // The expected text fixes the order of the JSON fields, the unescaped ë, and null being
        // written for the avatar but an empty string for the email. The md5 is that of the three
        // bytes "abc". TrimEnd removes the space that a GET without a body leaves at the end.
        Assert.Equal(
            """
            POST /vorlet/v1/sign_in {"login_type":"firebase","id_token":"t"}
            POST /vorlet/v1/luid_sign_in {"luid":"l"}
            POST /vorlet/v1/user_info {"user_name":"Zoë","avatar":null,"email":"","all_score":{"normal":1,"hell":2}}
            POST /vorlet/v1/update_friends {"access_token":"a"}
            GET /vorlet/v1/rank?mode=hell
            POST /vorlet/v1/rank {"highest_score":9,"mode":"normal"}
            GET /vorlet/v1/user_archive
            POST /vorlet/v1/user_archive {"archive_url":"u","archive_data":3}
            POST /vorlet/v1/misc/signUploadRequest {"md5":"900150983cd24fb0d6963f7d28e17f72","contentType":"text/plain"}
            """.Split('\n'),
            server.Requests.Select(sent => $"{sent.Method} {sent.Path} {sent.Body}".TrimEnd())
        );
        Assert.All(server.Requests, sent => Assert.Equal("application/json", sent.ContentType));
    }

    [Fact]
    public void A_callback_that_throws_disturbs_no_other()
    {
        server.Break("", Fault.Reply("""{"status":{"code":0},"data":{"my_global_index":4,"new":1}}"""));
        // Both calls are under way together: the first callback throws while the second still
        // waits for its answer, which must arrive intact. The exception has to end up in the error
        // log, once.
        RankService.Default.GetRank(RankType.Normal, (_, _, _) => throw new InvalidOperationException());
        var outcome = Outcome<ResponseRank>(done => RankService.Default.GetRank(RankType.Normal, done));
        Assert.Equal((EState.Success, null, 4), (outcome.State, outcome.Message, outcome.Data!.my_global_index));
        Assert.Contains("InvalidOperationException", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void An_uploaded_file_comes_back_without_a_session()
    {
        var file = new byte[200_000];
        // The fixed seed gives the same bytes in each run, and random bytes would show any change
        // made by text decoding on the way.
        new Random(1).NextBytes(file);
        server.SignedInAs = "ada";
        var upload = Outcome<string>(done => new CloudFileService().Upload(file, done));
        Assert.Equal((EState.Success, null), (upload.State, upload.Message));
        // The permit field has to come before the file part in the form. The (?s) lets the dots
        // run across line breaks.
        Assert.Matches(
            "(?s)name=permit.*application/octet-stream.*name=file; filename=file.dat",
            server.Requests.Last().Body
        );

        // The upload was made with a session; from here on the download has to succeed without
        // one.
        server.SignedInAs = null;
        Assert.Equal(file, Outcome<byte[]>(done => new CloudFileService().Download(upload.Data!, done)).Data);
    }

    [Fact]
    public void A_failed_upload_has_no_address_and_the_transfers_have_their_own_time_outs()
    {
        server.SignedInAs = "ada";
        // Only the storage path is silent, so the upload gets its signature first and then waits
        // in vain for the transfer itself: 15 s for an upload, 30 s for a download.
        server.Break("/files", Fault.Silence);
        var upload = Outcome<string>(done => new CloudFileService().Upload([1], done));
        Assert.Equal((EState.NetworkError, null, 15), (upload.State, upload.Data, Math.Round(upload.Seconds)));
        var download = Outcome<byte[]>(done => new CloudFileService().Download(Address + "/files/1", done));
        Assert.Equal((EState.NetworkError, null, 30), (download.State, download.Data, Math.Round(download.Seconds)));
    }

    /// <summary>
    /// The three cases are no data at all, an object without its fields, and an address with a form
    /// field that has no name.
    /// </summary>
    [Theory]
    [InlineData("null")]
    [InlineData("{}")]
    [InlineData("""{"url":"http://localhost","cdn_url":"c","fields":{"":"nameless"}}""")]
    public void A_useless_signature_sends_nothing_to_the_storage(string data)
    {
        server.Break("signUpload", Fault.Reply($$"""{"status":{"code":0},"data":{{data}} }"""));
        Assert.Equal(EState.ContentError, Outcome<string>(done => new CloudFileService().Upload([1], done)).State);
        // The one request is the one for the signature; a second would be the upload.
        Assert.Single(server.Requests);
    }

    /// <summary>
    /// The cases are another scheme, plain http to another host, and text that is no address. Each
    /// ends as a network error, so a caller needs no separate handling for a refused address.
    /// </summary>
    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("http://example.org/backup")]
    [InlineData("no address")]
    public void Only_https_and_this_machine_are_asked(string address)
    {
        Assert.Equal(
            EState.NetworkError,
            Outcome<byte[]>(done => new CloudFileService().Download(address, done)).State
        );
        Assert.Empty(server.Requests);
    }
}
