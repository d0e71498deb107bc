using System.Globalization;
using Device;
using Engine.Hosting;
using Game;
using Vorlet;
using Vorlet.Balance;
using Vorlet.Benchmarks;
using Vorlet.Gallery;

if (args is ["--help" or "-h"])
{
    Console.WriteLine(Options.Help);
    return 0;
}

try
{
    var options = Options.Read(args);
    if (options.Bench)
        return Bench.Run();
    if (options.Balance)
        return BalanceSimulation.Run();
    if (options.Gallery != "")
        return GalleryRenderer.Render(options.Gallery, options.Language);
    if (options.Script != "")
        return PlayScript(options);
    return PlayWindow(options);
}
catch (Exception e) when (e is FormatException or IOException)
{
    Console.Error.WriteLine(e.Message);
    return 2;
}
catch (NoDisplayException e)
{
    Console.Error.WriteLine(
        $"Vorlet found no display to open its window on ({e.Message}). Without one, try --offscreen --script FILE."
    );
    return 1;
}

static int PlayWindow(Options options)
{
    using var app = new App(
        new()
        {
            DataFolder = options.Data,
            Seed = options.Seed ?? Environment.TickCount,
            Device = new()
            {
                Language = options.Language == "" ? SystemLanguage() : options.Language,
                Country = SystemCountry(),
            },
        }
    );
    app.Log.Written += static line => Console.Error.WriteLine(line);
    using var window = new Window(app, "Vorlet", Sprites.AppIcon, 540, 960);
    DeviceServices.Connect(app);
    app.Root.Add(new GameInit());
    window.Run();
    return app.ExitCode;
}

static int PlayScript(Options options)
{
    using var game = new HeadlessGame(
        new()
        {
            DataFolder = options.Data,
            Seed = options.Seed ?? 1,
            Language = options.Language == "" ? "en" : options.Language,
        }
    );
    game.App.Log.Written += static line => Console.Error.WriteLine(line);
    using var recording = options.Record == "" ? null : game.App.Root.Add(new AudioRecorder(options.Record));
    game.Start();
    new ScriptPlayer(game, options.Out, game.Player.RunCommand).Play(File.ReadLines(options.Script));
    return game.App.Log.Errors.IsEmpty ? 0 : 1;
}

// The texts know a language by its first part, but for Chinese and Portuguese, where the second tells which one.
static string SystemLanguage() =>
    CultureInfo.CurrentUICulture.Name switch
    {
        "" => "en",
        var name when name.StartsWith("zh", StringComparison.Ordinal) => name.Contains("Hant")
        || name.Contains("TW")
        || name.Contains("HK")
            ? "zh-Hant"
            : "zh-Hans",
        var name when name.StartsWith("pt", StringComparison.Ordinal) => "pt-BR",
        var name => name.Split('-')[0],
    };

static string SystemCountry() =>
    CultureInfo.CurrentCulture is { IsNeutralCulture: false, Name: not "" } culture
        ? new RegionInfo(culture.Name).TwoLetterISORegionName
        : "";
