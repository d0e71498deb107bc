using Engine.Web;
using Game;
using Game.Shell.Dialogs;
using Server;

namespace Vorlet;

/// <summary>Joins a game to its server.</summary>
public static class Connections
{
    /// <summary>The folder, in the data folder, that belongs to the server.</summary>
    public const string ServerFolder = "server";

    /// <summary>The server that the settings name, or else one inside the game.</summary>
    public static IConnection FromSettings(App app) =>
        app.Settings.Server.Address is { Length: > 0 } address ? new HttpConnection(address) : ToOwnServer(app);

    internal static ServerOptions OptionsFor(string dataFolder, Settings settings) =>
        new()
        {
            Folder = Path.Combine(dataFolder, ServerFolder),
            Address = settings.Server.Address.TrimEnd('/'),
            FeedbackApiKey = settings.Keys.FeedbackApiKey,
            FeedbackSecret = settings.Keys.FeedbackSecret,
            HelpAppKey = settings.Keys.HelpAppKey,
        };

    /// <summary>The options of a server that runs beside this game.</summary>
    public static ServerOptions OptionsFor(App app) =>
        OptionsFor(app.Setup.DataFolder, app.Settings) with
        {
            ContentFolder = app.Setup.ContentFolder,
            Clock = app.Clock.WallClock,
            Country = app.Device.Country,
            LogError = text => app.Log.Error(text, stack: ""),
            DatabaseSetAside = aside =>
            {
                app.Log.Warn(
                    $"[Server] The database could not be read. It lies now in {aside}, and a new one has begun."
                );
                app.Post(() => app.Root.Run(TellOfNewDatabase()));
            },
        };

    // The server starts while the game is still loading.
    static IEnumerator<Wait> TellOfNewDatabase()
    {
        yield return Wait.Until(static () => UIManager.Exists && UIManager.Instance.GameModuleInit);
        UIManager.Instance.UICanvas.Add(new ToastWidget { Seconds = 8 }).SetText(TextString.server_reset_des);
    }

    static IConnection ToOwnServer(App app)
    {
        var server = new LocalServer(OptionsFor(app));
        try
        {
            return new OwnServerConnection(server, app.Log);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or System.Net.Sockets.SocketException)
        {
            OwnServerConnection.ReportFailedStart(app.Log, e);
            server.Dispose();
            return new NoConnection();
        }
    }
}
