namespace Engine.Timing.Animation;

/// <summary>
/// Plays clips, each fading into the next. What a clip leaves out is as it was without clips. Tracks lie over one another:
/// a clip on a later track decides over what it changes and leaves the rest to the earlier ones.
/// </summary>
public sealed partial class Animator(params Clip[] clips) : Component
{
    internal sealed class Track(string name)
    {
        public string Name => name;
        public ClipPlayback? Current { get; set; }
    }

    readonly List<Track> tracks = [new("")];
    readonly List<AnimatedProperty> channels = [];

    /// <summary>Plays by itself whenever the node appears.</summary>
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

    /// <summary>What plays on the track or was the last to do so, to wait for, to halt or to finish.</summary>
    public Tween? Current(string track = "") => TrackOf(track).Current;

    public Tween Play(string clip, float fade = 0, string track = "") => Play(this[clip], fade, track);

    /// <summary>When it begins, the clip before it on the track is over, and what was to follow that one does not.</summary>
    public Tween Play(Clip clip, float fade = 0, string track = "")
    {
        var on = TrackOf(track);
        var playing = new ClipPlayback(this, on, clip, fade) { Speed = Speed }.Loop(clip.Loops ? -1 : 1);
        return on == tracks[0] && Transitions.Length > 0
            ? playing.OnStart(TakeTransition).Then(TakeTransition)
            : playing;
    }

    /// <summary>Leaves what the track changed to the tracks below it.</summary>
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

    internal AnimatedProperty ChannelOf(Component of, Property property)
    {
        foreach (var channel in channels)
            if (channel.Is(of, property))
                return channel;
        channels.Add(new(of, property));
        return channels[^1];
    }

    internal void ApplyPose()
    {
        foreach (var channel in channels)
            channel.BeginPose();
        foreach (var track in tracks)
        {
            if (track.Current is not { } now)
                continue;
            if (Blend(now, 0) == 1)
                now.Previous = null;
            foreach (var channel in channels)
                channel.EndTrack();
        }
        foreach (var channel in channels)
            channel.Apply();
    }

    /// <summary>Lays the clip over those that it replaces, which have gone on since.</summary>
    float Blend(ClipPlayback playing, double since)
    {
        var age = playing.AgeAfter(since);
        var weight = playing.WeightAt(age);
        if (weight < 1 && playing.Previous != null)
            Blend(playing.Previous, age);
        foreach (var channel in channels)
            channel.FadeOut(weight);
        foreach (var row in playing.Clip.Rows)
            row.Channel!.Blend(row.Curve.At(playing.TimeAfter(since)), weight);
        return weight;
    }
}
