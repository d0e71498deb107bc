using System.Runtime.CompilerServices;

namespace Game.Board;

/// <summary>Holds the running game's <see cref="IBoardHost"/>, which start-up sets before anything else runs.</summary>
public static class BoardHost
{
    static readonly PerRun<StrongBox<IBoardHost>> host = new(static () => new());

    public static IBoardHost Current =>
        host.Value.Value
        ?? throw new InvalidOperationException("Board has no host: call GameInit.ConnectLayers first.");

    public static void Connect(IBoardHost game) => host.Value.Value = game;
}
