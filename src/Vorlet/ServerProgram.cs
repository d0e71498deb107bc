/*
 * Runs the server on a data folder and holds the process open until SIGTERM or SIGINT arrives. Run
 * checks the address, takes the folder's lock, registers the signals and only then starts the
 * server. Leaving the method undoes this in reverse, so the lock is released after the server has
 * been disposed.
 */
using System.Data.Common;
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
        if (
            !Uri.TryCreate(settings.Server.Address, UriKind.Absolute, out var address)
            || address is not { Port: > 0, PathAndQuery: "/", Fragment: "" }
        )
            throw new FormatException(
                "The setting 'server.address' must be a host and a port without a path: add --server https://HOST:PORT."
            );
        var serverOptions = Connections.OptionsFor(folder, settings);
        PrivateFiles.CreateFolder(serverOptions.Folder); // the lock would let everybody read it
        using var folderLock =
            FolderLock.TryTake(serverOptions.Folder, isPrivate: true)
            ?? throw new IOException($"Another server is running in {serverOptions.Folder}.");
        // Without this option, TrySetResult could run the shutdown inside the signal handler
        // itself.
        var stop = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        using var end = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        try
        {
            await using var server = await GameServer.StartAsync(serverOptions);
            Console.WriteLine($"Serving at {settings.Server.Address}; Ctrl+C ends it.");
            if (settings.Keys.FeedbackSecret == "")
                Console.WriteLine("Feedback pictures are refused until 'keys.feedbackSecret' is set.");
            if (settings.Keys.HelpAppKey == "")
                Console.WriteLine("Chat messages are refused until 'keys.helpAppKey' is set.");
            await stop.Task;
            return 0;
        }
        catch (Exception e) when (e is CryptographicException or DbException or System.Net.Sockets.SocketException)
        {
            // The program's entry point catches IOException and prints its message, but none of
            // these three types.
            throw new IOException($"The server could not start: {e.Message}", e);
        }

        void Stop(PosixSignalContext signal)
        {
            // Stops the signal's default action, which would end the process before the server is
            // disposed.
            signal.Cancel = true;
            // A second signal may come during the shutdown; SetResult would then throw.
            stop.TrySetResult();
        }
    }
}
