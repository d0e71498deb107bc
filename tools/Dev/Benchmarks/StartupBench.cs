/*
 * Prints the time to a first drawn frame, the length of the loading screen, and the time that
 * decoding the tables takes. The first two launch a headless game in a folder of their own; the
 * tables are loaded in a bare App instead. The first figure is the age of the process, so it has
 * to be taken before anything else runs.
 */
using System.Diagnostics;
using Game;
using Game.Foundation.Config.Codec;
using Game.Home;
using Vorlet;

namespace Dev.Benchmarks;

/// <summary>Measures the time to the first frame and the loading of the tables.</summary>
sealed class StartupBench : IBenchmark
{
    public void Run(string folder)
    {
        Console.WriteLine(
            $"start to first frame, without a window: {SecondsToFirstFrame(Path.Combine(folder, "first")):0.00} s"
        );
        Console.WriteLine(
            $"loading screen: {LoadingSeconds(Path.Combine(folder, "loading")):0.00} s of the game's clock"
        );
        var cold = Time(folder, LoadStartupTables);
        var warm = BestTime(folder, LoadStartupTables);
        Console.WriteLine($"tables at the start: {cold:0.0} ms, {warm:0.0} ms when the code is warm");
        Console.WriteLine($"every table there is: {BestTime(folder, LoadAllTables):0.0} ms");
    }

    static double SecondsToFirstFrame(string folder)
    {
        using var game = new HeadlessGame(new() { DataFolder = folder });
        using var surface = SKSurface.Create(new SKImageInfo(FrameCost.Width, FrameCost.Height));
        game.App.Resize(FrameCost.Width, FrameCost.Height);
        WarmUp.ForFirstFrame();
        game.Launch();
        // The frame counts once the loading screen exists and has been drawn, so the drawing below
        // is part of the time.
        game.RunUntil(() => game.All<LoadingUI>().Count > 0);
        game.App.Stage.Draw(surface.Canvas);
        return ThisProcess.Age().TotalSeconds;
    }

    static double LoadingSeconds(string folder)
    {
        using var game = new HeadlessGame(new() { DataFolder = folder });
        game.Launch();
        game.RunUntil(static () => GameManager.Exists);
        // This is the time that the app's clock has reached, not the time that passed in reality.
        return game.App.Clock.Time;
    }

    static void LoadStartupTables()
    {
        ConfigLoadManager.Init();
        ConfigManager.Initialize();
    }

    static void LoadAllTables()
    {
        var file = File.ReadAllBytes(
            Path.Combine(App.Current.Setup.ContentFolder, "tables/GameConfig/gameConfig.bytes")
        );
        // The file is a pack of packs: the outer one maps a path to the bytes of a table, which
        // are decoded in a second step.
        foreach (var (path, table) in PackDecoder.Unmarshal(file, static tables => tables.GetStr2ByteArray(0)!))
        {
            var kind = ConfigManager.TableAt(path)!;
            var row = ConfigLoadManager.GetConfigDecoder(kind.Row)!;
            // A Single table holds one row, the others a list of rows, so the row decoder is used
            // directly or for each element.
            _ = PackDecoder.Unmarshal(table!, kind.Single ? row : from => from.GetPackableList(0, row)!);
        }
    }

    static double BestTime(string folder, Action work) => Enumerable.Range(0, 30).Min(_ => Time(folder, work));

    /// <summary>
    /// Each call builds a new App and connects the layers before the clock starts, so only the work
    /// itself is timed.
    /// </summary>
    static double Time(string folder, Action work)
    {
        using var app = new App(new() { DataFolder = folder });
        GameInit.ConnectLayers();
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
