/*
 * Plays the online leaderboard from the player's side: whole games run without a screen against a
 * test server, and taps, drags and typed names drive the dialogs. Most tests join a player, break
 * some server paths, let game time pass, mend the server and look again, comparing the rows shown
 * with those the server holds. The managers are singletons that belong to the current game, so a
 * test that runs a second game must switch back before going on. Waits are chosen around the 10 s
 * time-out of a request and the time for which a fetched board is reused.
 */
using Game;
using Game.Home;
using Game.Modes;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Online.Accounts;
using Game.Online.Http;
using Game.Online.Ranks;
using Game.Online.Ranks.Dialogs;
using Game.Online.Ranks.Rows;
using Game.Online.Ranks.Strip;
using Game.Platform.SignIn;
using Game.Shell.Dialogs;
using Server;
using Tests.Online.Accounts;
using Vorlet;

namespace Tests.Online.Ranks;

public sealed class LeaderboardTests : OnlineGame
{
    /// <summary>
    /// One of each kind: no answer, no connection, a broken connection, an error status and a body
    /// that is not JSON.
    /// </summary>
    static readonly Fault[] faults = [Fault.Silence, Fault.Refused, Fault.Cut, Fault.Status(500), Fault.Html];

    static bool IsOpen(UIType type) => UIManager.Instance.IsUIOpened(type);

    /// <summary>
    /// The score goes to the singleton and not to the given player, so that player must be the
    /// current game. It is set before the name is submitted, so that the new row starts with it.
    /// </summary>
    static void Join(HeadlessGame player, string name, int best)
    {
        TraditionalManager.Instance.SetBestScore(best);
        player.OpenLeaderboard();
        player.SubmitNickname(name);
    }

    /// <summary>Gives the player a name that the server does not know, as after playing on another.</summary>
    static void BringName(string name, int best)
    {
        TraditionalManager.Instance.SetBestScore(best);
        // Acts as if a server had confirmed the name, without sending a request. With
        // AccountCreated set as well, opening the board does not ask for a name, although this
        // server has no row for the player.
        RankManager.Instance.OnUpdateUserInfo(success: true, name, "0");
        RankManager.Instance.AccountCreated = true;
    }

    void Leave()
    {
        game.Back();
        game.Run(seconds: 1);
        Assert.False(IsOpen(UIType.RankBoard));
    }

    void WaitForToast(string text)
    {
        // Twelve seconds outlast the 10 s time-out, so a toast about a silent server is still
        // caught. Then the toast has to vanish, or the next wait for the same text would find the
        // old one.
        game.RunUntil(() => game.All<ToastWidget>().Exists(toast => toast.Find<Text>()!.Value == text), seconds: 12);
        game.RunUntil(() => game.All<ToastWidget>().Count == 0);
    }

    /// <summary>
    /// Classic scores come in equal pairs through the integer division: r0 and r1 have 900, r2 and
    /// r3 have 890. Hell scores fall by one for each rival, so they are all different.
    /// </summary>
    void AddRivals(int count)
    {
        using var sql = server.Get<Database>().Open();
        using var transaction = sql.BeginTransaction();
        for (var i = 0; i < count; i++)
            sql.Execute(
                $"""
                INSERT INTO players (id, name, avatar, normal, hell)
                VALUES ({$"r{i}"}, 'Rival', '1', {900 - i / 2 * 10}, {900 - i})
                """
            );
        transaction.Commit();
    }

    /// <summary>
    /// Asks the rank service directly, past the board and whatever it has kept, so the result is
    /// what the server holds for the signed-in player.
    /// </summary>
    ResponseRank Fetch(RankType type = RankType.Normal)
    {
        ResponseRank? board = null;
        RankService.Default.GetRank(type, (_, _, reply) => board = reply);
        game.RunUntil(() => board != null);
        return board!;
    }

    [Fact]
    public void Two_programs_meet_on_one_board_and_a_restart_keeps_the_row()
    {
        // The spaces around the name must be gone in the row.
        Join(game, "  Ada ", 700);
        Assert.Equal(["1 Ada 700"], game.RankRows());
        // The second game shares only the server; its own data folder makes it a different player.
        using (
            var other = new HeadlessGame(
                new()
                {
                    DataFolder = Path.Combine(folder, "other"),
                    Network = server.Connect,
                    Seed = 99,
                }
            )
        )
        {
            other.Start();
            UIManager.Instance.Show(UIType.RankBoard);
            TraditionalManager.Instance.SetBestScore(900);
            other.Run(seconds: 1);
            other.SubmitNickname("<b>Bo</b>");
            Assert.Equal(["1 <b>Bo</b> 900", "2 Ada 700"], other.RankRows());
        }
        // Starting the other game made the singletons point to it, so the first must become
        // current again before it is restarted.
        game.App.MakeCurrent();
        KillAndStart();
        Assert.False(game.One<HomePageUI>().LeaderboardNew.Active);
        game.OpenLeaderboard();
        Assert.Equal(["1 <b>Bo</b> 900", "2 Ada 700"], game.RankRows());
    }

    [Fact]
    public void The_server_lists_the_leaders_and_the_players_neighbours_and_keeps_the_highest_score()
    {
        AddRivals(160);
        Assert.Equal((-1, 100), (Fetch().my_global_index, Fetch().global_list!.Count));
        // Joining with 0 puts Ada below all 160 rivals, the lowest of whom has 110 points.
        Join(game, "Ada", 0);
        (int Sent, int Rank, int Index, int Rows)[] uploads =
        [
            (5, 160, 100, 101),
            (295, 122, 100, 113),
            (10, 122, 100, 113),
            (435, 94, 94, 107),
            (901, 0, 0, 100),
        ];
        foreach (var (sent, rank, index, rows) in uploads)
        {
            RankService.Default.UpdateScore(RankType.Normal, sent, null);
            game.Run(seconds: .1f);
            var board = Fetch();
            var list = board.global_list!;
            Assert.Equal(
                (index, rows, rank, "Ada"),
                (board.my_global_index, list.Count, list[index].rank, list[index].user_name)
            );
            // Ranks must rise without a repeat, so rivals with equal scores still get different
            // ranks and nobody is listed both as a leader and as a neighbour.
            Assert.Equal(list.Select(row => row.rank).Distinct().Order(), list.Select(row => row.rank));
            Assert.Equal("Ada", Assert.Single(board.friends_list!).user_name);
        }
        // The uploads were all for the classic mode and must not touch the other score.
        Assert.Equal(0, Fetch(RankType.Hell).friends_list![0].highest_score);
    }

    [Fact]
    public void The_own_row_is_pinned_while_it_is_out_of_view_and_the_board_is_not_fetched_twice_in_a_row()
    {
        AddRivals(40);
        Join(game, "Ada", 5);
        var own = game.One<RankBoardWidget>().PlayerSelf;
        var (place, rows) = (own.WorldCenter, game.RankRows());
        // The lowest of 40 rivals has 710 points, so Ada's 5 put her last, in the 41st place.
        Assert.Equal("41 Ada 5", rows[^1]);
        // Scrolls up to other rows. Her own row must stay active, within about a row gap of where
        // it stood.
        game.Drag(new(0, 400), new(0, -500));
        game.Run(seconds: 1);
        Assert.True(own.Active);
        Assert.Equal(place.Y, own.WorldCenter.Y, tolerance: RankRow.Gap + 1);
        Assert.NotEqual(rows, game.RankRows());
        Leave();
        game.OpenLeaderboard();
        Assert.Contains("41 Ada 5", game.RankRows());
        // The question mark picks out the fetches, since a score is posted to the path without a
        // query. Two looks in quick succession need just one.
        Assert.Single(server.Requests, request => request.Path.Contains("rank?"));
    }

    [Fact]
    public void A_board_that_comes_late_is_not_shown_under_the_other_modes_tab()
    {
        HellManager.EnableHellMode();
        // The classic board arrives 3 s after the request, when the tab has long been changed.
        server.Break("mode=normal", Fault.Delay(3));
        Join(game, "Ada", 700);
        var toggle = game.One<RankBoardDialog>().ModeToggle;
        game.Tap(toggle);
        game.Run(seconds: 4);
        Assert.Equal(["1 Ada 0"], game.RankRows());
        // The delay of 3 s is still in force, so rows that appear within half a second come from
        // the board that arrived while the other tab was open.
        game.Tap(toggle);
        game.Run(seconds: .5f);
        Assert.Equal(["1 Ada 700"], game.RankRows());
    }

    /// <summary>
    /// With finite delays the look waits for the name to reach the server, so the first rows
    /// include Ada. If the name is never taken, the board shows the others without her; if nothing
    /// answers at all, she is shown alone.
    /// </summary>
    [Theory]
    [InlineData("/user_info", 3, "1 Rival 900, 2 Ada 700")]
    [InlineData("/sign_in", 3, "1 Rival 900, 2 Ada 700")]
    [InlineData("/rank", 2, "1 Rival 900, 2 Ada 700")]
    [InlineData("/user_info", float.PositiveInfinity, "1 Rival 900")]
    [InlineData("", float.PositiveInfinity, "1 Ada 700")]
    public void A_player_who_brings_a_name_from_another_server_is_on_the_board_at_the_first_look(
        string slowPath,
        float seconds,
        string rows
    )
    {
        AddRivals(1);
        BringName("Ada", 700);
        // Forces a new sign-in, without which the "/sign_in" case would delay nothing.
        Auth2Manager.Instance.Logout();
        server.Break(slowPath, Fault.Delay(seconds));
        game.OpenLeaderboard();
        // Endless delays need more than the 10 s time-out before the result can be judged; the
        // others are over within 4 s.
        game.Run(seconds: float.IsFinite(seconds) ? 4 : 11);
        Assert.Equal(rows, string.Join(", ", game.RankRows()));
        Leave();
        server.Mend();
        game.Run(seconds: 10); // what is under way must fail first
        game.OpenLeaderboard();
        Assert.Equal(["1 Rival 900", "2 Ada 700"], game.RankRows());
    }

    /// <summary>
    /// In the first case the delays add up to 5 s, yet 800 must be on the board after 4 s. In the
    /// second the score takes 8 s, so the board appears with the old 700 instead of waiting for it.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 2.5f, "1 Rival 900, 2 Ada 800")]
    [InlineData(8, 0, "1 Rival 900, 2 Ada 700")]
    public void A_server_that_is_slow_to_take_a_record_still_shows_the_board_and_the_record_by_the_next_look(
        float secondsToTakeScore,
        float secondsToSendBoard,
        string firstRows
    )
    {
        AddRivals(1);
        Join(game, "Ada", 700);
        Leave();
        // A board reopened at once can be the one already fetched, so time passes to make this
        // look ask the server again.
        game.Run(seconds: 30);
        TraditionalManager.Instance.SetBestScore(800);
        server.Break("/rank", Fault.Delay(secondsToTakeScore));
        server.Break("/rank?", Fault.Delay(secondsToSendBoard));
        game.OpenLeaderboard();
        game.Run(seconds: 4);
        Assert.Equal(firstRows, string.Join(", ", game.RankRows()));
        // Runs past the 8 s of the slower case: a record that is taken late is no failure and
        // brings no toast.
        game.Run(seconds: 4);
        Assert.Empty(game.All<ToastWidget>());
        Leave();
        server.Mend();
        game.OpenLeaderboard();
        Assert.Equal(["1 Rival 900", "2 Ada 800"], game.RankRows());
    }

    [Fact]
    public void A_look_sends_only_a_score_that_the_server_lacks()
    {
        Join(game, "Ada", 700);
        // A restart drops the fetched board, so the look has to send a GET, while what the server
        // is known to have must survive, or a POST would come first.
        KillAndStart();
        Assert.Equal(["GET"], RequestsOfLook());
        KillAndStart();
        TraditionalManager.Instance.SetBestScore(800);
        // The score goes out before the board is asked for, so that the board already counts it.
        Assert.Equal(["POST", "GET"], RequestsOfLook());
        Assert.Equal(["1 Ada 800"], game.RankRows());

        string[] RequestsOfLook()
        {
            server.Requests.Clear();
            game.OpenLeaderboard();
            return [.. server.Requests.Select(request => request.Method)];
        }
    }

    [Fact]
    public void A_board_that_fails_late_leaves_the_other_modes_as_the_player_has_scrolled_it()
    {
        HellManager.EnableHellMode();
        AddRivals(40);
        // The classic request, made when the board opens, fails only after 10 s. By then the other
        // tab is open and scrolled, and that failure must neither replace its rows nor move them.
        server.Break("mode=normal", Fault.Silence);
        Join(game, "Ada", 0);
        game.Tap(game.One<RankBoardDialog>().ModeToggle);
        game.Run(seconds: 1);
        game.Drag(new(0, 400), new(0, -500));
        game.Run(seconds: 3);
        var rows = game.RankRows();
        game.Run(seconds: 10);
        Assert.Equal(rows, game.RankRows());
    }

    [Fact]
    public void A_score_that_could_not_be_sent_goes_with_the_next_visit()
    {
        Join(game, "Ada", 700);
        Leave();
        server.Break("", Fault.Refused);
        TraditionalManager.Instance.SetBestScore(800);
        // The upload is refused, and nothing here tries again by hand. The score has to be
        // remembered as unsent until the board is opened.
        RankManager.Instance.UpdateBestScore();
        game.Run(seconds: 30);
        server.Mend();
        game.OpenLeaderboard();
        Assert.Equal(800, Fetch().global_list![0].highest_score);
    }

    /// <summary>
    /// The Hell score is refused in both cases, and the classic one gets through only in the first.
    /// Its success must not clear the note that the Hell score is still due, which a single flag
    /// for both boards would do.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Each_board_remembers_that_it_lacks_a_score(bool classicArrives)
    {
        Join(game, "Ada", 700);
        Leave();
        HellManager.EnableHellMode();
        server.Break("", Fault.Refused);
        // UpdateBestScore sends the score of the current mode, so the mode is changed before each
        // of the two calls.
        GameMode.Instance.ChangeMode(EGameMode.Hell);
        HellManager.Instance.gameController!.GetGameDataHandler().BestScore = 300;
        RankManager.Instance.UpdateBestScore();
        GameMode.Instance.ChangeMode(EGameMode.Tradition);
        TraditionalManager.Instance.SetBestScore(800);
        if (classicArrives)
            server.Mend();
        RankManager.Instance.UpdateBestScore();
        game.Run(seconds: 30);
        server.Mend();
        Auth2Manager.Instance.Logout(); // what is still due waits for one sign-in
        // Has to send whatever each board still lacks, one score or both, after the new sign-in.
        RankManager.Instance.CheckDirtyState();
        game.Run(seconds: 1);
        Assert.Equal(
            (800, 300),
            (Fetch().global_list![0].highest_score, Fetch(RankType.Hell).global_list![0].highest_score)
        );
    }

    [Fact]
    public void A_picture_that_another_server_gave_does_not_keep_the_name_off_the_board()
    {
        Join(game, "Ada", 700);
        game.Tap(game.One<RankBoardDialog>().SignIn);
        game.EnterAccount("lovelace", isNew: true);
        game.Run(seconds: 1);
        // Accepting takes over the account's name and picture, so the data folder now holds a
        // picture address on the first server.
        game.Tap(game.One<FaceBookTipUI>().Ok);
        game.Run(seconds: 1);
        game.Dispose();

        // A second server with its own accounts and players, used with the same data folder. The
        // account is new there too, hence isNew below.
        using var friends = new TestServer();
        game = new(new() { DataFolder = folder, Network = friends.Connect });
        game.Start();
        game.OpenLeaderboard();
        game.Tap(game.One<RankBoardDialog>().SignIn);
        game.EnterAccount("lovelace", isNew: true);
        game.Run(seconds: 30);
        Leave();
        game.OpenLeaderboard();
        var row = Assert.Single(Fetch().global_list!);
        // The name must arrive although the stored picture belongs elsewhere; the row falls back
        // to the built-in picture "0".
        Assert.Equal(("lovelace", "0"), (row.user_name, row.avatar));
    }

    [Theory]
    [InlineData("Ada")]
    [InlineData("")]
    public void An_account_keeps_its_name_on_anothers_machine_which_takes_it_over(string name)
    {
        // With an empty name the account is made by somebody who never joined, so it has no player
        // name to keep.
        if (name != "")
            Join(game, name, 700);
        game.SignInToAccount("lovelace");
        game.Dispose();
        // An empty data folder stands for another machine: Bo joins there as a new player before
        // the account from the first machine is used.
        Directory.Delete(folder, recursive: true);
        game = Begin();
        Join(game, "Bo", 900);
        Auth2Manager.Instance.Logout();
        server.Requests.Clear();
        game.Tap(game.One<RankBoardDialog>().SignIn);
        game.EnterAccount("lovelace", isNew: false);
        game.Run(seconds: 1);
        // Signing in to an account that has a name must not overwrite it with Bo before the
        // question is answered.
        Assert.DoesNotContain(server.Requests, request => request.Path.EndsWith("user_info")); // nobody has chosen yet
        Auth2Manager.Instance.Logout();
        game.Back();
        game.Run(seconds: 1);
        // The account's own name wins where it has one, so Ada stays Ada; an account without a
        // name takes Bo from the machine.
        var kept = name == "" ? "Bo" : name;
        Assert.Equal(kept, Assert.Single(Fetch().friends_list!).user_name);
        Assert.Equal(kept, RankManager.Instance.UserName);
    }

    [Fact]
    public void An_account_keeps_its_name_when_its_sign_in_ends_behind_a_closed_board()
    {
        Join(game, "Ada", 700);
        game.SignInToAccount("lovelace");
        game.Dispose();
        Directory.Delete(folder, recursive: true);
        game = Begin();
        BringName("Bo", 900);
        // Keeps Bo's name from reaching the server, so Ada's row stays the only one.
        server.Break("/user_info", Fault.Refused);
        game.OpenLeaderboard();
        // The delay of 1 s leaves time to close the board while the sign-in is still under way.
        server.Break("/identity", Fault.Delay(1));
        game.Tap(game.One<RankBoardDialog>().SignIn);
        game.EnterAccount("lovelace", isNew: false);
        game.Tap(game.One<RankBoardDialog>().Close);
        game.Run(seconds: 30);
        server.Mend();
        game.OpenLeaderboard();
        // Bo must not have been sent for the account once the server was mended, though nobody was
        // there to answer a question.
        Assert.Equal("Ada", Assert.Single(Fetch().global_list!).user_name);
    }

    [Fact]
    public void Without_a_name_there_is_no_board()
    {
        // The name dialog follows the board after a moment. Leaving within that time must cancel
        // it, or it would open over the home page.
        game.Tap(game.One<HomePageUI>().Leaderboard);
        Leave(); // before the account dialog is due
        Assert.False(IsOpen(UIType.LoginBoard));
        game.OpenLeaderboard();
        game.SubmitNickname("   ");
        // A name of spaces counts as no name and is not sent.
        Assert.DoesNotContain(server.Requests, request => request.Path.EndsWith("user_info"));
        game.Tap(game.One<LoginBoardUI>().Close);
        game.Run(seconds: 1);
        // Closing the name dialog closes the board behind it too.
        Assert.Equal((false, false), (IsOpen(UIType.LoginBoard), IsOpen(UIType.RankBoard)));
    }

    [Fact]
    public void A_failing_server_gets_a_clear_word_from_both_dialogs_and_loses_nothing()
    {
        TraditionalManager.Instance.SetBestScore(700);
        game.OpenLeaderboard();
        var dialog = game.One<LoginBoardUI>();
        game.Tap(dialog.Nickname);
        game.Type("Ada");
        foreach (var fault in faults)
        {
            server.Break("", fault);
            game.Tap(dialog.Ok);
            WaitForToast(TextString.ui_leaderboard_loginfail);
            // After each failure the dialog must be ready for another try: the button works, the
            // typed name is still there and no account is taken as made.
            Assert.Equal(
                (true, "Ada", false),
                (dialog.Ok.Interactable, dialog.EnteredName, RankManager.Instance.AccountCreated)
            );
            Auth2Manager.Instance.Logout(); // from now on it is the sign-in that fails
        }
        server.Mend();
        // Breaks only the fetching of the board, so the name and the score get through and the
        // player counts as joined.
        server.Break("rank?", Fault.Refused);
        game.Tap(dialog.Ok);
        // Each round waits for the toast of the fault set before it, starting with the refusal
        // above, and then sets the next. The 30 s make the reopened board ask the server again.
        foreach (var fault in faults)
        {
            WaitForToast(TextString.ad_load_fail_desc);
            Leave();
            game.Run(seconds: 30);
            server.Break("rank?", fault);
            game.OpenLeaderboard();
        }
        // The last fault is still in force here, so the player's own row is shown without any
        // board from the server.
        Assert.Equal(["1 Ada 700"], game.RankRows());
    }

    [Fact]
    public void The_strip_keeps_only_rows_for_which_the_server_has_somebody()
    {
        var stripHeight = 0f;
        AddRivals(3);
        Join(game, "Ada", 895);
        Leave();
        server.Break("", Fault.Silence);
        // Without a board there is no rank to show, only the name and the score. This holds both
        // for a silent server and, below, for a refused sign-in.
        Assert.Equal(["Ada 895"], PlayStrip());
        // PlayStrip overwrites stripHeight on each run, so the height of the single row is kept
        // aside.
        var heightOfOne = stripHeight;
        server.Break("", Fault.Refused);
        Auth2Manager.Instance.Logout();
        Assert.Equal(["Ada 895"], PlayStrip());
        server.Mend();
        Assert.Equal(["1 Rival 900", "2 Rival 900", "3 Ada 895", "4 Rival 890"], PlayStrip());
        // The strip shrinks to its rows: one row needs at least its own height, and at most half
        // of what four take.
        Assert.InRange(heightOfOne, RankRow.Height, stripHeight / 2);

        string[] PlayStrip()
        {
            var strip = UIManager.Instance.UICanvas.Add(new LeaderboardWidget());
            strip.Apply(895, 0);
            // Longer than the 10 s time-out, so the silent server has been given up before the
            // rows are read. They and the height must be read before the strip is destroyed.
            game.Run(seconds: 11);
            var rows = game.RankRows();
            stripHeight = strip.Strip.Size.Y;
            strip.Destroy();
            return rows;
        }
    }

    [Fact]
    public void The_strip_after_a_first_game_on_another_server_shows_its_players_and_leaves_the_next_look_free()
    {
        AddRivals(3);
        // The server has no row for Ada yet, so the strip must bring her name and score there
        // before it can show her among her neighbours.
        BringName("Ada", 895);
        UIManager.Instance.UICanvas.Add(new LeaderboardWidget()).Apply(895, 0);
        game.Run(seconds: 3);
        Assert.Equal(["1 Rival 900", "2 Rival 900", "3 Ada 895", "4 Rival 890"], game.RankRows());
        game.One<LeaderboardWidget>().Destroy();
        TraditionalManager.Instance.SetBestScore(950);
        game.OpenLeaderboard();
        // The board that the strip fetched must not be reused here, or the new score of 950 would
        // be missing.
        Assert.Equal("1 Ada 950", game.RankRows()[0]);
    }

    [Fact]
    public void Signing_in_offers_the_accounts_name_and_picture()
    {
        Join(game, "Ada", 700);
        var board = game.One<RankBoardDialog>();
        game.Tap(board.SignIn);
        game.Run(seconds: .5f);
        // Backs out of the sign-in before an account is entered.
        game.Back();
        game.Run(seconds: .5f);
        Assert.Empty(game.All<ToastWidget>()); // cancelling is no failure
        game.Tap(board.SignIn);
        game.EnterAccount("lovelace", isNew: true);
        game.Run(seconds: 1);
        // Accepting the offer renames the row from Ada to lovelace, while the score stays.
        game.Tap(game.One<FaceBookTipUI>().Ok);
        game.Run(seconds: 1);
        Assert.Equal(["1 lovelace 700"], game.RankRows());
        Assert.True(game.One<RankPlayer>().Avatar.ShowsPhoto);
        Assert.False(board.Invite.Active); // the link would lead to this machine
        settings = ["server.storeHost=https://example.org"];
        // The new setting counts only from the next start; with a host that others can reach, the
        // invitation is offered.
        KillAndStart();
        game.OpenLeaderboard();
        Assert.True(game.One<RankBoardDialog>().Invite.Active);
    }

    /// <summary>
    /// Either answer has to send a name, the account's or the player's own, so both meet the
    /// refused server and must show the toast. The error log stays empty because a missing server
    /// is an expected event.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_name_that_cannot_be_sent_after_the_sign_in_is_told_and_is_no_error(bool takesOver)
    {
        Join(game, "Ada", 700);
        game.Tap(game.One<RankBoardDialog>().SignIn);
        game.EnterAccount("lovelace", isNew: true);
        game.Run(seconds: 1);
        server.Break("", Fault.Refused);
        var question = game.One<FaceBookTipUI>();
        game.Tap(takesOver ? question.Ok : question.Reject);
        WaitForToast(TextString.ui_leaderboard_loginfail);
        Assert.Empty(game.TakeErrors());
    }

    [Fact]
    public void A_player_whose_token_has_run_out_can_sign_in_again_on_the_board()
    {
        Join(game, "Ada", 700);
        game.SignInToAccount("ada", remember: true);
        // Drops the remembered token before the restart, so the next start knows of the account
        // but cannot use it.
        FB.CurrentAccessToken = null;
        game.Run(0);
        KillAndStart();
        game.OpenLeaderboard();
        var board = game.One<RankBoardDialog>();
        Assert.True(board.SignInHint.Active);
        // The hint alone tells the player; no failure toast may follow in these 6 s.
        game.Run(seconds: 6);
        Assert.Empty(game.All<ToastWidget>());
        TraditionalManager.Instance.SetBestScore(800);
        game.Tap(board.SignIn);
        game.EnterAccount("ada", isNew: false);
        game.Run(seconds: 1);
        // Signing in again also delivers the score of 800, reached while the token was missing.
        Assert.Equal(["1 Ada 800"], game.RankRows());
        Assert.False(board.SignInHint.Active);
    }

    /// <summary>
    /// Pairs names that could break the layout with pictures that may not be drawable. The names
    /// are a very long one, one with size tags and line breaks, one with a lone surrogate, control
    /// characters and 999 stacked accents, none at all, and long right-to-left text. The pictures
    /// are a wide strip of 2000 by 1, one of 16 million pixels, no bytes, a file cut after 30
    /// bytes, and HTML.
    /// </summary>
    [Fact]
    public void Hostile_names_and_pictures_leave_a_row_in_shape()
    {
        var row = UIManager.Instance.UICanvas.Add(new RankPlayer());
        (string? Name, byte[] Picture, bool Shown)[] players =
        [
            (new('W', 100_000), Png(2000, 1), true),
            ("<size=900>Big\n\n\n</size>", Png(4000, 4000), false),
            ("\ud800\0\u202e" + new string('\u0301', 999), [], false),
            (null, Png(64, 64)[..30], false),
            (string.Concat(Enumerable.Repeat("اسم ", 99)), "<html>"u8.ToArray(), false),
        ];
        foreach (var (i, (name, picture, shown)) in players.Index())
        {
            server.Break("/photo", Fault.Reply(picture));
            // The same row is reused for all players, so a photo left over from the first would
            // show up as a wrong result for the second. The number in the address keeps the
            // pictures apart.
            row.Show(new(name, 1, int.MaxValue, $"{game.App.Network.ServerAddress}/photo{i}", IsSelf: false));
            game.Run(seconds: .1f);
            // The index is compared with itself so that a failure message names the player.
            Assert.Equal((i, shown), (i, row.Avatar.ShowsPhoto));
            // A missing name may give no line, but none may wrap into a second one. The extent
            // below must stay within the name's width, with one unit for rounding, and within the
            // row's height.
            Assert.InRange(row.PlayerName.LineCount, 0, 1);
            Assert.InRange(row.PlayerName.Extent.X, 0, row.PlayerName.Rect.Size.X + 1);
            Assert.InRange(row.PlayerName.Extent.Y, 0, RankRow.Height);
        }

        static byte[] Png(int width, int height)
        {
            // A single flat gray keeps the encoded file small even at 4000 by 4000, so its size in
            // bytes does not give away its size in pixels.
            using var bitmap = new SKBitmap(width, height, SKColorType.Gray8, SKAlphaType.Opaque);
            bitmap.Erase(SKColors.Gray);
            using var file = bitmap.Encode(SKEncodedImageFormat.Png, 100);
            return file.ToArray();
        }
    }
}
