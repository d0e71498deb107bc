namespace Server;

/// <summary>
/// One feature of the server. Every class that implements this is found without being registered, and its constructor
/// may ask for <see cref="ServerOptions"/>, <see cref="Database"/>, <see cref="Tokens"/>, <see cref="Sessions"/>,
/// <see cref="SigningKeys"/> and other features.
/// </summary>
public interface IRoutes
{
    /// <summary>The feature's tables, if it has any.</summary>
    Schema? Schema => null;

    void Map(IEndpointRouteBuilder routes);
}

/// <param name="Name">Under which every database remembers the steps that it has taken, so it must never change.</param>
/// <param name="Steps">SQL that makes the tables. Each step runs once: append to change a table.</param>
public sealed record Schema(string Name, params IReadOnlyList<string> Steps);
