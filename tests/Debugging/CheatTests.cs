/*
 * Runs debug commands against a live game and checks the effect of each, the errors it logs, or
 * both. The debug=true setting is needed because without it no commands are registered. Check and
 * Refused walk through their tables by way of Run, which queues a line, lets the game advance and
 * collects the logged errors. The rows of a table share one game, so a row may depend on what
 * earlier rows left behind, and reordering them can break later expectations. Other tests cover
 * the whole command registry, the button pages and the deletion of saved data.
 */
using System.Text.RegularExpressions;
using Device.Notifications;
using Game.Ads.Interstitials;
using Game.Analytics.Counters;
using Game.Debugging.Commands;
using Game.Debugging.Panels;
using Game.Events;
using Game.Events.Medals;
using Game.Events.Packs;
using Game.Home;
using Game.Modes.Classic;
using Game.Modes.Puzzle;
using Game.Platform.DeviceTools;
using Game.Props;
using Game.Records;

namespace Tests.Debugging;

/// <summary>Each test runs a table of command lines in one game, from the top down.</summary>
public sealed class CheatTests() : StartedGame("debug=true")
{
    protected override string Event => "climb";

    /// <summary>
    /// Looked up on each use through the current game, so these shortcuts do not hold on to state
    /// from an earlier test's game.
    /// </summary>
    static Prefs Prefs => App.Current.Prefs;
    /// <summary>
    /// The controller is there only while a classic game is loaded, so a test has to start one
    /// before it uses Classic or Records.
    /// </summary>
    static TraditionalGameController Classic => TraditionalManager.Instance.gameController!;
    static GameDataHandler Records => Classic.GetGameDataHandler();
    static ActivityPlayer Player => ActivityManager.Instance.GetCurrentPlayer()!;

    static bool IsOpen(UIType screen) => UIManager.Instance.IsUIOpened(screen);

    /// <summary>
    /// Reads the all-time total unless a group is given. Some rows pass DAY, to check that the
    /// command also reaches the counter of the current day.
    /// </summary>
    static int Count(DataKind kind, GameStatistics.Group group = GameStatistics.Group.ALL_TIME) =>
        GameStatistics.Instance.Query(group, kind);

    [Fact]
    public void Commands_change_the_classic_game_and_the_counters()
    {
        // Commands such as SetBestScoreOfDay are refused without a classic game, so one is started
        // and given time to load before the table runs.
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(1.5f);
        // The starting amounts are not fixed here, so they are read first and the rows expect
        // differences: adding 5 and then -2 must leave keys + 3.
        var keys = GameInfo.Instance.holderData.keys;
        var rotations = GameInfo.Instance.rotateData.count;
        // Rows with >= belong to commands that add to a count that play may already have raised.
        // The SetInterAdEcpmTimes rows probe the price steps: 49.9 falls short of 50 and lands in
        // the step of 40, while 6.4 falls below the step of 6.5, so that key keeps the 3 stored by
        // the row before. ShowATT 2 opens the dialog that ForcePopUI then has to close. The
        // doubled spaces in SetProp and SetTestDevice-2 check that empty words are dropped.
        Check(
            ("AddScore 12", () => Records.CurScore, 12),
            ("SetSlots 1 101", () => Classic.GetBlockSlotDataManager().Slots[1].BlockId, 101),
            ("SetBestScore 900", () => Records.BestScore, 900),
            ("SetBestScoreOfDay 1", () => Records.BestScoreInfoOfDay.score, 1),
            ("SetBestScoreOfWeek 2", () => Records.BestScoreInfoOfWeek.score, 2),
            ("SetBestScoreOfMonth 3", () => Records.BestScoreInfoOfMonth.score, 3),
            ("SetBestScoreOfYear 4", () => Records.BestScoreInfoOfYear.score, 4),
            ("AddKey 5", () => GameInfo.Instance.holderData.keys, keys + 5),
            ("addkey -2", () => GameInfo.Instance.holderData.keys, keys + 3),
            ("AddRotate 7", () => GameInfo.Instance.rotateData.count, rotations + 7),
            ("SetProp  true false", () => PropManager.Instance.DebugFunction, (true, false)),
            ("SetMagnetButtonCD 2.5", () => PropManager.Instance.GetMagnetCd(), 2.5f),
            ("AddGameEndTimes 10", () => Count(DataKind.GAME_TIMES_END) >= 10, true),
            ("SetGameEndCount 7", () => Count(DataKind.GAME_TIMES_END), 7),
            ("AddStatics ROUND_COUNT 40", () => Count(DataKind.ROUND_COUNT) >= 40, true),
            ("SetTotalCrush 5", () => Count(DataKind.CLEAR, GameStatistics.Group.DAY), 5),
            ("SetTotalCombo3 6", () => Count(DataKind.COMBO_COUNT_X3), 6),
            ("SetTotalRound 51", () => Count(DataKind.ROUND_COUNT, GameStatistics.Group.DAY), 51),
            ("SetTotalCombo 52", () => Count(DataKind.COMBO_COUNT, GameStatistics.Group.DAY), 52),
            ("SetTraditionalTotalCombo 79", () => Count(DataKind.COMBO_TRADITIONAL), 79),
            ("SetTraditionalTotalClear 1999", () => Count(DataKind.CLEAR_COUNT_TRANDITIONAL), 1999),
            ("SetFirstGameCombo 2", () => Prefs.GetInt("FIRST_GAME_COMBO"), 2),
            ("SetThirdGameCombo 3", () => Prefs.GetInt("THIRD_GAME_COMBO"), 3),
            ("SetFirstGameComboRow 4", () => Prefs.GetInt("FIRST_GAME_COMBO_CRUSH"), 4),
            ("SetThirdGameComboRow 8", () => Prefs.GetInt("THIRD_GAME_COMBO_CRUSH"), 8),
            ("ModifyLivingDay 10", () => Env.LifeDayCount, 10),
            ("ChangePlayDayCount 9", () => Env.PlayDayCount, 9),
            ("SetInterAdEcpmTimes 1 50", () => Prefs.GetInt("classical_inter_show50_every"), 1),
            ("SetInterAdEcpmTimes 2 49.9", () => Prefs.GetInt("classical_inter_show40_every"), 2),
            ("SetInterAdEcpmTimes 3 6.5", () => Prefs.GetInt("classical_inter_show6p5_every"), 3),
            ("SetInterAdEcpmTimes 4 6.4", () => Prefs.GetInt("classical_inter_show6p5_every"), 3),
            ("SetInterAdTimes 10", () => Prefs.GetInt("classical_inter_show_every"), 10),
            ("SetLang de", () => game.App.Terms.Language, "de"),
            ("SetTestDevice-2  a  b  c ", () => Prefs.GetText("ad_disable_debug_key"), "a b c"),
            ("SetAdCD 1 10 0", () => RoundEndAdHandler.GetData().TimeCountDownValue, 10),
            ("SetRoundEndCd 4", () => RoundEndAdHandler.GetData().RoundCountCd, 4),
            ("CountryCode JP", () => (PlatformTools.Instance.GetCountryCode(), Env.CountryCode), ("JP", "jp")),
            ("DebugNotification 20", () => AlarmService.Instance.Alarms.Count(alarm => alarm.Id == 10086), 1),
            ("ShowATT 4", () => IsOpen(UIType.ATTSettingDialog), false),
            ("ShowATT 2", () => IsOpen(UIType.ATTSettingDialog), true),
            ("ForcePopUI", () => IsOpen(UIType.ATTSettingDialog), false),
            ("BieGuide 1", () => Classic.GetBlockSlotDataManager().IsGuideMode, true),
            ("DebugAd", () => game.All<AdTestElement>().Count(), 3)
        );
    }

    [Fact]
    public void Commands_change_the_running_event()
    {
        var level = Player.GetController();
        // Kept now because the last row deletes this event's stored folder and needs its id both
        // in the command and in the check.
        var id = Player.ActivityId;
        // Reads the slots anew at each call, so one function serves several rows: GenBlock 101
        // gives "101 101 101", and replacing slot 2 then gives "101 101 118".
        string Offered() => string.Join(' ', level.SlotHandler.GetSlots().Select(static slot => slot.Id));

        // Runs before the level starts and leaves two counted levels, which is why
        // ForceActivityLevel in the next table is expected to reach 3.
        Check(("SkipActivityLevel 2", () => ActivityManager.Instance.LevelCounts.Count, 2));
        Player.StartFromGuide();
        game.Run(1);
        // ClearBoard comes first so that AddBlock can be checked against an exact count of one
        // brick. RemoveActivity comes last because the rows before it need the event.
        Check(
            ("ClearBoard", () => level.BoardHandler.GetAllBrick().Count(), 0),
            ("AddBlock 0 0 1", () => level.BoardHandler.GetAllBrick().Count(), 1),
            ("GenBlock 101", Offered, "101 101 101"),
            ("SetActivitySlots 2 118", Offered, "101 101 118"),
            ("SetActivitySlots 2 112", () => level.SlotHandler.GetSlots()[2].CanPut, true),
            ("NextRound", () => level.GameRecord.Round, 2),
            ("ForceActivityLevel", () => ActivityManager.Instance.LevelCounts.Count, 3),
            ("AddMedal", () => MedalManager.Instance.GetCollectedMedals().Count > 0, true),
            ($"RemoveActivity {id}", () => Directory.Exists(ActivityResPath.GetPersistentStorageRoot(id)), false)
        );
    }

    [Fact]
    public void Commands_end_the_running_puzzle()
    {
        var puzzles = PuzzleManager.Instance;
        // The guide is cleared and the home and task guide screens are closed, so that the result
        // screens are judged on a puzzle that is actually in play.
        puzzles.ClearGuide();
        var puzzle = puzzles.Supply.AddPuzzle(PuzzleConfig.GetDataSet().Keys.First())!;
        UIManager.Instance.Close(UIType.HomePage);
        puzzles.StartPuzzle(puzzle.id, EPuzzleSource.PuzzlePage);
        UIManager.Instance.Close(UIType.Puzzle_TaskGuide);
        // Pairs the success screen with the win count, because a command may open the screen
        // without recording a win.
        object Result() => (IsOpen(UIType.Puzzle_ResultSucceed), puzzle.win_count);

        // Argument 3 opens nothing, 2 opens the success screen without a win, and 0 opens it and
        // raises the count to 1. ForcePopUI closes the screen in between, so that each true comes
        // from the command of its own row.
        Check(
            ("SetSlots 0 101", () => puzzles.gameController!.GetBlockSlotDataManager().Slots[0].BlockId, 101),
            ("PuzzleResultSucc 3", Result, (false, 0)),
            ("PuzzleResultSucc 2", Result, (true, 0)),
            ("ForcePopUI", Result, (false, 0)),
            ("PuzzleResultSucc 0", Result, (true, 1)),
            ("ForcePopUI", Result, (false, 1)),
            ("PuzzleResultFail", () => IsOpen(UIType.Puzzle_ResultFailed), true)
        );
    }

    [Fact]
    public void Commands_that_only_pass_their_arguments_on_or_do_nothing_run_without_an_error()
    {
        // Commands are separated by semicolons, and ReplaceLineEndings turns each line break into
        // one too, so a row needs none at its end. Words after a semicolon keep their leading
        // space, which the command parser has to accept.
        const string Lines = """
            TriggerCombo 3 1; ClearEffect; AddStar 3; ResetMagnetButtonCD; SetGameBoard -1; ChessBoardTool a b c d e
            EnterPuzzle -1; CleanPuzzle; TestAddPuzzle 2; TestPuzzleDailyGuide; EnableHellMode; ShowStatics
            SetLevel 1; SetActivityTime 2022-9-9; ForceIrritate 10; ResetSyncTag; ResetActivity 1; ModifyAnalyzeDay 8
            ResetTotalScoreBubble; AddScoreForStatistics 2024.07.09 50; SetFirstDayForStatistics 2024.7.1
            SetDailyRewardPopupAlwaysShow; ConsumeAdVideo  freeRotateVideo item_shop_rv; ShowInterAdTimes
            SetTestDevice-1 a b; SetTestDevice-3 a b c d; SetTestDevice-4 a b c d e; UploadCoverageRecord
            IntentUrl vorlet://app.brannow.tiles?type=question; ShowQuestion us_question; SetCampaignId a
            TriggerAfCallback; PlayAudio AudioTrophy; PlaySound; SetMusicVolume 0.6; ShowAuthInfo; Logout; SetData 1
            UnlinkFacebook; ShowMagnetTutorial; ShowTimeoutUI 0; ShowNetworkDebugger; GameFailed; LoginFacebook
            """;
        // Some of the commands, GameFailed among them, are refused unless a classic game is
        // running.
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(1.5f);
        Assert.All(Lines.ReplaceLineEndings(";").Split(';'), line => Assert.Empty(Run(line)));
    }

    [Fact]
    public void Nonsense_gets_one_clear_line()
    {
        // Leaves at least one star, so that adding int.MaxValue in the table below goes past the
        // range of an int and must be refused instead of wrapping to a negative count.
        Run("AddStar 1");
        // No level or puzzle is running yet, which is what the PuzzleResultFail and NextRound rows
        // rely on.
        Refused(
            ("AddScore -5", "A count cannot be -5"),
            ("AddKey -1000", "A count cannot be"),
            ("AddRotate -1000", "A count cannot be"),
            ($"AddStar {int.MaxValue}", "A count cannot be"),
            ("SetBestScore -1", "A count cannot be -1"),
            ("SetSlots 3 101", "There is no slot 3"),
            ("SetSlots 0 999", "There is no piece 999"),
            ("SetGameBoard 0", "There is no custom board 0"),
            ("BieGuide 999", "no row 999"),
            ("AddStatics 1 1", "There is no DataKind called 1"),
            ("PlayAudio bang", "There is no GameAudioType called bang"),
            ("SetLang xx", "There is no language xx"),
            ("SetAdCD 9 1 1", "There is no pacing rule 9"),
            ("AddScoreForStatistics today 1", "日期格式不正确"),
            ("SetFirstDayForStatistics 2024.13", "日期格式不正确"),
            ("SetFirstDayForStatistics 1800.1.1", "日期格式不正确"),
            ("PuzzleResultFail", "Start a puzzle first"),
            ("NextRound", "Start a level of the event first"),
            ("Survey 101", "QuestionUI not found")
        );
        // Moves into a level of the event. Commands for the classic game must now name what is
        // missing, while those for the event get past that check and have to refuse the slot,
        // piece, row or position itself.
        Player.StartFromGuide();
        game.Run(1);
        Refused(
            ("GameFailed", "Start a classic game first"),
            ("SetBestScoreOfDay 1", "Start a classic or hard game first"),
            ("SetActivitySlots -1 101", "There is no slot -1"),
            ("GenBlock 999", "There is no piece 999"),
            ("AddBlock 0 0 999", "no row 999"),
            ("AddBlock 50 -1 1", "无法放置到")
        );
    }

    [Fact]
    public void No_command_answers_nonsense_with_more_than_one_line_or_with_a_crash()
    {
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(1.5f);
        // The copy keeps the loop valid even if a command changes the dictionary while it runs.
        // All commands share this one game, so each one also meets whatever the earlier ones left
        // open.
        foreach (var (name, command) in DebugConsoleCheatManager.CheatDic.ToArray())
        {
            // The short run keeps the pass over all commands quick. The word is repeated to give
            // exactly the number of arguments asked for.
            string[] Errors(string word, int count) =>
                Run($"{name} {string.Join(' ', Enumerable.Repeat(word, count))}", seconds: .05f);

            // One argument too many must give exactly one error, whatever the command does.
            Assert.Single(Errors("1", command.MethodParamCount + 1));
            // Without parameters there is no place for a wrong word, and the command would simply
            // run.
            if (command.MethodParamCount == 0)
                continue;
            // "?" cannot be read as a number, while "-7" can but is out of range for many uses. A
            // command may accept either word, so no error is fine too. The pattern variable keeps
            // the result of the single run for the failure message.
            foreach (var word in (string[])["?", "-7"])
                Assert.True(
                    Errors(word, command.MethodParamCount) is var errors && errors.Length <= 1 && !errors.Any(IsCrash),
                    $"{name} {word}: {string.Join('\n', errors)}"
                );
        }

        // Exceptions of these kinds mean that an argument got through unchecked, even if they take
        // up just one line in the log.
        static bool IsCrash(string error) => Regex.IsMatch(error, "NullReference|OutOfRange|KeyNotFound|InvalidCast");
    }

    [Fact]
    public void Opening_all_screens_goes_on_past_those_that_need_an_argument()
    {
        // The errors of screens that cannot open without an argument are collected and dropped
        // here. What counts is that a screen is open at the end.
        Run("ShowAllUI");
        Assert.True(IsOpen(UIType.BattlePlayPage));
    }

    [Theory]
    [InlineData("ForceUseServerBundle", "重启生效", 1)]
    [InlineData("CancelForceUseServerBundle", "取消强制", 0)]
    public void The_choice_of_the_servers_packs_is_stored_and_logged(string line, string logged, int stored)
    {
        // Run returns errors only, so this also requires the notice to be logged at that level,
        // and once.
        Assert.Contains(logged, Assert.Single(Run(line)));
        // The default of -1 tells a stored 0 apart from a missing entry.
        Assert.Equal(stored, Prefs.GetInt("force_use_server_bundle", -1));
    }

    [Fact]
    public void Every_button_names_a_command_and_the_events_page_is_in_order_of_priority()
    {
        var buttons = DebugConsoleCheatManager.ButtonInfos;
        // A button holds a whole command line, so its first word is taken as the command name.
        var names = buttons.Values.SelectMany(static page => page).Select(static button => button.Cmd.Split(' ')[0]);
        Assert.Empty(names.Except(DebugConsoleCheatManager.CheatDic.Keys));
        // Equal compares the full rest of the page, so exactly these three buttons must follow the
        // first nine.
        Assert.Equal(["活动过关", "浇花", "清除同步标记"], buttons[1].Skip(9).Select(static button => button.Name));
    }

    [Fact]
    public void ClearData_deletes_only_what_the_game_wrote_and_the_exit_saves_nothing()
    {
        // Files that the game did not write, placed in or beside the folders it uses and with
        // names close to its own. Deleting by folder or by a loose name pattern would take some of
        // them along.
        string[] foreign =
        [
            "notes.txt",
            "gameInfo.doc",
            "Activity/run.gpx",
            "Activity/1/may/run.gpx",
            "Activity/Medal/gold.jpg",
            "feedback/a.png",
            "server/db",
            "device/x",
        ];
        // The .unreadable file is written too but is missing from the expected list below, so it
        // counts as the game's own and must be deleted.
        foreach (var path in foreign.Append("gameInfo.20240710-120000.unreadable").Select(game.App.Files.PathOf))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, "mine");
        }
        File.WriteAllText(game.App.Files.PathOf("settings.json"), "{}");
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(1.5f);
        // Play, a medal and a first Close make the game write its saves, so that ClearData has
        // something to delete.
        game.Player.Play(moves: 4);
        Run("AddMedal");
        game.App.Close();

        // The posted command runs in the next frame and asks the game to quit. The second Close is
        // the exit under test: it must not write back the state still in memory.
        game.App.Post(static () => DebugConsoleCheatManager.ExecuteCommand("ClearData"));
        game.App.Frame(1);
        Assert.True(game.App.WantsToQuit);
        game.App.Close();

        // Files under device/ and analytics.jsonl are left out of the comparison, except for the
        // planted device/x, which must survive. Any other leftover makes the lists differ.
        var left = Directory
            .GetFiles(folder, "*", SearchOption.AllDirectories)
            .Select(path => Path.GetRelativePath(folder, path).Replace('\\', '/'))
            .Where(file => foreign.Contains(file) || !file.StartsWith("device/") && file != "analytics.jsonl");
        Assert.Equal(foreign.Append("settings.json").Order(), left.Order());
    }

    void Check(params (string Line, Func<object> Read, object Expected)[] rows)
    {
        // Tuple elements are evaluated from left to right, so the command has run before read()
        // looks at the result. The empty string requires that no error was logged, and the line
        // itself is there to name the failing row.
        foreach (var (line, read, expected) in rows)
            Assert.Equal((line, "", expected), (line, string.Concat(Run(line)), read()));
    }

    void Refused(params (string Line, string Error)[] rows)
    {
        // Assert.Single makes a second error a failure, even if the first one has the right text.
        foreach (var (line, error) in rows)
            Assert.Contains(error, Assert.Single(Run(line)));
    }

    /// <summary>Returns the errors that the command logs.</summary>
    string[] Run(string line, float seconds = .5f)
    {
        // Posting runs the command inside a frame of the game. Errors that appear later in the
        // time given are returned as well, and taking them keeps them out of the next row's
        // result.
        game.App.Post(() => DebugConsoleCheatManager.ExecuteCommand(line));
        game.Run(seconds);
        return game.TakeErrors();
    }
}
