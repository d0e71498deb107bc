using Game.Online.Http;

namespace Game.Online.Accounts;

/// <summary>Why a sign-in failed.</summary>
public class FailedReason(string? text)
{
    public override string ToString() => text ?? "";
}

/// <summary>The player has left the phone's panel, which calls for no message.</summary>
public sealed class CancelledReason() : FailedReason("facebook user cancelled");

public sealed class NetworkFailedReason(EState state, string? message)
    : FailedReason($"Network error : [{state}] {message}")
{
    public EState State { get; } = state;
    public string? Message { get; } = message;
}
