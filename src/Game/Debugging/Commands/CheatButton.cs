namespace Game.Debugging.Commands;

/// <summary>A prepared command line. Of its names only <paramref name="Name"/> is shown.</summary>
public sealed record CheatButton(string? Group, string? Key, string Name, string Cmd, int Page);
