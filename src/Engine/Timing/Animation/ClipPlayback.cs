/*
 * Turns the tween's progress into a clip time, has the animator rebuild the pose from it, then
 * runs the calls just passed. Claim puts the playback on its track and links the one it replaces
 * as Previous. Animator.Blend follows that chain, reading each playback's weight and time back
 * from here.
 */
namespace Engine.Timing.Animation;

/// <summary>
/// A clip playing on an animator's track. Once replaced, it keeps advancing until the next clip has faded in.
/// </summary>
sealed class ClipPlayback(Animator animator, Animator.Track track, Clip clip, float fade)
    : Tween(animator, clip.Length, Ease.Linear)
{
    /// <summary>
    /// A clip played once is fully faded in by its end: a fade of 0.5 on a clip of 0.3 seconds
    /// becomes 0.3.
    /// </summary>
    readonly double fade = clip.Loops ? fade : Math.Min(fade, clip.Length);
    double time;
    double calledUpTo = -1;

    public Clip Clip => clip;
    public ClipPlayback? Previous { get; set; }

    public double AgeAfter(double since) => Elapsed + since;

    public float WeightAt(double age) => age < fade ? (float)Ease.InOutSine.At((float)(age / fade)) : 1;

    /// <summary>
    /// Projects a replaced clip past its last applied time: 0.9 plus 0.3 gives 0.2 in a loop of 1
    /// second, but stops at 1 when played once.
    /// </summary>
    public float TimeAfter(double since) =>
        (float)(
            since == 0 ? time
            : Loops == 1 || LoopSeconds == 0 ? Math.Min(time + since, LoopSeconds)
            : (time + since) % LoopSeconds
        );

    protected override void Claim()
    {
        foreach (var row in clip.Rows)
            (row.Animated ??= animator.Animated(row.Target, row.Property)).Claim(this);
        if (track.Current == this)
            return;
        Previous = track.Current;
        track.Current = this;
        Previous?.Kill();
        for (var earlier = Previous; earlier != null; earlier = earlier.Previous)
            if (earlier.Previous == this)
                earlier.Previous = null; // a restarted clip cannot also be fading out
    }

    internal override void Release(Component target, Property property, Axes axes)
    {
        foreach (var row in clip.Rows)
            row.Animated?.Release(target, property, axes);
    }

    protected override void Apply(double t)
    {
        time = t * LoopSeconds;
        animator.ApplyPose();
        var from = calledUpTo;
        var version = Version;
        // Stored before the calls run, so that a call leading back into Apply does not fire them
        // again.
        calledUpTo = time < from && time == 0 ? -1 : time; // calls at time 0 fire in every loop
        for (var i = 0; i < clip.Calls.Count && !MutesCallbacks && version == Version; i++)
            if (clip.Calls[i].Time > from && clip.Calls[i].Time <= time)
                Owner.App.RunGuarded(clip.Calls[i].Call);
    }
}
