namespace Game.Platform.Crashes;

/// <summary>A logged error as an exception, with the log line's stack trace instead of its own.</summary>
public sealed class CustomException(string message, string stackTrace) : Exception(message)
{
    public override string StackTrace => stackTrace;
}
