namespace Engine.Timing.Animation;

/// <summary>A clip on its way over an animator's track. After it has given way it goes on for as long as the next one takes to fade in.</summary>
sealed class ClipPlayback(Animator by, Animator.Track track, Clip clip, float fade)
    : Tween(by, clip.Length, Ease.Linear)
{
    readonly double fade = clip.Loops ? fade : Math.Min(fade, clip.Length);
    double time;
    double calledUpTo = -1;

    public Clip Clip => clip;
    public ClipPlayback? Previous { get; set; }

    public double AgeAfter(double since) => Elapsed + since;

    public float WeightAt(double age) => age < fade ? (float)Ease.InOutSine.At((float)(age / fade)) : 1;

    public float TimeAfter(double since) =>
        (float)(
            since == 0 ? time
            : Loops == 1 || LoopSeconds == 0 ? Math.Min(time + since, LoopSeconds)
            : (time + since) % LoopSeconds
        );

    protected override void Claim()
    {
        foreach (var row in clip.Rows)
            (row.Channel ??= by.ChannelOf(row.Of, row.Property)).Claim(this);
        if (track.Current == this)
            return;
        Previous = track.Current;
        track.Current = this;
        Previous?.Kill();
        for (var earlier = Previous; earlier != null; earlier = earlier.Previous)
            if (earlier.Previous == this)
                earlier.Previous = null; // started anew, it cannot go on as well
    }

    internal override void Release(Component of, Property property, Axes lanes)
    {
        foreach (var row in clip.Rows)
            row.Channel?.Release(of, property, lanes);
    }

    protected override void Apply(double t)
    {
        time = t * LoopSeconds;
        by.ApplyPose();
        var from = calledUpTo;
        var move = Version;
        calledUpTo = time < from && time == 0 ? -1 : time; // what stands at the very beginning happens in every round
        for (var i = 0; i < clip.Calls.Count && !MutesCallbacks && move == Version; i++)
            if (clip.Calls[i].Time > from && clip.Calls[i].Time <= time)
                Owner.App.RunGuarded(clip.Calls[i].Call, static call => call());
    }
}
