namespace Server;

/// <summary>The form of every JSON reply. Members are written in snake case.</summary>
public sealed record Envelope<T>(Status Status, T Data);

/// <param name="Code">0 means success.</param>
public sealed record Status(string Message, int Code);

public static class Envelope
{
    public static IResult Ok<T>(T data) => TypedResults.Ok(new Envelope<T>(new("ok", 0), data));

    public static IResult Ok() => Ok(new { });

    /// <summary>A refusal under an HTTP status, which is its code too.</summary>
    public static IResult Error(int status, string message) =>
        TypedResults.Json(new Envelope<object?>(new(message, status), null), statusCode: status);
}
