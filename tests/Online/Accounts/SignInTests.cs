/*
 * Tests how a player gets and keeps an identity on the server: anonymously, through an account or
 * by the install identifier. Requests go in through Ask, whose callbacks write to the list heard,
 * so its content and order show who was answered and how. The test server is told to delay or fail
 * certain paths, and its request log shows how many sign-ins really took place. Answers arrive
 * only while the game runs, so every step is followed by some game time.
 */
using Device.SignIn;
using Game.Online.Accounts;
using Game.Online.Backup;
using Game.Online.Http;
using Game.Platform.SignIn;
using Server;

namespace Tests.Online.Accounts;

public sealed class SignInTests : OnlineGame
{
    readonly List<string> heard = [];

    static Auth2Manager Auth => Auth2Manager.Instance;
    static FirebaseAuth2Handler Handler => (FirebaseAuth2Handler)Auth.CurrentHandlerObj!;

    int Sent(string path) => server.Requests.Count(request => request.Path == path);

    /// <summary>
    /// Counts the server's own rows, so a restart that silently made a second player would show.
    /// </summary>
    int Players()
    {
        using var sql = server.Get<Database>().Open();
        return sql.One($"SELECT count(*) FROM players", row => row.GetInt32(0));
    }

    /// <summary>
    /// A success is noted as the bare name and a failure as name and reason; the follow-up runs
    /// inside the success callback.
    /// </summary>
    void Ask(EAuthWithType type, string name, Action? then = null) =>
        Auth.WithAuth(
            type,
            _ =>
            {
                heard.Add(name);
                then?.Invoke();
            },
            reason => heard.Add($"{name}: {reason}")
        );

    [Fact]
    public void A_player_stays_the_same_one_across_starts_anonymous_or_linked()
    {
        Assert.Equal("Name: , Avatar: ", $"{Auth.User}");
        // The callback comes before the new name is taken over: it still reads an empty name, and
        // only afterwards is the user called Ada.
        AuthService.Default.PostUserInfo("Ada", "3", 10, 0, (_, _, _) => heard.Add(Auth.User!.UserName));
        game.Run(.1f);
        Assert.Equal(("", "Ada"), (heard.Single(), Auth.User!.UserName));
        KillAndStart();
        // The account is joined to the anonymous player, so the name Ada survives. Without
        // remember, the manager does not count as being in Facebook mode.
        Assert.Equal("Ada", game.SignInToAccount("ada").UserName);
        Assert.False(Auth.IsFacebookMode());
        foreach (var damaged in (string[])["", new('x', 32)])
        {
            File.WriteAllText(Path.Combine(folder, "device", "keychain.key"), damaged); // there is a copy
            KillAndStart();
            Assert.Equal(("Name: Ada, Avatar: 3", 1), ($"{Auth.User}", Players()));
        }
        Assert.False(FirebaseAuth.DefaultInstance!.CurrentUser!.IsAnonymous);
        // The call is not awaited; the game time after it lets the server's answer arrive.
        FirebaseAuth.DefaultInstance.UnlinkAsync();
        game.Run(.1f);
        Assert.True(FirebaseAuth.DefaultInstance.CurrentUser.IsAnonymous);
    }

    [Fact]
    public void Requests_share_one_sign_in_and_one_made_in_a_callback_is_answered_once()
    {
        // Without a user, the requests below have to wait for a sign-in, and the cleared log
        // counts only what they cause.
        Auth.Logout();
        server.Requests.Clear();
        Ask(EAuthWithType.BestScore, "replaced");
        Ask(EAuthWithType.RankBoard, "board", then: () => Ask(EAuthWithType.UserInfo, "inner"));
        // A second request of the same type takes the place of the waiting one, so "replaced" is
        // never heard. The inner request is made while the answers are being given out and is
        // answered before this one.
        Ask(EAuthWithType.BestScore, "score");
        game.Run(.5f);
        Assert.Equal(["board", "inner", "score"], heard);
        Assert.Equal(1, Sent("/vorlet/v1/sign_in"));
    }

    [Fact]
    public void An_interactive_sign_in_during_a_silent_one_answers_both_and_later_ones_work()
    {
        Auth.Logout();
        // The anonymous identity takes three seconds, which keeps the silent sign-in open while
        // the player uses the panel. The panel's success then answers the waiting request too.
        server.Break("/identity/anonymous", Fault.Delay(3));
        Ask(EAuthWithType.RankBoard, "silent");
        game.SignInToAccount("ada", remember: true);
        Auth.Logout();
        Ask(EAuthWithType.RankBoard, "later");
        game.Run(.5f);
        Assert.Equal(["silent", "later"], heard);
        Assert.True(Auth.IsFacebookMode());
    }

    [Theory]
    [InlineData(400, 2)]
    [InlineData(401, 1)]
    public void A_refusal_drops_the_user_and_a_bad_token_is_fetched_anew(int status, int identityRequests)
    {
        server.Break("/user_info", Fault.Status(status));
        // By the time of the callback the user is already gone, which is why the first entry heard
        // is empty.
        AuthService.Default.PostUserInfo("Ada", "3", 0, 0, (_, _, _) => heard.Add($"{Auth.User}"));
        game.Run(.1f);
        // From here on only the next sign-in is counted: two anonymous identity requests after
        // status 400, one after 401.
        server.Requests.Clear();
        Ask(EAuthWithType.UserInfo, "again");
        game.Run(.5f);
        Assert.Equal(["", "again"], heard);
        Assert.Equal(identityRequests, Sent("/identity/anonymous"));
    }

    [Fact]
    public void A_failed_sign_in_says_why_and_the_next_one_starts_over()
    {
        (string Path, Fault Fault, string Reason)[] cases =
        [
            ("/identity", Fault.Silence, "firebase failed: Request timeout"),
            ("/identity", Fault.Html, "firebase failed: The reply cannot be read"),
            ("/v1/sign_in", Fault.Status(503), "status 503"),
            ("/v1/sign_in", Fault.ErrorCode(0), "The reply names no user"),
        ];
        Auth.Logout();
        foreach (var (path, fault, reason) in cases)
        {
            heard.Clear();
            server.Break(path, fault);
            Ask(EAuthWithType.UserInfo, "a");
            // A silent server is reported only once the request times out, so the wait is longer
            // than elsewhere.
            game.RunUntil(() => heard.Count > 0, seconds: 11);
            Assert.Equal([$"a: {reason}"], heard);
            server.Mend();
        }
    }

    [Fact]
    public void The_install_identifier_signs_in_until_the_identity_service_is_ready()
    {
        game.App.Prefs.SetInt(Auth2Manager.SpKeyAuthHandler, (int)Auth2Manager.EHandler.Luid);
        game.App.DevicePrefs.SetText("luid", game.App.NewId());
        game.Run(0);
        game.Dispose();
        game = Launched();
        // This has to happen between launching and starting: the identity service then answers
        // late, and the game begins with the stored handler.
        FirebaseService.Instance.Responder.Delay = 5;
        game.Start();
        Assert.NotNull(Assert.IsType<LUIDAuth2Handler>(Auth.CurrentHandlerObj).User);
        game.RunUntil(() => Auth.CurrentHandlerObj is FirebaseAuth2Handler);
        // The change of handler is stored as well, so the next start no longer begins with the
        // install identifier.
        Assert.Equal(1, game.App.Prefs.GetInt(Auth2Manager.SpKeyAuthHandler));
    }

    [Fact]
    public void A_stored_token_is_renewed_at_the_start_and_dropped_when_the_server_refuses_it()
    {
        game.SignInToAccount("ada");
        // A known expiry makes the renewal visible: the token after the restart must run out later
        // than this.
        var expiry = game.App.Clock.UtcNow.AddDays(1);
        FB.CurrentAccessToken = FB.CurrentAccessToken! with { ExpirationTime = expiry };
        game.Run(0);
        KillAndStart();
        Assert.True(FB.CurrentAccessToken!.ExpirationTime > expiry);
        server.Break("/accounts/refresh", Fault.Delay(3));
        KillAndStart();
        // The logout happens while the renewal is on its way. Its answer comes after three seconds
        // and must not bring the token back.
        DataBackupHandler.Logout();
        game.Run(4);
        Assert.Null(FB.CurrentAccessToken);
        // The date is still ahead, so only the server can tell that this token is no good. The
        // refusal is reported once and the token is dropped.
        FB.CurrentAccessToken = new("forged", expiry);
        Handler.LoginWithFaceBookUI(null, reason => heard.Add($"{reason}"), saveLastLoginStatus: true);
        game.Run(.5f);
        Assert.Single(heard);
        Assert.Null(FB.CurrentAccessToken);
    }
}
