using Engine.Drawing.Repainting;
using Game.Events;
using Game.Home;

namespace Vorlet;

/// <summary>
/// Plays the first minute of a throw-away game on another thread, unseen, while the loading screen waits. Code that runs
/// for the first time takes ten times as long, because the runtime loads its types, compiles its generics and works out
/// how to serialise its records. After the rehearsal, the player's own first page and first move find all that done.
/// </summary>
/// <param name="log">Is told if the rehearsal fails, which costs the real game nothing but time.</param>
public sealed class Rehearsal(Log log) : IDisposable
{
    const int Moves = 8; // enough to clear a line

    Thread? player;

    public void Start()
    {
        player = new(TryPlay) { Name = "Rehearsal" };
        player.Start();
    }

    void TryPlay()
    {
        try
        {
            var folder = Directory.CreateTempSubdirectory("vorlet");
            try
            {
                Play(folder.FullName);
            }
            finally
            {
                folder.Delete(recursive: true);
            }
            GC.Collect(); // now, rather than in the frame that opens the first page
        }
        catch (Exception e)
        {
            log.Warn($"[Rehearsal] It broke off: {e.Message}");
        }
    }

    static void Play(string folder)
    {
        using var game = new HeadlessGame(new() { DataFolder = folder, Event = "climb" });
        var repainter = new Repainter(game.App.Stage);
        game.App.Resize(108, 192);
        game.Start();
        game.App.Files.StopWriting();
        repainter.FindDamage(); // lays the texts out and blurs the shadows, without drawing
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(seconds: 2);
        game.Player.Play(Moves);
        repainter.FindDamage();
        var climb = ActivityManager.Instance.GetCurrentPlayer()!;
        UIManager.Instance.Show(UIType.ActivityLevelPage, new ActivityLevelPageArgs(climb));
        game.Run(seconds: 1);
    }

    /// <summary>Waits for the end, so that the folder is not left behind.</summary>
    public void Dispose() => player?.Join();
}
