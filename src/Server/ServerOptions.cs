namespace Server;

/// <summary>What a server is given from outside.</summary>
public sealed record ServerOptions
{
    /// <summary>The folder for the database, the keys and the uploads.</summary>
    public required string Folder { get; init; }

    /// <summary>The folder of built content. The server only reads it.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>The base address under which players reach the server, without a slash at its end.</summary>
    public string Address { get; init; } = "";

    /// <summary>The only clock that routes may read. Inside a game it is the game's.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>The country of the players, if they are known to be on this machine.</summary>
    public string Country { get; init; } = "";

    /// <summary>Whether the server is one game's own. Only such a server works without the secrets below.</summary>
    public bool IsLocal { get; init; }

    /// <summary>The key and the secret with which a game asks for the address of a feedback picture.</summary>
    public string FeedbackApiKey { get; init; } = "";
    public string FeedbackSecret { get; init; } = "";

    /// <summary>The key that a message of the support chat must carry.</summary>
    public string HelpAppKey { get; init; } = "";

    /// <summary>
    /// Told where a damaged database lies now that a new one has begun. Without it, such a server does not start.
    /// </summary>
    public Action<string>? DatabaseSetAside { get; init; }

    /// <summary>Takes the server's own faults, on any thread. It is never given a body, a cookie or a token.</summary>
    public Action<string> LogError { get; init; } = Console.Error.WriteLine;

    // A record prints its members, and the secret must not reach a log.
    public override string ToString() => nameof(ServerOptions);
}
