using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Server;

namespace Vorlet;

/// <summary>Runs the server alone, for many players, until a signal ends it.</summary>
static class ServerProgram
{
    public static async Task<int> Run(LaunchOptions options)
    {
        var folder = options.DataFolder ?? LaunchOptions.PlayersFolder;
        var settings = Settings.Defaults.WithFileIn(folder).With(options.Set);
        if (settings.Server.Address == "")
            throw new FormatException("The setting 'server.address' must say where to serve: add --server URL.");
        var stop = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        using var end = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        try
        {
            await using var server = await GameServer.StartAsync(Connections.OptionsFor(folder, settings));
            Console.WriteLine($"Serving at {settings.Server.Address}; Ctrl+C ends it.");
            if (settings.Keys.FeedbackSecret == "")
                Console.WriteLine("Feedback pictures are refused until 'keys.feedbackSecret' is set.");
            if (settings.Keys.HelpAppKey == "")
                Console.WriteLine("Chat messages are refused until 'keys.helpAppKey' is set.");
            await stop.Task;
            return 0;
        }
        catch (Exception e) when (e is CryptographicException or System.Net.Sockets.SocketException)
        {
            throw new IOException($"The server could not start: {e.Message}", e);
        }

        void Stop(PosixSignalContext signal)
        {
            signal.Cancel = true;
            stop.TrySetResult();
        }
    }
}
