using System.Runtime.CompilerServices;

namespace Game.Foundation;

/// <summary>
/// Holds the running game's <see cref="IFoundationHost"/>, which start-up sets before anything else runs.
/// </summary>
public static class FoundationHost
{
    static readonly PerRun<StrongBox<IFoundationHost>> host = new(static () => new());

    public static IFoundationHost Current =>
        host.Value.Value
        ?? throw new InvalidOperationException("Foundation has no host: call GameInit.ConnectLayers first.");

    public static void Connect(IFoundationHost game) => host.Value.Value = game;
}
