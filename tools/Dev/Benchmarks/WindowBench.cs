/*
 * Measures how fast the game's window shows its first frame and how much processor time it needs
 * in several scenes. Run first starts the game's own program a few times and reads each time from
 * its log, then asks FreshProcess for the figures of each scene by name. Measure finds the scene
 * by that name, prepares it in a headless game, and then opens a window on the same app. A Meter
 * in the node tree takes the figures and quits the app, which ends the window's loop and lets
 * Measure return them.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;
using Dev.Gallery;
using Engine.Hosting;
using Game;
using Game.Modes;
using SDL;
using Vorlet;

namespace Dev.Benchmarks;

/// <summary>
/// Measures the real window, on a virtual screen and so without a graphics card: the time to its first frame, and the
/// share of one core that the whole process takes, with sound, banner and server.
/// </summary>
sealed class WindowBench : IProbe
{
    /// <summary>
    /// Odd, so that the sorted times have a true middle: index 5 / 2 = 2 has two times on either
    /// side.
    /// </summary>
    const int LaterStarts = 5;
    const float SettlingSeconds = 5;
    const float MeasuredSeconds = 5;

    // A window shrinks to leave room for its title bar, so the screen is a little higher than the largest one.
    static readonly string[] virtualScreen = ["xvfb-run", "-a", "-s", "-screen 0 1920x1120x24"];

    /// <summary>
    /// The name is both the printed label and the key by which Measure finds the scene, so no two
    /// scenes may share one.
    /// </summary>
    static readonly Scene[] scenes =
    [
        new("play page at rest", Play),
        new("home page", static game => UIManager.Instance.Close(UIType.TotalScoreBubble)),
        new("home page behind its menu", Opening(UIType.Menu)),
        new("result", Opening(UIType.Result)),
        new("level page of the climb", Opening(UIType.ActivityLevelPage)) { Event = "climb" },
        new("level page of the garden at night", GardenAtNight) { Event = "garden" },
        new("event level at rest", Opening("event-level-play-clear")) { Event = "climb" },
        new("home page without the focus", static game => game.App.Focus(false)),
        new("a drag in a window of 1920 x 1080", Drag) { Size = new(1920, 1080) },
    ];

    sealed record Scene(string Name, Action<HeadlessGame> Set)
    {
        public string? Event { get; init; }
        public SKSizeI Size { get; init; } = new(FrameCost.Width, FrameCost.Height);
    }

    /// <summary>
    /// CoreShare is a fraction: 0.25 is printed as 25.0 %. It counts all threads of the process, so
    /// it can exceed 1.
    /// </summary>
    sealed record Figures(double CoreShare, double FramesPerSecond);

    public bool NeedsQuiet => true;

    public void Run(string folder)
    {
        try
        {
            // Kept apart from the later starts, which find in the same folder whatever this one
            // has left there.
            var first = MillisecondsToFirstFrame(folder);
            var later = Enumerable
                .Range(0, LaterStarts)
                .Select(_ => MillisecondsToFirstFrame(folder))
                .Order()
                .ToArray();
            Console.WriteLine(
                $"in the window, start to first frame: {first} ms the first time, then {later[LaterStarts / 2]} ms "
                    + $"({later[0]} to {later[^1]})"
            );
            foreach (var scene in scenes)
            {
                // The scene's actions can't be handed over, only its name, with which Measure
                // looks them up again.
                var (share, rate) = FreshProcess.Ask<Figures>(this, scene.Name, virtualScreen);
                Console.WriteLine(
                    $"in the window, {scene.Name}: {100 * share:0.0} % of a core, {rate:0} frames a second"
                );
            }
        }
        catch (System.ComponentModel.Win32Exception)
        {
            Console.WriteLine("in the window: skipped, because xvfb-run is missing. './setup --test' installs it.");
        }
    }

    /// <summary>Runs the players' own program for a few seconds, and reads the figure from its log.</summary>
    static int MillisecondsToFirstFrame(string folder)
    {
        // HeadlessGame lives in the same assembly as the players' program, so its location is what
        // dotnet must run.
        var program = typeof(HeadlessGame).Assembly.Location;
        // The program doesn't quit by itself here: timeout stops it after five seconds, which is
        // what lets WaitForExit return. The first frame must be drawn and logged within that time.
        string[] line = [.. virtualScreen, "timeout", "5", "dotnet", program, "--data", folder];
        var start = new ProcessStartInfo(line[0], line[1..])
        {
            Environment = { ["SDL_VIDEO_DRIVER"] = "x11", ["SDL_AUDIO_DRIVER"] = "dummy" },
        };
        // Throws Win32Exception when xvfb-run can't be found, which Run catches to skip the whole
        // measurement.
        using (var process = Process.Start(start)!)
            process.WaitForExit();
        var log = File.ReadAllText(Path.Combine(folder, LogFile.Name));
        // Takes the last match, so that the newest start counts if the log holds several. Without
        // a match the index throws.
        return int.Parse(Regex.Matches(log, @"first frame took (\d+) ms")[^1].Groups[1].Value);
    }

    public object Measure(string subject, string folder)
    {
        var scene = scenes.Single(scene => scene.Name == subject);
        using var game = new HeadlessGame(
            new()
            {
                DataFolder = folder,
                Event = scene.Event,
                Network = Connections.FromSettings,
                AdFill = Settings.Defaults.AdFill,
            }
        );
        // The app gets the same size as the window that is opened below.
        game.App.Resize(scene.Size.Width, scene.Size.Height);
        game.Start();
        scene.Set(game);
        // Ten seconds of the game pass with the scene set before there is a window, so they are
        // not part of the figures.
        game.Run(seconds: 10);

        // SDL reads these hints when it starts its video and sound, so they must be set before the
        // window is created. The override priority makes them win over environment variables.
        SDL3.SDL_SetHintWithPriority(SDL3.SDL_HINT_VIDEO_DRIVER, "x11"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL3.SDL_SetHintWithPriority(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy"u8, SDL_HintPriority.SDL_HINT_OVERRIDE);
        using var window = new Window(game.App, subject, Sprites.AppIcon, scene.Size.Width, scene.Size.Height);
        window.StartSound();
        // Reads the focus now, after the scene has set it, so that the scene without the focus
        // keeps its state while the window runs.
        var meter = game.App.Root.Add(new Meter(game.App.Focused));
        // Returns once the meter has quit the app. The meter sets its figures just before that, so
        // they are not null below.
        window.Run();
        return meter.Figures!;
    }

    /// <summary>
    /// Takes the first sample of that type, as several may share it. The search runs when the scene
    /// is set, not when the list of scenes is built.
    /// </summary>
    static Action<HeadlessGame> Opening(UIType screen) =>
        game => ScreenSample.All.First(sample => sample.Type == screen).Open(game);

    /// <summary>
    /// Exactly one sample must have this name, otherwise Single throws.
    /// </summary>
    static Action<HeadlessGame> Opening(string sampleName) =>
        game => ScreenSample.All.Single(sample => sample.Name == sampleName).Open(game);

    /// <summary>
    /// Moves the wall clock by whole hours and keeps the minutes: at 9:40 it adds 13 hours, which
    /// gives 22:40. This comes before the page opens, so that the page finds the night already
    /// there.
    /// </summary>
    static void GardenAtNight(HeadlessGame game)
    {
        ((FrameTimeProvider)game.App.Clock.WallClock).Advance(TimeSpan.FromHours(22 - game.App.Clock.Now.Hour));
        Opening("LevelPage-garden-bloom")(game);
    }

    static void Play(HeadlessGame game) =>
        new ScreenSample(UIType.NormalPlayPage) { Mode = EGameMode.Tradition }.SetScene(game);

    static void Drag(HeadlessGame game)
    {
        // The play page must be open first, because the slots are read from its game controller.
        Play(game);
        var slot = GameMode
            .Instance.GetCurrentGameController()!
            .GetBlockSlotDataManager()
            .Slots.First(static slot => !slot.IsEmpty);
        // The player picks up the first piece at hand and holds it over cell (4, 4). From then on
        // the circling mouse moves it.
        game.Player.Carry(slot.SlotIndex, new(4, 4));
        game.App.Root.Add(new CirclingMouse());
    }

    /// <summary>Waits until the window has settled, measures, and quits.</summary>
    sealed class Meter(bool focused) : Component
    {
        /// <summary>
        /// Null until the measured seconds are over.
        /// </summary>
        public Figures? Figures { get; private set; }

        protected override void OnStart() => Run(Measure());

        /// <summary>
        /// Moves the game's wall clock on by the real length of each frame, so that it keeps pace
        /// with the window.
        /// </summary>
        protected override void OnUpdate()
        {
            ((FrameTimeProvider)App.Clock.WallClock).Advance(TimeSpan.FromSeconds(App.Clock.RealDelta));
            App.Focus(focused); // a virtual screen has no window manager to decide it
        }

        IEnumerator<Wait> Measure()
        {
            yield return Wait.Seconds(SettlingSeconds);
            // The start values are read together after the settling time, so that the cost of
            // opening the window stays out of the figures.
            var firstFrame = App.Clock.Frame;
            var used = Environment.CpuUsage.TotalTime;
            var start = Stopwatch.GetTimestamp();
            yield return Wait.Seconds(MeasuredSeconds);
            var time = Stopwatch.GetElapsedTime(start);
            // Dividing two time spans gives a plain number: 1.5 s of processor time in 5 s is a
            // share of 0.3. Likewise 300 frames in 5 s are a rate of 60. The measured time is
            // used, as the wait may last a little longer than asked.
            Figures = new(
                (Environment.CpuUsage.TotalTime - used) / time,
                (App.Clock.Frame - firstFrame) / time.TotalSeconds
            );
            App.Quit();
        }
    }

    /// <summary>Moves the mouse round the board through the window's own events, which keep it at its full rate.</summary>
    sealed unsafe class CirclingMouse : Component
    {
        const float Radius = 300;
        const float TurnsPerSecond = .5f;

        protected override void OnUpdate()
        {
            // One round takes two seconds. At 0.5 s the angle is a quarter turn, so the point is
            // (0, 300).
            var (sin, cos) = MathF.SinCos((float)App.Clock.Time * TurnsPerSecond * MathF.Tau);
            // The circle lies in stage units, while a mouse event carries window pixels.
            var pixel = App.Stage.Viewport.ToPixel(Radius * new Vector2(cos, sin));
            var move = new SDL_Event
            {
                motion = new()
                {
                    type = SDL_EventType.SDL_EVENT_MOUSE_MOTION,
                    x = pixel.X,
                    y = pixel.Y,
                },
            };
            // SDL copies the event into its queue, so the address of a local is enough.
            SDL3.SDL_PushEvent(&move);
        }
    }
}
