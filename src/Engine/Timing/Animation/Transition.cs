namespace Engine.Timing.Animation;

/// <summary>
/// Leads from one clip, or from any if From is null, to another. It is taken when the condition When holds and Unless
/// does not; with neither, when the clip has ended. Fade is in seconds.
/// </summary>
public sealed record Transition(string? From, string To, string? When = null, string? Unless = null, float Fade = 0);
