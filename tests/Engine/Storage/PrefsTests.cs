namespace Tests.Storage;

public sealed class PrefsTests : RunningGame
{
    [Fact]
    public void A_failed_write_is_retried_on_leaving_the_game_and_not_every_frame()
    {
        var path = Path.Combine(Folder, "prefs.json");
        var tries = 0;
        App.Log.Written += line => tries += line.Text.Contains("could not be written") ? 1 : 0;
        Directory.CreateDirectory(path); // nothing can be written there
        App.Prefs.SetInt("coins", 7);
        for (var frame = 0; frame < 20; frame++)
        {
            Game.Run(0);
            App.Files.Flush();
        }
        Assert.Equal(1, tries);
        Directory.Delete(path);
        App.Pause(true);
        Restart();
        Assert.Equal(7, App.Prefs.GetInt("coins"));
    }
}
