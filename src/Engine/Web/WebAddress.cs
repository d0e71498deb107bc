namespace Engine.Web;

/// <summary>Which addresses the game talks to. Plain http is for this machine only.</summary>
public static class WebAddress
{
    public const string Rule = "an https address, or an http address on this machine";

    public static bool IsAllowed(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && uri is { Scheme: "https" } or { Scheme: "http", IsLoopback: true };
}
