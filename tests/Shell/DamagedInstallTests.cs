/*
 * Starts the game on a content folder whose gameConfig table is damaged, empty or absent, and
 * expects it to quit with a nonzero exit code and a single logged error that is also App.Failure.
 */
using Game;

namespace Tests.Shell;

public sealed class DamagedInstallTests() : RunningGame(ownContent: true)
{
    [Theory]
    [InlineData("500901", "GameConfig/gameConfig is damaged: invalid pack data")]
    [InlineData("", "GameConfig/gameConfig is missing or empty.")]
    [InlineData(null, "GameConfig/gameConfig is missing or empty.")]
    public void A_game_without_sound_tables_says_so_once_and_ends(string? file, string reason)
    {
        // All content but the tables is linked, so what the start-up lacks is confined to the
        // tables folder.
        foreach (var part in Directory.GetFileSystemEntries(Path.Combine(AppContext.BaseDirectory, "content")))
            if (Path.GetFileName(part) is var name and not "tables")
                File.CreateSymbolicLink(Path.Combine(Folder, name), part);
        Directory.CreateDirectory(Path.Combine(Folder, "tables/GameConfig"));
        // Null leaves the file out and "" writes one of zero bytes; both lead to the same message.
        if (file != null)
            File.WriteAllBytes(Path.Combine(Folder, "tables/GameConfig/gameConfig.bytes"), Convert.FromHexString(file));
        App.Root.Add(new GameInit());
        Game.RunUntil(() => App.WantsToQuit);
        Assert.EndsWith(reason, App.Failure);
        Assert.Single(TakeErrors(), App.Failure);
        Assert.NotEqual(0, App.ExitCode);
    }
}
