using Game;
using Game.Analytics.Counters;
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
        game.Run(seconds: 6);
        game.App.Files.Flush();
        game.Run(0);
        Assert.Equal(TextString.scr_quit_des, game.One<ExitConfirmUI>().Message.Value);
        KillAndStart();
        Assert.Equal(today, GameInfo.Instance.todayScoreData.todayScore);
    }

    [Fact]
    public void A_save_that_is_lost_with_its_backup_is_told_once_with_the_place_of_the_rest()
    {
        game.Player.Play(moves: 1);
        game.App.Close();
        File.WriteAllText(Path.Combine(folder, TotalScoreManager.FileName), "{");
        File.Delete(Path.Combine(folder, TotalScoreManager.FileName + ".bak"));
        KillAndStart();
        Assert.EndsWith(folder, game.One<ToastWidget>().Find<Text>()!.Value);
        game.Run(seconds: 10);
        Assert.Empty(game.All<ToastWidget>());
        KillAndStart();
        Assert.Empty(game.All<ToastWidget>());
    }

    [Fact]
    public void The_steps_of_a_round_reach_the_disk_with_the_move()
    {
        game.Player.Play(moves: 2);
        game.App.Files.Flush();
        var onDisk = Json.Read<Dictionary<string, string>>(File.ReadAllBytes(Path.Combine(folder, "prefs.json")))!;
        Assert.Equal(3, Json.Read<RoundStepData>(onDisk[PlayerPrefsKeys.RoundStepInfoKey])!.CurStep);
    }
}
