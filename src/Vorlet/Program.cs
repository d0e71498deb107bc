using Device;
using Engine.Hosting;
using Game;
using Vorlet;

try
{
    var command = CommandLine.Parse(
        args,
        options => options.Script == null ? PlayInWindow(options) : PlayScript(options)
    );
    return command.Invoke(new() { EnableDefaultExceptionHandler = false });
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

static int PlayInWindow(LaunchOptions options)
{
    var setup = new AppSetup
    {
        DataFolder = options.DataFolder,
        Seed = options.Seed ?? Environment.TickCount,
        Settings = SystemLocale.ApplyTo(Settings.Defaults).WithFileIn(options.DataFolder).With(options.Set),
    };
    using var app = new App(setup);
    app.Log.Written += static line => Console.Error.WriteLine(line);
    using var window = new Window(app, "Vorlet", Sprites.AppIcon, 540, 960);
    DeviceServices.Connect(app);
    app.Root.Add(new GameInit());
    window.Run();
    return app.ExitCode;
}

static int PlayScript(LaunchOptions options)
{
    var setup = new GameSetup
    {
        DataFolder = options.DataFolder,
        Seed = options.Seed ?? 1,
        Set = options.Set,
    };
    using var game = new HeadlessGame(setup);
    game.App.Log.Written += static line => Console.Error.WriteLine(line);
    using var recording =
        options.AudioFile == null ? null : game.App.SystemLayer.Add(new AudioRecorder(options.AudioFile));
    game.Start();
    new ScriptPlayer(game, options.PictureFolder, game.Player.RunCommand).Play(File.ReadLines(options.Script!));
    return game.App.Log.Errors.IsEmpty ? 0 : 1;
}
