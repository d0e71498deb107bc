namespace Server;

/// <summary>Thrown by a route to answer with an error. The message goes to the client.</summary>
public sealed class Refusal(int status, string message) : Exception(message)
{
    public int Status => status;

    /// <summary>The only use of 400, because it signs the client out.</summary>
    public static Refusal BadToken() => new(StatusCodes.Status400BadRequest, "The token is invalid or has expired.");

    public static Refusal NotSignedIn() => new(StatusCodes.Status401Unauthorized, "Sign in first.");

    public static Refusal Forbidden(string why) => new(StatusCodes.Status403Forbidden, why);

    public static Refusal NotFound() => new(StatusCodes.Status404NotFound, "There is nothing at this address.");

    public static Refusal Conflict(string why) => new(StatusCodes.Status409Conflict, why);

    public static Refusal TooLarge() => new(StatusCodes.Status413PayloadTooLarge, "The body is too large.");

    public static Refusal BadBody(string why = "The request cannot be read.") =>
        new(StatusCodes.Status422UnprocessableEntity, why);

    public static Refusal TooMany() => new(StatusCodes.Status429TooManyRequests, "Too many requests; try again later.");
}
