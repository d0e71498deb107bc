namespace Engine.Web;

public sealed record WebRequest(HttpMethod Method, string Url)
{
    /// <summary>The body with its content type. It is disposed when the request has ended.</summary>
    public HttpContent? Content { get; init; }
    public IReadOnlyList<(string Name, string Value)> Headers { get; init; } = [];

    /// <summary>Seconds for the whole request. Without it, the request ends when no data has come for 30 s.</summary>
    public float? Timeout { get; init; }

    /// <summary>The file that takes the reply's body, instead of the memory. Missing folders are created.</summary>
    public string? SaveTo { get; init; }

    /// <summary>A longer reply counts as a network error.</summary>
    public int MaxReplyBytes { get; init; } = 64 << 20;

    /// <summary>Marks a request of the phone's own, whose reply also arrives while a panel pauses the game.</summary>
    public bool FromSystem { get; init; }

    public static WebRequest Get(string url, float? timeout = null) => new(HttpMethod.Get, url) { Timeout = timeout };

    // An address may hold a signature or a token, which must not reach a log.
    public override string ToString() => $"{Method} request";
}
