/*
 * Checks that a running game notices when another game's files are copied over its own, and stops
 * saving. The test keeps the closed first game's files, starts a fresh game in an emptied folder
 * and puts the kept files back under it. The running game may then warn the player but must leave
 * the folder as it is.
 */
using Game;
using Game.Shell.Dialogs;
using Tests.Modes;

namespace Tests.Records;

public sealed class ReplacedSaveTests : PlayedGame
{
    Dictionary<string, byte[]> SavedFiles() =>
        Directory
            .GetFiles(folder, "*", SearchOption.AllDirectories)
            .Where(static path => !path.EndsWith("analytics.jsonl")) // only ever grows
            .ToDictionary(static path => path, File.ReadAllBytes);

    [Fact]
    public void A_game_that_comes_into_the_folder_of_a_running_one_is_not_written_over()
    {
        game.Player.Play(moves: 9);
        var score = Score;
        game.App.Close();
        var other = SavedFiles();

        game.Dispose();
        Directory.Delete(folder, recursive: true);
        game = Begin();
        game.Player.Play(moves: 1);
        game.App.Files.Flush();
        foreach (var (path, bytes) in other)
            File.WriteAllBytes(path, bytes);
        // Read again, because files that only the second game wrote are still in the folder and
        // must stay unchanged too.
        other = SavedFiles();
        game.Player.Play(moves: 2);
        game.App.Files.Flush();
        // Long enough for saves that wait about 30 seconds to come due.
        game.Run(seconds: 40);
        Assert.Equal(TextString.save_replaced_des, game.One<ToastWidget>().Find<Text>()!.Value);
        game.App.RequestClose();
        game.Run(seconds: .5f);
        Assert.Equal(TextString.save_replaced_des, game.One<ExitConfirmUI>().Message.Value);
        game.App.Close();
        Assert.Equal(other, SavedFiles());

        // The next start must find the first game, whose score was kept before it was closed.
        KillAndStart();
        Assert.Equal(score, Score);
    }
}
