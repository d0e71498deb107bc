/*
 * Checks that a preference whose write fails is not lost: it is tried again when the game is
 * paused, not in each frame, and the next run finds it.
 */
namespace Tests.Storage;

public sealed class PrefsTests : RunningGame
{
    [Fact]
    public void A_failed_write_is_retried_on_leaving_the_game_and_not_every_frame()
    {
        var path = Path.Combine(Folder, "prefs.json");
        Directory.CreateDirectory(path); // nothing can be written there
        App.Prefs.SetInt("coins", 7);
        Run(frames: 1);
        File.Delete(path + ".new"); // every try leaves one behind
        // The missing .new file shows that these twenty frames bring no second try.
        Run(frames: 20);
        Assert.Equal((true, false), (App.Files.IsFailing, File.Exists(path + ".new")));
        Directory.Delete(path);
        App.Pause(true);
        Restart();
        Assert.Equal(7, App.Prefs.GetInt("coins"));

        void Run(int frames)
        {
            for (; frames > 0; frames--)
            {
                Game.Run(0);
                App.Files.Flush();
            }
        }
    }
}
