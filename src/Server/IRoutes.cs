namespace Server;

/// <summary>
/// One feature of the server. Every class that implements this is found without being registered, and its constructor
/// may ask for <see cref="ServerOptions"/>, <see cref="Database"/>, <see cref="Tokens"/>, <see cref="Sessions"/>,
/// <see cref="SigningKeys"/> and other features.
/// </summary>
public interface IRoutes
{
    /// <summary>The SQL steps that make the feature's tables. Each runs once: append to change a table.</summary>
    IReadOnlyList<string> Schema => [];

    void Map(IEndpointRouteBuilder routes);
}
