namespace Engine.Timing.Animation;

/// <summary>
/// Leads from one clip to another, or from any: as soon as something holds, or no longer does, and without such a condition when the clip has ended.
/// </summary>
public sealed record Transition(string? From, string To, string? When = null, string? Unless = null, float Fade = 0);

public sealed partial class Animator
{
    readonly HashSet<string> conditions = [];
    readonly HashSet<string> triggers = [];

    /// <summary>For the clips that follow from others or from what happens.</summary>
    public Transition[] Transitions { get; init; } = [];

    public void SetCondition(string condition, bool holds = true)
    {
        if (holds)
            conditions.Add(condition);
        else
            conditions.Remove(condition);
        TakeTransition();
    }

    /// <summary>Holds until a way has been taken for it.</summary>
    public void Trigger(string condition)
    {
        triggers.Add(condition);
        TakeTransition();
    }

    void TakeTransition()
    {
        var now = tracks[0].Current;
        foreach (var way in Transitions)
        {
            if (!Applies(way, now))
                continue;
            if (way.When != null)
                triggers.Remove(way.When);
            Play(way.To, way.Fade);
            return;
        }
    }

    bool Applies(Transition way, ClipPlayback? now)
    {
        var triggered = way.When != null && triggers.Contains(way.When);
        if (way.From != null ? way.From != now?.Clip.Name : way.To == now?.Clip.Name && !triggered)
            return false;
        return (way.When, way.Unless) == (null, null)
            ? now is { Over: true }
            : (way.When == null || triggered || conditions.Contains(way.When))
                && (way.Unless == null || !conditions.Contains(way.Unless));
    }
}
