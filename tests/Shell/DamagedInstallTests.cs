using Game;

namespace Tests.Shell;

public sealed class DamagedInstallTests() : RunningGame(ownContent: true)
{
    [Fact]
    public void A_game_with_damaged_tables_says_so_once_and_ends()
    {
        foreach (var part in Directory.GetFileSystemEntries(Path.Combine(AppContext.BaseDirectory, "content")))
            if (Path.GetFileName(part) is var name and not "tables") File.CreateSymbolicLink(Path.Combine(Folder, name), part);
        Directory.CreateDirectory(Path.Combine(Folder, "tables/GameConfig"));
        File.WriteAllBytes(Path.Combine(Folder, "tables/GameConfig/gameConfig.bytes"), [0x50, 9, 1]);
        App.Root.Add(new GameInit());
        Game.RunUntil(() => App.WantsToQuit);
        Assert.Contains("GameConfig/gameConfig is damaged: invalid pack data", Assert.Single(TakeErrors()));
    }
}
