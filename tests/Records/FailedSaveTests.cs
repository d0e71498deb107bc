/*
 * Checks what a player is told when progress cannot be written or read. A directory in the place
 * of a .new file makes saves fail, because new content is written there before it replaces the
 * old. Saves are flushed before such an obstacle is set up, and removing it lets the disk recover.
 * The remaining tests damage a file by hand or read it back.
 */
using Game;
using Game.Analytics.Counters;
using Game.Home;
using Game.Progression.Statistics;
using Game.Records;
using Game.Shell.Dialogs;
using Tests.Modes;

namespace Tests.Records;

public sealed class FailedSaveTests : PlayedGame
{
    [Fact]
    public void A_failing_disk_is_told_once_and_gets_the_game_when_it_recovers()
    {
        var obstacle = Path.Combine(folder, "gameInfo.new");
        game.App.FlushSaves();
        Directory.CreateDirectory(obstacle);
        // The second move fails as the first did, but must not bring a second toast.
        for (var move = 0; move < 2; move++)
        {
            game.Player.Play(moves: 1);
            game.App.Files.Flush();
            game.Run(seconds: .1f);
            Assert.Single(game.All<ToastWidget>());
        }
        var today = GameInfo.Instance.todayScoreData.todayScore;
        UIManager.Instance.Show(UIType.ExitConfirm);
        game.Run(seconds: .1f);
        Assert.Equal(TextString.scr_quit_unsaved_des, game.One<ExitConfirmUI>().Message.Value);

        game.App.Files.Flush();
        Directory.Delete(obstacle);
        // No move is made in this time, so the game has to try again by itself.
        game.Run(seconds: 6);
        game.App.Files.Flush();
        game.Run(0);
        // The dialog has been open since the failure, so its message must change while it shows.
        Assert.Equal(TextString.scr_quit_des, game.One<ExitConfirmUI>().Message.Value);
        KillAndStart();
        Assert.Equal(today, GameInfo.Instance.todayScoreData.todayScore);
    }

    /// <summary>
    /// The question comes only if something is unsaved and the game is open in front of the player.
    /// Minimised or still loading, it closes at once although the save fails.
    /// </summary>
    [Theory]
    [InlineData("open", true)]
    [InlineData("minimised", false)]
    [InlineData("loading", false)]
    [InlineData("saved", false)]
    public void Closing_the_window_asks_once_before_progress_is_lost(string state, bool asks)
    {
        if (state == "loading")
        {
            game.Dispose();
            game = Launched();
            game.Launch();
            game.RunUntil(() => game.All<LoadingUI>().Count > 0);
        }
        game.App.FlushSaves(); // or a write under way could be in the place of the folder
        if (state != "saved")
            Directory.CreateDirectory(Path.Combine(folder, "prefs.json.new"));
        // Gives the preferences something to write, which the obstacle then stops.
        game.App.Prefs.SetInt("move", 1);
        if (state == "minimised")
            game.App.Pause(true);
        game.App.RequestClose();
        Assert.Equal(!asks, game.App.WantsToQuit);
        if (!asks)
            return;
        game.Run(seconds: .5f);
        game.Tap(game.One<ExitConfirmUI>().Stay);
        game.Run(seconds: 1);
        // The obstacle is still there, but after one answer the second request must close the
        // game.
        game.App.RequestClose();
        Assert.True(game.App.WantsToQuit);
    }

    [Fact]
    public void Held_keys_do_not_answer_the_question_and_a_later_failure_asks_anew()
    {
        var obstacle = Path.Combine(folder, "prefs.json.new");
        for (var failure = 0; failure < 2; failure++)
        {
            game.App.FlushSaves();
            Directory.CreateDirectory(obstacle);
            // The value differs in the two rounds, so that there is something new to save after
            // the recovery.
            game.App.Prefs.SetInt("failure", failure);
            game.App.RequestClose();
            game.Run(seconds: .6f);
            // Forty requests in two seconds, like a key held down. None of them may count as the
            // second request that closes the game.
            for (var repeat = 0; repeat < 40; repeat++)
            {
                game.App.RequestClose();
                game.Run(seconds: .05f);
            }
            Assert.False(game.App.WantsToQuit);
            game.Tap(game.One<ExitConfirmUI>().Stay);
            Directory.Delete(obstacle);
            // A save that succeeds ends the first failure, so the next round has to ask again.
            game.App.FlushSaves();
            game.Run(seconds: .5f);
        }
    }

    [Fact]
    public void A_save_that_is_lost_with_its_backup_is_told_once_with_the_place_of_the_rest()
    {
        game.Player.Play(moves: 1);
        // Closed first, so that the game's own last save does not replace the damage.
        game.App.Close();
        File.WriteAllText(Path.Combine(folder, TotalScoreManager.FileName), "{");
        File.Delete(Path.Combine(folder, TotalScoreManager.FileName + ".bak"));
        KillAndStart();
        Assert.EndsWith(folder, game.One<ToastWidget>().Find<Text>()!.Value);
        game.Run(seconds: 10);
        Assert.Empty(game.All<ToastWidget>());
        // The loss was told at the start before, so this one must be silent.
        KillAndStart();
        Assert.Empty(game.All<ToastWidget>());
    }

    [Fact]
    public void The_steps_of_a_round_reach_the_disk_with_the_move()
    {
        game.Player.Play(moves: 2);
        game.App.Files.Flush();
        var onDisk = Json.Read<Dictionary<string, string>>(File.ReadAllBytes(Path.Combine(folder, "prefs.json")))!;
        // The record is a text inside the preferences, so it takes a second read. After two moves
        // the step is 3.
        Assert.Equal(3, Json.Read<RoundStepData>(onDisk[PlayerPrefsKeys.RoundStepInfoKey])!.CurStep);
    }
}
