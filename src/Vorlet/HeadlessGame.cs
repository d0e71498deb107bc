using Device;
using Engine.Hosting;
using Game;
using Game.Platform.Privacy;

namespace Vorlet;

/// <summary>
/// The whole game without a window:
/// <code>
/// using var game = new HeadlessGame(new() { DataFolder = folder, Seed = 7, Now = noon });
/// game.Start();
/// game.Tap(game.One&lt;HomePageUI&gt;().Start);
/// game.Screenshot("after.png");
/// </code>
/// </summary>
public sealed class HeadlessGame(GameSetup setup) : HeadlessHost(new App(setup.ToAppSetup()))
{
    public PointerPlayer Player => new(this);

    /// <summary>Runs the game until it shows its first page or asks for consent, or until it gives up and quits.</summary>
    public void Start()
    {
        Launch();
        RunUntil(() =>
            App.WantsToQuit || All<PrivacyDialogUI>().Count > 0 || UIManager.Exists && UIManager.Instance.GameModuleInit
        );
        Run(seconds: 1);
    }

    /// <summary>Moves the player's clock on, and runs until the game has noticed.</summary>
    public void SkipTime(TimeSpan time)
    {
        ((FrameTimeProvider)App.Clock.WallClock).Advance(time);
        Run(seconds: 1.1f);
    }

    /// <summary>Connects the device and adds the game, without running a frame.</summary>
    public void Launch()
    {
        DeviceServices.Launch(App, new GameInit());
        if (!setup.Guided)
            App.Root.Add(new PastTheGuides());
        if (setup.Event != null)
            App.Root.Add(new InstalledEvent());
    }
}
