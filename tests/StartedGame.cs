using Vorlet;

namespace Tests;

/// <summary>The whole program, on its first page. An error in the log fails the test.</summary>
public abstract class StartedGame : IDisposable
{
    protected readonly string folder = Directory.CreateTempSubdirectory("game").FullName;
    protected HeadlessGame game;

    protected StartedGame() => game = Begin();

    protected virtual HeadlessGame Begin()
    {
        var begun = Launched();
        begun.Start();
        return begun;
    }

    protected HeadlessGame Launched() => new(new() { DataFolder = folder });

    /// <summary>As though the program had been killed and started again.</summary>
    protected void KillAndStart()
    {
        game.Dispose();
        game = Begin();
    }

    public void Dispose()
    {
        var errors = game.App.Log.Errors.Select(static line => line.Text).ToArray();
        game.Dispose();
        Directory.Delete(folder, recursive: true);
        Assert.Empty(errors);
        GC.SuppressFinalize(this);
    }
}
