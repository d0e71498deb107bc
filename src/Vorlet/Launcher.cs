using System.Runtime;
using Device;
using Engine.Hosting;
using Game;
using Game.Home;

namespace Vorlet;

/// <summary>Runs the game in a window or from a script, and tells why when it cannot.</summary>
public sealed class Launcher(LaunchOptions options)
{
    const string Title = "Vorlet";

    string WindowFolder => options.DataFolder ?? LaunchOptions.PlayersFolder;

    /// <summary>Returns the program's exit code.</summary>
    public static int Play(LaunchOptions options) => new Launcher(options).Play();

    /// <summary>
    /// Starts on other threads what every start must read. A failure is thrown again where the value is first used.
    /// </summary>
    public static void ReadAhead()
    {
        Task.Run(static () => Sprites.All);
        Task.Run(static () => Settings.Defaults);
    }

    int Play()
    {
        var contentCheck = Task.Run(CheckContent);
        if (options.Script == null)
        {
            CompileAhead();
            WarmUp.ForFirstFrame();
            Window.ConnectToDisplay();
        }
        try
        {
            contentCheck.GetAwaiter().GetResult();
            return options.Script is { } script ? PlayScript(script) : PlayInWindow();
        }
        catch (Exception e) when (e.GetBaseException() is InvalidDataException damage)
        {
            return GiveUp($"{ContentFile.Advice} {damage.Message}");
        }
    }

    // Both are read before the game is made, so that an incomplete installation is told as such.
    static void CheckContent()
    {
        var english = Path.Combine(AppContext.BaseDirectory, "content", "texts", "en.json");
        ContentFile.ReadJson<Dictionary<string, string>>(english);
        _ = Sprites.All;
    }

    // The runtime notes which methods a start needs, and at the next one compiles them on another core.
    void CompileAhead()
    {
        ProfileOptimization.SetProfileRoot(WindowFolder);
        ProfileOptimization.StartProfile("startup.profile");
    }

    int PlayInWindow()
    {
        var settings = SystemLocale.ApplyTo(Settings.Defaults);
        Action<App> play = ShowWindow;
        try
        {
            settings = settings.WithFileIn(WindowFolder);
        }
        catch (Exception e) when (e is FormatException or IOException or UnauthorizedAccessException)
        {
            play = _ => throw new FormatException(e.Message); // told like any other start that fails
        }
        var setup = new AppSetup
        {
            DataFolder = WindowFolder,
            Seed = options.Seed ?? Environment.TickCount,
            Network = Connections.FromSettings,
            Link = options.Link,
            Settings = settings.With(options.Set),
        };
        using var app = new App(setup);
        return RunOnFolder(app, () => play(app));
    }

    static void ShowWindow(App app)
    {
        using var window = new Window(app, Title, Sprites.AppIcon, 540, 960);
        DeviceServices.Launch(app, new GameInit());
        app.Root.Run(AfterFirstFrame());
        window.Run();

        // Each of these would delay the loading screen, even on another thread.
        IEnumerator<Wait> AfterFirstFrame()
        {
            yield return Wait.Until(() => app.Root.Find<LoadingUI>() != null);
            yield return Wait.Frame;
            app.Log.Info($"[Start] The first frame took {ThisProcess.Age().TotalMilliseconds:0} ms.");
            window.StartSound();
            app.Network.ConnectInBackground();
        }
    }

    int PlayScript(string script)
    {
        var lines = File.ReadAllLines(script);
        var setup = new GameSetup
        {
            DataFolder = options.DataFolder ?? Directory.CreateTempSubdirectory("vorlet").FullName,
            Seed = options.Seed ?? 1,
            Link = options.Link,
            Set = options.Set,
            Guided = options.Guided,
            Event = options.Event,
            Network = Connections.FromSettings,
            AdFill = Settings.Defaults.AdFill,
        };
        try
        {
            using var game = new HeadlessGame(setup);
            var exitCode = RunOnFolder(game.App, () => PlayLines(game, lines));
            return game.App.Log.Errors.IsEmpty ? exitCode : 1;
        }
        finally
        {
            if (options.DataFolder == null)
                Directory.Delete(setup.DataFolder, recursive: true);
        }
    }

    void PlayLines(HeadlessGame game, string[] lines)
    {
        using var recording =
            options.AudioFile == null ? null : game.App.SystemLayer.Add(new AudioRecorder(options.AudioFile));
        game.Start();
        new ScriptPlayer(game, options.PictureFolder, new ScriptWords(game).Run).Play(lines);
    }

    /// <summary>Plays while holding the data folder and writing the log into it.</summary>
    int RunOnFolder(App app, Action play)
    {
        using var folderLock = FolderLock.TryTake(app.Files.Folder);
        if (folderLock == null)
            return GiveUp(TextString.start_already_running, app);
        app.Log.Written += PrintProblem;
        using var log = new LogFile(app);
        try
        {
            play();
        }
        catch (Exception e) when (options.Script == null && e is not NoDisplayException)
        {
            app.Log.Error(e);
            app.Fail(e.GetBaseException().Message);
        }
        app.Files.Flush(); // while the folder is still ours
        if (app.Failure == null)
            return app.ExitCode;
        // A script has printed the reason already, and its folder may be about to go.
        return options.Script != null ? 1 : GiveUp(string.Format(TextString.start_failed, app.Failure, log.Path), app);
    }

    // A script's author wants the stack trace at hand; a player finds it in the log.
    void PrintProblem(LogLine line)
    {
        if (line.Level != LogLevel.Info)
            Console.Error.WriteLine(options.Script == null ? line with { Stack = "" } : line);
    }

    /// <param name="game">Null when the game's own pictures and texts cannot be read.</param>
    int GiveUp(string message, App? game = null)
    {
        Console.Error.WriteLine(message.ReplaceLineEndings(" "));
        if (options.Script == null && (game == null || !NoticeWindow.TryShow(Title, message, game.Settings)))
            MessageBox.Show(Title, message);
        return 1;
    }
}
