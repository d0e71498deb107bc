using Game.Online.Http;

namespace Game.Online.Accounts;

/// <summary>Why a sign-in failed.</summary>
public class FailedReason(string? text)
{
    public override string ToString() => text ?? "";
}

public sealed class NetworkFailedReason(EState state, string? message)
    : FailedReason($"Network error : [{state}] {message}")
{
    public EState State { get; } = state;
    public string? Message { get; } = message;
}
