using Device;
using Engine.Hosting;
using Game;

namespace Vorlet;

public sealed record GameSetup
{
    public required string DataFolder { get; init; }
    public int Seed { get; init; } = 7;
    public DateTime Now { get; init; } = new(2026, 5, 14, 9, 0, 0);
    public string Language { get; init; } = "en";
}

/// <summary>
/// The whole game without a window:
/// <code>
/// using var game = new HeadlessGame(new() { DataFolder = folder, Seed = 7, Now = noon });
/// game.Start();
/// game.Tap(game.One&lt;HomePageUI&gt;().Play);
/// game.Picture("after.png");
/// </code>
/// </summary>
public sealed class HeadlessGame(GameSetup setup)
    : HeadlessHost(
        new App(
            new()
            {
                DataFolder = setup.DataFolder,
                Seed = setup.Seed,
                WallClock = new FrameTimeProvider(setup.Now),
                Device = new() { Language = setup.Language },
            }
        )
    )
{
    public PointerPlayer Player => new(this);

    /// <summary>Brings the game up to its first page, if it can.</summary>
    public void Start()
    {
        Launch();
        RunUntil(() => App.WantsToQuit || UIManager.Exists && UIManager.Instance.GameModuleInit);
        Run(seconds: 1);
    }

    /// <summary>As far as the first frame.</summary>
    public void Launch()
    {
        App.MakeCurrent();
        DeviceServices.Connect(App);
        App.Root.Add(new GameInit());
    }
}
