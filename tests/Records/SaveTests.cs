/*
 * Checks how the classic game, the game record and some preferences get to the disk and back. Open
 * puts a handler over a loaded game, and Play changes that same object through the handler, saves
 * it and returns a copy as the expected state. Tests then load again and compare, some of them
 * after spoiling or blocking files in ways a kill or a bad disk would. Files that are read or
 * written directly need a flush first, since saves can still be waiting.
 */
using System.Text;
using Game.Board;
using Game.Board.Grid;
using Game.Events;
using Game.Records;
using Tests.Board;

namespace Tests.Records;

public sealed class SaveTests : RunningGame
{
    const string Classic = GameConst.Tradition.GameDataPath;
    /// <summary>
    /// A fixed seed, so that a failure comes again with the same positions.
    /// </summary>
    readonly Random chance = new(3);
    /// <summary>
    /// Holds the board of the last position, for comparison with what is loaded.
    /// </summary>
    readonly GameGridHandler grid = new(10);

    static GameDataHandler Open(ProtoGameData game)
    {
        var handler = new GameDataHandler();
        handler.Init(new TraditionalGameDataManager(10, Classic, game));
        return handler;
    }

    GameSnapshot Position(int score)
    {
        var snapshot = new GameSnapshot
        {
            Score = score,
            Holder = chance.Next(300),
            PrevBestScore = chance.Next(9000),
            Round = chance.Next(400),
        };
        grid.SetGridData(TestBoards.Random(chance));
        grid.Snapshot().WriteData(snapshot);
        new[] { chance.Next(300), 0, chance.Next(300) }.WriteSlot(snapshot);
        return snapshot;
    }

    /// <summary>Plays on: what changed is saved, and the record is what the disk must hold.</summary>
    ProtoGameData Play(GameDataHandler handler, ProtoGameData game)
    {
        handler.CurScore += chance.Next(1, 200);
        handler.BestScore = Math.Max(handler.BestScore, handler.CurScore);
        handler.BestScoreInfoOfWeek = (handler.CurScore, App.Clock.Now.Date.AddDays(-chance.Next(9)));
        handler.BestDashTypeInThisGame = (DashType)chance.Next(6);
        handler.HasRevival = chance.Next(2) == 0;
        handler.CreateBestRecord = chance.Next(2) == 0;
        handler.SaveData(Position(handler.CurScore));
        // The handler goes on changing this object, so the expected state must be a copy.
        return game.Clone();
    }

    [Fact]
    public void What_is_saved_loads_equal()
    {
        // Each round loads what the one before saved, so changes are also made to a game that came
        // from the disk.
        for (var n = 0; n < 200; n++)
        {
            var game = GamePersistence.Load(Classic);
            var saved = Play(Open(game), game);
            // Nothing is flushed here, so loading has to see a save that may still be waiting.
            var loaded = GamePersistence.Load(Classic);
            Assert.Equal(saved, loaded);
            var board = DataAdapter.TransferToIntData(loaded.GameSnapShot.GridData, loaded.GameSnapShot.GridSize);
            Assert.Equal(grid.Snapshot().Cast<bool>(), board.Cast<int>().Select(static cell => cell == 1));
            var merged = new ProtoGameData();
            // Shows that equality can fail at all, before the merge has to bring it about.
            Assert.NotEqual(saved, merged);
            merged.MergeFrom(saved);
            Assert.Equal(saved, merged);
        }
    }

    [Fact]
    public void The_files_are_those_that_players_have()
    {
        var period = """{"Score":0,"DateTicks":0}""";
        // Compared as exact text, so a member that is added, renamed or moved fails here. Two
        // dollar signs keep single braces literal, and only the doubled ones insert the period.
        var fresh = $$"""
            {"GameDataVersion":1,"GameSnapShot":{"Score":0,"GridSize":10,"GridData":[],"Slots":[0,0,0],"Holder":0,"PrevBestScore":0,"Round":0},"BestScore":0,"DashStorage":{"BestScoreInfoOfDay":{{period}},"BestScoreInfoOfWeek":{{period}},"BestScoreInfoOfMonth":{{period}},"BestScoreInfoOfYear":{{period}},"BestDashTypeInThisGame":0,"DashTypeOfTieTheRecord":0,"ScoreOfTieTheRecord":0},"GameMode":0,"HasRevivaled":false,"RetryCount":0,"AudioState":true,"VibrationState":true,"AlreadyPlayBestEffect":false,"CreateBestRecord":false}
            """;
        new TraditionalGameDataManager(10, Classic, GamePersistence.Load(Classic)).SaveData();
        GameInfo.Instance.FirstWeekDaysInfoDic[2] = new() { ComboTimes = 3 };
        // The record is dirty when it is saved, yet the text must say false.
        GameInfo.Instance.SetDirty();
        GameInfo.Instance.SaveGame();
        App.Files.Flush();
        Assert.Equal(fresh, File.ReadAllText(Path.Combine(Folder, "gamedata_json.dat")));
        Assert.Equal(
            """
            {"gameId":"","GameTime":0,"IsFastMode":false,"lastGenType":0,"NewGameCount":0,"JigsawData":{"CurrentPicId":0,"LastViewId":0,"FragIds":[],"NeedPlayEffect":false,"PlayedGuideEver":false},"todayScoreData":{"gameScore":0,"hellGameScore":0,"todayTime":0,"todayScore":0,"todayOpenedGifts":[],"openedOnceGift":[]},"holderData":{"keys":0},"rotateData":{"isFree":false,"starCount":0,"count":0,"totalUsed":0,"nextAdTimeStamp":0,"lastGiftReceiveTimeStamp":0,"hasShownTutorial":false,"lastFreeRotateDay":0,"freeRotateTimes":0,"tomorrowStampMs":0},"FirstWeekDaysInfoDic":{"2":{"ComboTimes":3,"FinishNormalGameTimes":0,"HasBreakRecord":false}},"RoundCount":-1,"syncVersion":0,"RoundType":"common","IsDirty":false}
            """,
            File.ReadAllText(GameInfo.gamePath)
        );
    }

    [Fact]
    public void Old_and_damaged_files_load_as_far_as_they_go()
    {
        // Lacks members, has a null where an object belongs and carries one that is unknown. What
        // is missing or null must take its default, and the rest must be kept.
        File.WriteAllText(
            Path.Combine(Folder, Classic),
            """{"BestScore":700,"GameSnapShot":{"Score":5,"Slots":[101,0,7]},"DashStorage":null,"Theme":{"x":[1]}}"""
        );
        File.WriteAllText(
            GameInfo.gamePath,
            """{"gameId":"a","rotateData":null,"todayScoreData":{"todayScore":8,"todayOpenedGifts":null},"IsDirty":true,"RoundType":"aha","lastGenType":7}"""
        );
        var game = GamePersistence.Load(Classic);
        Assert.Equal((700, 5, 0), (game.BestScore, game.GameSnapShot.Score, game.DashStorage.BestScoreInfoOfDay.Score));
        Assert.Equal([101, 0, 7], game.GameSnapShot.Slots);
        Assert.Equal(
            (8, 0),
            (GameInfo.Instance.todayScoreData.todayScore, GameInfo.Instance.todayScoreData.todayOpenedGifts.Count)
        );
        // The dirty flag is not taken over from the file, and the round type "aha" gives way to
        // "common".
        Assert.Equal(
            ("a", 0, false, "common"),
            (
                GameInfo.Instance.gameId,
                GameInfo.Instance.rotateData.count,
                GameInfo.Instance.IsDirty,
                GameInfo.Instance.RoundType
            )
        );
    }

    [Fact]
    public void What_a_frame_saves_stays_together_when_something_is_deleted_in_the_middle_of_it()
    {
        App.Files.Write("earned", [1]);
        App.Files.Write("events/1/progress", [1]);
        App.Files.Write("events/10/progress", [1]);
        // The write above may still be waiting, so the directory is made by hand to have something
        // to delete on the disk.
        Directory.CreateDirectory(App.Files.PathOf("events/1"));
        // Must also drop the waiting write to events/1, or the restart would bring it back. It
        // must spare events/10, whose path begins with the same characters.
        ActivityHelper.DeleteDirectory(App.Files.PathOf("events/1"));
        Assert.False(App.Files.Delete("nothing"));
        // Deleting must not push out part of the waiting writes, or a kill now would leave half of
        // what belongs together.
        Assert.False(File.Exists(App.Files.PathOf("earned")));
        Restart();
        Assert.Equal(
            (true, false, true),
            (
                File.Exists(App.Files.PathOf("earned")),
                Directory.Exists(App.Files.PathOf("events/1")),
                File.Exists(App.Files.PathOf("events/10/progress"))
            )
        );
    }

    [Fact]
    public void A_thousand_kills_in_the_middle_of_saves_lose_no_game()
    {
        var path = Path.Combine(Folder, Classic);
        var game = GamePersistence.Load(Classic);
        var handler = Open(game);
        // Two saves, so that there is an older state to fall back on from the first kill on.
        var before = Play(handler, game);
        var last = Play(handler, game);
        for (var kill = 0; kill < 1000; kill++)
        {
            App.Files.Flush();
            var next = Encoding.UTF8.GetBytes(Json.Text(game));
            // A 3 matches no case and stands for a kill between two saves. The cuts are shorter
            // than the whole text, so at least one byte is missing.
            switch (chance.Next(4))
            {
                case 0: // while the new file was being written beside
                    File.WriteAllBytes(path + ".new", next[..chance.Next(next.Length)]);
                    break;
                case 1: // while the last good one was being replaced
                    File.WriteAllBytes(path + ".new", next);
                    File.Delete(path + ".bak");
                    break;
                case 2: // the machine stopped, and the disk had not kept its word
                    File.WriteAllBytes(path, next[..chance.Next(next.Length)]);
                    // The file itself is cut, so the backup with the state before must be loaded.
                    last = before;
                    break;
            }
            game = GamePersistence.Load(Classic);
            Assert.Equal(last, game);
            handler = Open(game);
            // The loaded state is now the one to fall back on. After a cut file this means that
            // the next save must not replace the good backup with the damaged file.
            before = last;
            last = Play(handler, game);
        }
    }

    [Fact]
    public void What_the_disk_refused_stays_dirty_and_is_tried_again_in_time()
    {
        var path = Path.Combine(Folder, Classic);
        Directory.CreateDirectory(path); // nothing can be written there
        var game = GamePersistence.Load(Classic);
        var handler = Open(game);
        var tries = 0;
        // Plays ten frames a second and saves whenever the handler says it is due. Flushing at
        // once lets the handler learn of the failure in a following frame.
        void Watch(int seconds)
        {
            for (var frame = 0; frame < seconds * 10; frame++)
            {
                if (handler.IsSaveDue)
                {
                    handler.SaveData(game.GameSnapShot);
                    App.Files.Flush();
                    tries++;
                }
                App.Frame(.1f);
            }
        }

        handler.CurScore = 12;
        // The first try comes early and fails. After 29 seconds there is still no second one, and
        // 3 more bring it, so the wait is about 30 seconds.
        Watch(seconds: 29);
        Assert.Equal((1, true), (tries, handler.IsDirty));
        Watch(seconds: 3);
        Assert.Equal((2, true), (tries, handler.IsDirty));
        Assert.Equal(
            ["GameData Save Failed:gamedata_json.dat", "GameData Save Failed:gamedata_json.dat"],
            TakeErrors()
        );

        Directory.Delete(path);
        // Saved directly, so it does not count as a try. The flag must be clear within a second,
        // and no further save may come due.
        handler.SaveData(game.GameSnapShot);
        Watch(seconds: 1);
        Assert.Equal((2, false), (tries, handler.IsDirty));
        Assert.Equal(12, GamePersistence.Load(Classic).GameSnapShot.Score);
    }

    /// <summary>
    /// A preference of 150 beats the file's 120, while 90 or none gives way to it. Afterwards both
    /// places hold the larger score.
    /// </summary>
    [Theory]
    [InlineData(150, 150, 150)]
    [InlineData(90, 120, 120)]
    [InlineData(null, 120, 120)]
    public void The_larger_score_of_file_and_preference_holds(int? mirrored, int score, int kept)
    {
        if (mirrored is { } known)
            App.Prefs.SetInt("hell_current_score_sync", known);
        var game = new ProtoGameData { GameSnapShot = new() { Score = 120 } };
        new GameDataHandler().Init(new HellGameDataManager(10, "hell", game));
        Assert.Equal((score, kept), (game.GameSnapShot.Score, App.Prefs.GetInt("hell_current_score_sync")));
        // The classic game has a key of its own, which the other mode must not touch.
        Assert.False(App.Prefs.Has("current_score_sync"));
    }

    [Fact]
    public void A_new_game_that_is_killed_at_once_does_not_inherit_the_old_score()
    {
        var game = GamePersistence.Load(Classic);
        var handler = Open(game);
        handler.CurScore = 500;
        // A frame with the old score, so that 500 can reach the preference before the reset.
        Game.Run(0);
        handler.ResetSnapShot();
        handler.SetDirty();
        handler.SaveData(new GameSnapshot().Reset());
        Game.Run(0);
        App.Files.Flush();
        // The larger of file and preference wins on loading, so a 500 left here would come back
        // into the new game. Preferences are stored as texts, hence the quoted 0.
        Assert.Contains("\"current_score_sync\":\"0\"", File.ReadAllText(Path.Combine(Folder, "prefs.json")));
    }
}
