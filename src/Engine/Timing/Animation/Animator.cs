namespace Engine.Timing.Animation;

/// <summary>
/// Plays clips with cross-fades. A property that no playing clip animates returns to its rest value. Tracks are layered
/// in the order of their first use: a later one overrides only the properties that it animates.
/// </summary>
public sealed class Animator(params Clip[] clips) : Component
{
    internal sealed class Track(string name)
    {
        public string Name => name;
        public ClipPlayback? Current { get; set; }
    }

    readonly List<Track> tracks = [new("")];
    readonly List<AnimatedProperty> properties = [];
    readonly HashSet<string> conditions = [];
    readonly HashSet<string> triggers = [];

    /// <summary>The clip that plays whenever the animator is enabled.</summary>
    public string? StartClip { get; init; }

    public float Speed
    {
        get;
        set
        {
            field = value;
            foreach (var track in tracks)
                track.Current?.Speed = value;
        }
    } = 1;

    public bool Has(string clip) => Array.Exists(clips, c => c.Name == clip);

    public Clip this[string name] =>
        Array.Find(clips, c => c.Name == name)
        ?? throw new KeyNotFoundException(
            $"There is no clip '{name}' among {string.Join(", ", clips.Select(c => c.Name))}."
        );

    /// <summary>The track's current or most recent playback, to wait for, pause or finish.</summary>
    public Tween? Current(string track = "") => TrackOf(track).Current;

    /// <summary>Plays a clip by name, cross-fading over <paramref name="fade"/> seconds.</summary>
    public Tween Play(string clip, float fade = 0, string track = "") => Play(this[clip], fade, track);

    /// <summary>
    /// Plays a clip, cross-fading over <paramref name="fade"/> seconds. The track's previous clip is killed, so its
    /// <see cref="Tween.Then"/> callbacks do not run.
    /// </summary>
    public Tween Play(Clip clip, float fade = 0, string track = "")
    {
        var chosen = TrackOf(track);
        var playback = new ClipPlayback(this, chosen, clip, fade) { Speed = Speed }.Loop(clip.Loops ? -1 : 1);
        return chosen == tracks[0] && Transitions.Length > 0
            ? playback.OnStart(TakeTransition).Then(TakeTransition)
            : playback;
    }

    /// <summary>Fades the track out, leaving its properties to the tracks below.</summary>
    public Tween Clear(float fade = 0, string track = "") => Play(new Clip("", seconds: fade), fade, track);

    protected internal override void OnEnable()
    {
        if (StartClip != null)
            Play(StartClip);
    }

    protected internal override void OnDisable()
    {
        foreach (var track in tracks)
            track.Current?.Kill();
    }

    Track TrackOf(string name)
    {
        foreach (var track in tracks)
            if (track.Name == name)
                return track;
        tracks.Add(new(name));
        return tracks[^1];
    }

    internal AnimatedProperty Animated(Component target, Property property)
    {
        foreach (var animated in properties)
            if (animated.Is(target, property))
                return animated;
        properties.Add(new(target, property));
        return properties[^1];
    }

    internal void ApplyPose()
    {
        foreach (var animated in properties)
            animated.BeginPose();
        foreach (var track in tracks)
        {
            if (track.Current is not { } current)
                continue;
            if (Blend(current, 0) == 1)
                current.Previous = null;
            foreach (var animated in properties)
                animated.EndTrack();
        }
        foreach (var animated in properties)
            animated.Apply();
    }

    /// <summary>Blends a clip over those it replaces, which keep advancing while they fade out.</summary>
    float Blend(ClipPlayback playback, double since)
    {
        var age = playback.AgeAfter(since);
        var weight = playback.WeightAt(age);
        if (weight < 1 && playback.Previous != null)
            Blend(playback.Previous, age);
        foreach (var animated in properties)
            animated.FadeOut(weight);
        foreach (var row in playback.Clip.Rows)
            row.Animated!.Blend(row.Curve.At(playback.TimeAfter(since)), weight);
        return weight;
    }

    /// <summary>The transitions of the default track; the first that applies is taken.</summary>
    public Transition[] Transitions { get; init; } = [];

    public void SetCondition(string condition, bool holds = true)
    {
        if (holds)
            conditions.Add(condition);
        else
            conditions.Remove(condition);
        TakeTransition();
    }

    /// <summary>Sets a condition that holds until a transition has used it.</summary>
    public void Trigger(string condition)
    {
        triggers.Add(condition);
        TakeTransition();
    }

    void TakeTransition()
    {
        var current = tracks[0].Current;
        foreach (var transition in Transitions)
        {
            if (!Applies(transition, current))
                continue;
            if (transition.When != null)
                triggers.Remove(transition.When);
            Play(transition.To, transition.Fade);
            return;
        }
    }

    bool Applies(Transition transition, ClipPlayback? current)
    {
        var triggered = transition.When != null && triggers.Contains(transition.When);
        if (
            transition.From != null
                ? transition.From != current?.Clip.Name
                : transition.To == current?.Clip.Name && !triggered
        )
            return false;
        return (transition.When, transition.Unless) == (null, null)
            ? current is { Over: true }
            : (transition.When == null || triggered || conditions.Contains(transition.When))
                && (transition.Unless == null || !conditions.Contains(transition.Unless));
    }
}
