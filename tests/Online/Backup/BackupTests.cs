/*
 * Walks the backup dialogs from the home page as a player would: signing in, uploading, restoring
 * on another machine and meeting server failures. The small helpers chain taps and expect a
 * certain dialog to be open: OpenBackup and SignIn begin on the home page, while Transfer and
 * BackUp need the backup home. A second machine is made by disposing the game, deleting its folder
 * and beginning anew, while the server keeps its database and uploads. Results are read from the
 * dialogs, the managers, the server's tables and the events sent.
 */
using System.Text;
using System.Text.Json.Nodes;
using Device.SignIn;
using Game;
using Game.Home;
using Game.Modes;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Modes.Puzzle;
using Game.Online.Accounts;
using Game.Online.Backup;
using Game.Online.Backup.Dialogs;
using Game.Online.Http;
using Game.Online.Ranks;
using Game.Online.Ranks.Dialogs;
using Game.Platform.SignIn;
using Game.Progression.Statistics;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Shell.Dialogs;
using Server;
using Tests.Online.Accounts;

namespace Tests.Online.Backup;

public sealed class BackupTests : OnlineGame
{
    BackupHomeUI Home => game.One<BackupHomeUI>();
    string Notice => game.One<BackupNoticeUI>().Status.Message.Value;

    static bool IsOpen(UIType dialog) => UIManager.Instance.IsUIOpened(dialog);

    /// <summary>
    /// Gives each value its own size so that mixed-up fields show: Earn(3) means a best score of
    /// 300, 30 for the year, 3 rotations, 4 keys and 3000 more in total. The total is added to and
    /// the others are set, so a second call does not start from zero.
    /// </summary>
    static void Earn(int amount)
    {
        TraditionalManager.Instance.SetBestScore(100 * amount);
        TraditionalManager.Instance.GetDashStorage().BestScoreInfoOfYear.Score = 10 * amount;
        TraditionalManager.Instance.SaveRecords();
        RotateManager.Instance.SetItemCount(amount);
        HolderManager.Instance.SetKeyCount(amount + 1);
        TotalScoreManager.Instance.AddTotalScore(1000 * amount);
    }

    /// <summary>
    /// The whole backup record as text, for comparing before and after. The date is overwritten
    /// with the best score, so two records taken at different times are still equal, and the best
    /// score is part of the comparison.
    /// </summary>
    static string Progress() =>
        Json.Text(
            DataBackupHandler.GetLocalInfo() with
            {
                backup_date = $"{TraditionalManager.Instance.GetBestScore()}",
            }
        );

    /// <summary>
    /// The wait gives dialogs time to open or close, so that the next lookup finds the right one.
    /// </summary>
    void Tap(Node button)
    {
        game.Tap(button);
        game.Run(.4f);
    }

    /// <summary>
    /// Where this ends depends on the login: at the login dialog when signed out, otherwise at the
    /// backup home.
    /// </summary>
    void OpenBackup()
    {
        Tap(game.One<HomePageUI>().Settings);
        Tap(game.One<SettingUI>().Backup);
    }

    /// <summary>
    /// Needs a signed-out player on the home page and ends with the backup home open. isNew decides
    /// whether the panel creates the account or enters an existing one.
    /// </summary>
    void SignIn(bool isNew = true, string name = "Ada")
    {
        OpenBackup();
        Tap(game.One<BackupLogInUI>().FacebookLogInBtn);
        game.EnterAccount(name, isNew);
        game.RunUntil(() => IsOpen(UIType.BackupHome));
        game.Run(.4f);
    }

    /// <summary>
    /// The settings lie under the backup home, so both have to be closed to get back to the home
    /// page.
    /// </summary>
    void CloseBackup()
    {
        Tap(Home.Close);
        Tap(game.One<SettingUI>().Close);
    }

    /// <summary>
    /// Confirms the transfer and leaves its loading or result dialog open for the caller to deal
    /// with.
    /// </summary>
    void Transfer(UIButton button)
    {
        Tap(button);
        Tap(game.One<LoadConfirmUI>().YesBtn);
    }

    /// <summary>
    /// Expects the upload to succeed, as it closes the success dialog.
    /// </summary>
    void BackUp()
    {
        Transfer(Home.UploadBtn);
        Tap(game.One<LoadSuccessUI>().OkBtn);
    }

    /// <summary>Gives the machine a player whom the server does not know yet.</summary>
    void SetPlayer(string name, int best, int hardBest)
    {
        TraditionalManager.Instance.SetBestScore(best);
        // The mode is changed first because the controller used on the next line can be null.
        GameMode.Instance.ChangeMode(EGameMode.Hell);
        HellManager.Instance.gameController!.GetGameDataHandler().BestScore = hardBest;
        RankManager.Instance.OnUpdateUserInfo(success: true, name, "0");
        RankManager.Instance.AccountCreated = true;
        HellManager.Instance.SaveData();
        // The values are written to disk before the kill, so the restarted game loads them as its
        // own earlier progress.
        game.App.FlushSaves();
        KillAndStart();
    }

    /// <summary>The rows that the server has once the player has looked at the leaderboard.</summary>
    string[] RowsAfterLook()
    {
        // Begins and ends on the home page. A row reads as name, normal and hard score, such as
        // "Ada 700 500", and players without a name are left out.
        game.OpenLeaderboard();
        Tap(game.One<RankBoardDialog>().Close);
        using var sql = server.Get<Database>().Open();
        return
        [
            .. sql.All(
                $"SELECT name, normal, hell FROM players WHERE name <> '' ORDER BY name",
                row => $"{row.GetString(0)} {row.GetInt32(1)} {row.GetInt32(2)}"
            ),
        ];
    }

    [Fact]
    public void Another_machine_restores_the_backup_over_its_own_better_progress_and_keeps_it_through_a_kill()
    {
        Earn(3);
        var saved = Progress();
        SignIn();
        Assert.Equal(("Ada", true), (Home.UserName.Value, Home.UserHeadPortrait.ShowsPhoto));
        // Nothing has been uploaded yet, so this download can only end in the notice that there is
        // no data.
        Tap(Home.DownloadBtn);
        Assert.Equal(TextString.ui_backup_nodata, Notice);
        game.Run(BackupDialogs.NoticeShowTime);
        BackUp();
        // The second upload has to replace the first: one file remains on the server.
        BackUp();
        Assert.Matches(@"^\d{4}/\d\d/\d\d \d\d:\d\d$", Home.CurrentBackupDate.Value);
        Assert.Single(Directory.GetFiles(Path.Combine(server.Folder, "uploads")));

        // The server lives on while the machine's folder goes, so everything restored below comes
        // from the server.
        game.Dispose();
        Directory.Delete(folder, recursive: true);
        game = Begin();
        // This machine is better in every value, yet the restore has to win: 300 replaces 900.
        Earn(9);
        SignIn(isNew: false);
        Transfer(Home.DownloadBtn);
        Assert.Equal("300", game.One<LoadSuccessUI>().NewLocalRecordItem.BestScoreText.Value);
        // The event carries what the restore overwrote: best score 900, 9 rotations and 10 keys
        // from Earn(9).
        Assert.Equal(["download_success 900,9,10"], SentEvents.Of("backup_state", "state", "state_info"));
        KillAndStart();
        Assert.Equal(saved, Progress());

        OpenBackup();
        Tap(Home.LogOutBtn);
        Assert.Equal((true, false), (IsOpen(UIType.BackupLogin), DataBackupHandler.IsLogin));
    }

    [Fact]
    public void A_restored_best_score_opens_hard_mode_and_the_puzzles_at_once_and_a_lower_one_closes_neither()
    {
        SignIn();
        BackUp();
        // The record of a player without scores is kept for the end, to be applied over the better
        // one.
        var lower = DataBackupHandler.GetLocalInfo();
        // The best score becomes 3100, which is enough to open both hard mode and the puzzles.
        Earn(31);
        BackUp();
        game.Dispose();
        Directory.Delete(folder, recursive: true);
        game = Begin();
        SignIn(isNew: false);
        Transfer(Home.DownloadBtn);
        Tap(game.One<LoadSuccessUI>().OkBtn);
        Tap(Home.Close);
        Tap(game.One<SettingUI>().Close);
        // Checked before any restart, as the restore itself has to open the puzzles.
        Assert.True(game.One<HomePageUI>().Dock.GetPuzzleEntry().ActiveInTree);
        game.Tap(game.One<HomePageUI>().ModeToggle);
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(1);
        Assert.Equal(EGameMode.Hell, GameMode.Instance.CurGameMode);

        KillAndStart();
        Assert.Equal(4, PuzzleManager.Instance.GetAllPuzzles().Count);
        // Applying the record without scores must not lock again what has been opened.
        DataBackupHandler.ApplyData(lower);
        Assert.True(HellManager.Instance.IsUnlocked && PuzzleManager.Instance.PuzzleIsActived());
    }

    [Fact]
    public void A_named_player_who_joins_an_account_without_a_name_is_still_on_the_leaderboard()
    {
        // The account is made by a player who has not entered a nickname, so its row on the server
        // has none.
        SignIn();
        game.Dispose();
        Directory.Delete(folder, recursive: true);
        game = Begin();
        game.OpenLeaderboard();
        game.SubmitNickname("Bo");
        Tap(game.One<RankBoardDialog>().Close);
        // Joining must carry the nickname over to the account's player: the board has a single
        // row, and it says Bo.
        SignIn(isNew: false);
        RankData.RankBoardData? board = null;
        RankManager.Instance.FetchRankData(RankType.Normal, (world, _) => board = world);
        game.Run(.1f);
        Assert.Equal("Bo", Assert.Single(board!.Rank).user_name);
    }

    [Fact]
    public void A_guest_who_signs_in_to_restore_a_backup_keeps_the_machines_scores_off_their_row()
    {
        SetPlayer("Bo", 300, hardBest: 0);
        SignIn(name: "Bo");
        BackUp();
        game.Dispose();
        Directory.Delete(folder, recursive: true);
        game = Begin();
        // This machine's player has higher scores than Bo and an account of their own, so a leak
        // into Bo's row would be seen.
        SetPlayer("Ada", 700, hardBest: 500);
        SignIn();
        Tap(Home.LogOutBtn);
        Tap(game.One<BackupLogInUI>().FacebookLogInBtn);
        game.EnterAccount("Bo", isNew: false);
        game.RunUntil(() => IsOpen(UIType.BackupHome));
        CloseBackup();
        // Signing in as Bo without restoring leaves both rows alone, and the restart below must
        // not change that.
        Assert.Equal(["Ada 700 500", "Bo 300 0"], RowsAfterLook());
        KillAndStart();
        Assert.Equal(["Ada 700 500", "Bo 300 0"], RowsAfterLook());

        OpenBackup();
        Transfer(Home.DownloadBtn);
        KillAndStart();
        // Since the restore the machine plays for Bo, so a new best of 400 raises Bo's row from
        // 300 and leaves Ada's as it was.
        TraditionalManager.Instance.SetBestScore(400);
        OpenBackup();
        CloseBackup();
        Assert.Equal(["Ada 700 500", "Bo 400 0"], RowsAfterLook());
    }

    [Theory]
    [InlineData("Ada", "Ada 900 500")]
    [InlineData("Bo", "Ada 700 0")]
    public void A_machine_that_the_server_does_not_know_adds_its_scores_only_to_its_players_own_row(
        string player,
        string row
    )
    {
        // The account belongs to Ada with 700 and 0. A second machine then brings 900 and 500:
        // under the same name they raise the row, while under the name Bo they are left out and
        // the row stays as it was.
        SetPlayer("Ada", 700, hardBest: 0);
        SignIn();
        game.Dispose();
        Directory.Delete(folder, recursive: true);
        game = Begin();
        SetPlayer(player, 900, hardBest: 500);
        SignIn(isNew: false);
        CloseBackup();
        Assert.Equal([row], RowsAfterLook());
    }

    [Fact]
    public void Who_signed_in_on_the_leaderboard_can_sign_out_for_good_and_then_enter_another_account()
    {
        // The name differs from the Ada used later, so the last check can tell the two accounts
        // apart.
        game.SignInToAccount("Aad", remember: true);
        OpenBackup();
        Assert.Equal(("Aad", true), (Home.UserName.Value, Home.UserHeadPortrait.ShowsPhoto));
        Tap(Home.LogOutBtn);
        // The restart shows that the sign-out lasts: SignIn below finds the login dialog again and
        // not the backup home.
        KillAndStart();
        Assert.NotNull(Auth2Manager.Instance.User); // the leaderboard goes on
        SignIn();
        Assert.Equal("Ada", Home.UserName.Value);
    }

    [Fact]
    public void A_damaged_backup_is_told_as_damaged()
    {
        SignIn();
        BackUp();
        // The upload is still listed but its content is gone, so the download works and only the
        // reading fails. That has its own message, apart from network trouble.
        File.WriteAllText(Assert.Single(Directory.GetFiles(Path.Combine(server.Folder, "uploads"))), "");
        Transfer(Home.DownloadBtn);
        Assert.Equal(TextString.ui_backup_download_damaged, game.One<LoadFailedUI>().Status.Message.Value);
    }

    [Fact]
    public void An_endless_account_name_is_cut_short_also_where_it_was_kept()
    {
        // Four million characters with a line break after every name, so both the length and the
        // height could burst the dialog.
        var endless = string.Concat(Enumerable.Repeat("Ada\n", 1_000_000));
        server.Break("me?fields", Fault.Reply(Json.Text(new { name = endless })));
        SignIn();
        Assert.Equal(1, Home.UserName.LineCount);

        // Puts the long name straight into the stored settings, past the sign-in. The start has to
        // cut it to 100 characters.
        game.App.Prefs.SetText(DataBackupHandler.SpDataBackupUserName, endless);
        game.App.FlushSaves();
        KillAndStart();
        Assert.Equal(100, game.App.Prefs.GetText(DataBackupHandler.SpDataBackupUserName).Length);
    }

    [Fact]
    public void An_unsound_archive_is_refused_and_changes_nothing()
    {
        // Taken before the progress is earned, so that applying this record, or any edited form of
        // it, would be noticed.
        var sound = Json.Text(DataBackupHandler.GetLocalInfo());
        Earn(3);
        var before = Progress();
        string[] archives =
        [
            "",
            "{}",
            "null",
            "[]",
            "<html>",
            sound[..^20],
            Edited(json => json.Remove("total_score")),
            Edited(json => json.Remove("key_count")),
            Edited(json => json["dash_storage"] = null),
            Edited(json => json["total_score"] = new JsonObject()),
            Edited(json => json["rotate_count"] = -1),
            Edited(json => json["data_version"] = 2),
            Edited(json => json["total_score"]!["firstCountOaDay"] = int.MaxValue),
            Edited(json => json["dash_storage"]!["BestScoreInfoOfDay"]!["DateTicks"] = -1),
        ];
        // The restore runs before the progress is read, as the parts of a tuple are evaluated from
        // left to right. Each archive is thus judged by its outcome and by what it left behind.
        Assert.All(archives, archive => Assert.Equal((EState.ContentError, before), (Restore(archive), Progress())));
        // The unedited record is accepted the same way, which shows that the refusals come from
        // the edits and not from the set-up.
        Assert.Equal(EState.Success, Restore(sound));

        // Parses the sound record anew each time, so every archive has just its one defect.
        string Edited(Action<JsonObject> edit)
        {
            var json = JsonNode.Parse(sound)!.AsObject();
            edit(json);
            return json.ToJsonString();
        }

        // Lets the server answer with the given text and returns what the callbacks reported. Null
        // means that neither was called within the frame.
        EState? Restore(string archive)
        {
            EState? outcome = null;
            server.Break("/files", Fault.Reply(archive));
            DataBackupHandler.Download(
                "http://localhost/files/a",
                () => outcome = EState.Success,
                failure => outcome = failure.State
            );
            game.Run(0);
            return outcome;
        }
    }

    [Fact]
    public void A_transfer_keeps_its_mode_after_its_dialogs_are_closed_and_no_second_one_starts()
    {
        SignIn();
        // The upload takes four seconds, long enough to close its dialog and ask for something
        // else.
        server.Break("/files", Fault.Delay(4));
        Transfer(Home.UploadBtn);
        Tap(game.One<BackupLoadingUI>().Close);
        // With an upload running, the download button asks for no confirmation and shows the
        // running upload again.
        Tap(Home.DownloadBtn);
        Assert.Equal(TextString.ui_backup_uploading, game.One<BackupLoadingUI>().Status.Message.Value);
        Tap(game.One<BackupLoadingUI>().Close);
        game.Run(4);
        Assert.Equal(TextString.ui_backup_upload_done, game.One<LoadSuccessUI>().Status.Message.Value);
        Tap(game.One<LoadSuccessUI>().OkBtn);

        Transfer(Home.DownloadBtn);
        Tap(game.One<BackupLoadingUI>().Close);
        // Now the backup home is closed as well, so the end of the download is told by a toast and
        // not by a dialog.
        Tap(Home.Close);
        game.RunUntil(() => BackupTransfers.Instance.Running == null);
        game.One<ToastWidget>();
        // One event for each transfer: the tap on download during the upload started nothing.
        Assert.Equal(["upload_success", "download_success"], SentEvents.Of("backup_state", "state"));
    }

    [Theory]
    [InlineData("silent")]
    [InlineData("refusing")]
    [InlineData("cut")]
    public void Every_step_says_when_the_server_fails_and_leads_back_with_nothing_lost(string trouble)
    {
        var fault = trouble switch
        {
            "silent" => Fault.Silence,
            "refusing" => Fault.Status(503),
            _ => Fault.Cut,
        };
        Earn(3);
        var before = Progress();
        OpenBackup();
        Tap(game.One<BackupLogInUI>().FacebookLogInBtn);
        // Creating the account fails inside the panel, which shows the message itself and stays
        // open for another try.
        server.Break("/accounts", fault);
        var panel = game.EnterAccount("Somebody", isNew: true);
        WaitFor(() => panel.Message.Value == TextString.ui_backup_failed_network);
        server.Mend();
        // Now the account is created but the step after it fails, so the message comes as a notice
        // of the game.
        server.Break("/identity", fault);
        game.EnterAccount("Ada", isNew: true);
        ExpectNotice(TextString.ui_backup_failed_network);
        // The account is known by now: these attempts go on from the login button without filling
        // in the panel again.
        foreach (var path in (string[])["/v1/sign_in", "/accounts/me"])
        {
            server.Break(path, fault);
            Tap(game.One<BackupLogInUI>().FacebookLogInBtn);
            ExpectNotice(TextString.ui_backup_failed_network);
        }
        Tap(game.One<BackupLogInUI>().FacebookLogInBtn);
        // Waits until the notice of the successful sign-in is over, as the next taps need the
        // backup home.
        game.Run(BackupDialogs.NoticeShowTime + 1);
        BackUp();

        server.Break("/user_archive", fault);
        // The archive's state is asked for before the confirmation appears, so a failure here
        // gives the loading message and not the upload one.
        Tap(Home.UploadBtn);
        ExpectNotice(TextString.ui_backup_loading_failed_network);
        ExpectFailedTransfer(Home.UploadBtn, "/signUploadRequest", TextString.ui_backup_upload_failed_network);
        ExpectFailedTransfer(Home.UploadBtn, "/files", TextString.ui_backup_upload_failed_network);
        ExpectFailedTransfer(Home.UploadBtn, "/user_archive", TextString.ui_backup_upload_failed_network);
        ExpectFailedTransfer(Home.DownloadBtn, "/files", TextString.ui_backup_download_failed_network);
        // None of the failed transfers may have touched the machine's progress.
        Assert.Equal(before, Progress());
        Transfer(Home.DownloadBtn);
        Assert.Equal((true, before), (IsOpen(UIType.BackupLoadSuccess), Progress()));

        // A silent server is noticed only when requests time out, which takes far longer than a
        // refusal.
        void WaitFor(Func<bool> condition) => game.RunUntil(condition, seconds: 35);

        void ExpectNotice(string text)
        {
            WaitFor(() => Notice == text);
            // The notice has to vanish by itself after its show time. The server is mended only
            // then, so that the next step starts with a working one.
            game.Run(BackupDialogs.NoticeShowTime + .1f);
            Assert.Empty(game.All<BackupNoticeUI>());
            server.Mend();
        }

        void ExpectFailedTransfer(UIButton button, string path, string text)
        {
            Tap(button);
            // The fault is set after the first tap because that tap already needs the server to
            // open the confirmation. Only the transfer itself is meant to fail.
            server.Break(path, fault);
            Tap(game.One<LoadConfirmUI>().YesBtn);
            WaitFor(() => IsOpen(UIType.BackupLoadFailed));
            Assert.Equal(text, game.One<LoadFailedUI>().Status.Message.Value);
            // Closes the failure dialog, as the backup home underneath is needed for the next
            // transfer.
            game.Back();
            server.Mend();
        }
    }

    [Fact]
    public void Every_wait_for_the_server_can_be_left_and_its_late_answer_opens_nothing()
    {
        OpenBackup();
        Tap(game.One<BackupLogInUI>().FacebookLogInBtn);
        // The answer takes three seconds, and LeaveNotice closes the waiting notice long before
        // that.
        server.Break("/v1/sign_in", Fault.Delay(3));
        game.EnterAccount("Ada", isNew: true);
        LeaveNotice();
        Assert.Equal((true, false), (IsOpen(UIType.BackupLogin), IsOpen(UIType.BackupHome)));
        Tap(game.One<BackupLogInUI>().Close);

        Tap(game.One<SettingUI>().Backup);
        // Opening the backup from the settings waits for the slow sign-in too. Left here, it opens
        // neither the login nor the backup home.
        LeaveNotice();
        Assert.Equal((false, false), (IsOpen(UIType.BackupLogin), IsOpen(UIType.BackupHome)));

        server.Mend();
        Tap(game.One<SettingUI>().Backup);
        // Only the question about the archive is slow now, so the late answer would be what opens
        // the confirmation.
        server.Break("/user_archive", Fault.Delay(3));
        Tap(Home.UploadBtn);
        LeaveNotice();
        Assert.False(IsOpen(UIType.BackupLoadConfirm));
        server.Mend();
        BackUp();

        Tap(Home.Close);
        // Connections are refused at once, so there is no wait to leave: the settings stay and a
        // toast tells of the failure.
        server.Break("", Fault.Refused);
        Tap(game.One<SettingUI>().Backup);
        Assert.Equal(TextString.ui_backup_failed_network, game.One<ToastWidget>().Find<Text>()!.Value);

        void LeaveNotice()
        {
            Tap(game.One<BackupNoticeUI>().Close);
            Assert.Empty(game.All<BackupNoticeUI>());
            // Six seconds outlast the three of the delay, so the late answer has come by the time
            // the caller checks which dialogs are open.
            game.Run(6);
        }
    }

    [Fact]
    public void The_panel_takes_typing_hides_the_password_and_no_secret_reaches_a_log_or_the_disk()
    {
        var log = new StringBuilder();
        // Listening starts before the panel opens, so the log holds every line written while the
        // password is typed and sent.
        game.App.Log.Written += line => log.AppendLine(line.Text);
        OpenBackup();
        Tap(game.One<BackupLogInUI>().FacebookLogInBtn);
        game.Back();
        game.Run(.1f);
        Assert.Empty(game.All<BackupNoticeUI>()); // cancelling is no failure
        var button = game.One<BackupLogInUI>().FacebookLogInBtn.WorldCenter;
        game.App.Pointer.Press(button); // a tap on a touchpad begins and ends in one frame
        game.App.Pointer.Release(button);
        game.Run(.4f);
        var panel = game.One<SignInPanel>();
        // Nothing is tapped first: typing goes to the account name at once, Tab moves on to the
        // password and Enter presses sign in.
        game.Type("Ada");
        game.Press(Key.Tab);
        game.Type(AccountHolder.Password);
        game.Press(Key.Enter);
        game.Run(.1f);
        // The account does not exist yet, so signing in is refused. The panel stays open, keeps
        // the name and leaves the password ready for editing.
        Assert.Equal(TextString.device_account_wrong, panel.Message.Value);
        Assert.Equal(("Ada", true), (panel.AccountName.Text.Value, panel.Password.Text.Editing));
        Assert.DoesNotContain(game.All<Text>(), text => text.Value == AccountHolder.Password);
        // Creates the account from what was typed, without entering it again.
        Tap(panel.CreateAccount);
        game.Run(BackupDialogs.NoticeShowTime + 1);
        BackUp();
        // Pending saves have to be on disk before the files are searched.
        game.App.FlushSaves();

        string[] secrets =
        [
            AccountHolder.Password,
            "eyJhbGci", // how every token begins
            Keychain.Instance.Get("identity")!,
        ];
        // Guards the search below: if tokens began differently, looking for this text would prove
        // nothing.
        Assert.StartsWith(secrets[1], FB.CurrentAccessToken!.TokenString);
        // Searches every file of the machine and of the server, and the log as one more text.
        var written = new[] { folder, server.Folder }
            .SelectMany(root => Directory.GetFiles(root, "*", SearchOption.AllDirectories))
            .Select(File.ReadAllText)
            .Append($"{log}");
        Assert.All(written, text => Assert.DoesNotContain(secrets, text.Contains));
    }
}
