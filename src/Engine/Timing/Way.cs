namespace Engine.Timing;

/// <summary>
/// Leads from one clip to another, or from any: as soon as something holds, or no longer does, and without such a condition when the clip has ended.
/// </summary>
public sealed record Way(string? From, string To, string? When = null, string? Unless = null, float Fade = 0);

public sealed partial class Animator
{
    readonly HashSet<string> holding = [];
readonly HashSet<string> triggers = [];

    /// <summary>For the clips that follow from others or from what happens.</summary>
    public Way[] Ways { get; init; } = [];

    public void Set(string condition, bool holds = true)
    {
        if (holds) holding.Add(condition);
        else holding.Remove(condition);
        Turn();
    }

    /// <summary>Holds until a way has been taken for it.</summary>
    public void Trigger(string condition)
    {
        triggers.Add(condition);
        Turn();
    }

    void Turn()
    {
        var now = tracks[0].Now;
        foreach (var way in Ways)
        {
            if (!Leads(way, now)) continue;
            if (way.When != null) triggers.Remove(way.When);
            Play(way.To, way.Fade);
            return;
        }
    }

    bool Leads(Way way, Playing? now)
    {
        var triggered = way.When != null && triggers.Contains(way.When);
        if (way.From != null ? way.From != now?.Clip.Name : way.To == now?.Clip.Name && !triggered) return false;
        return (way.When, way.Unless) == (null, null) ? now is { Over: true }
            : (way.When == null || triggered || holding.Contains(way.When)) && (way.Unless == null || !holding.Contains(way.Unless));
    }
}
