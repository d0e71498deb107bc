/*
 * Gives the shell access to the game through one interface. Connect must run before anything reads
 * Current, which throws until then.
 */
using System.Runtime.CompilerServices;

namespace Game.Shell;

/// <summary>Holds the running game's <see cref="IShellHost"/>.</summary>
public static class ShellHost
{
    /// <summary>
    /// The box begins with a null value, which Current takes as not connected.
    /// </summary>
    static readonly PerRun<StrongBox<IShellHost>> host = new(static () => new());

    public static IShellHost Current =>
        host.Value.Value
        ?? throw new InvalidOperationException("The shell has no host: call GameInit.ConnectLayers first.");

    public static void Connect(IShellHost game) => host.Value.Value = game;
}
