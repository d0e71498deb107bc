/*
 * Keeps new tweens in a queue until BeginPending moves them to the running list and begins them.
 * Update advances the list once per call and drops what is over; the group controls go through
 * ForEach. Order numbers, given out by Add, let Claim tell earlier tweens from later ones.
 */
namespace Engine.Timing.Tweening;

/// <summary>Advances all tweens, and controls them in groups by their owner or their id.</summary>
public sealed class TweenRunner(Clock clock)
{
    readonly List<Tween> running = [];
    readonly Queue<Tween> pending = [];
    int lastOrder;

    /// <summary>
    /// A queued tween counts as activity before it has begun, while a paused one in the list does
    /// not.
    /// </summary>
    public bool Idle => pending.Count == 0 && !running.Exists(static t => t.Playing);

    /// <summary>Whether any tween plays that is not ambient motion.</summary>
    internal bool Animating => running.Exists(static t => t.Playing && !t.IsAmbient);

    public void Play(object ownerOrId) => ForEach(ownerOrId, static t => t.Play());

    public void Pause(object ownerOrId) => ForEach(ownerOrId, static t => t.Pause());

    public void Restart(object ownerOrId) => ForEach(ownerOrId, static t => t.Restart());

    public void Rewind(object ownerOrId) => ForEach(ownerOrId, static t => t.Rewind());

    public void Finish(object ownerOrId) => ForEach(ownerOrId, static t => t.Finish());

    public void Kill(object ownerOrId) => ForEach(ownerOrId, static t => t.Kill());

    /// <summary>
    /// The id is compared with Equals, so an equal string built elsewhere matches too.
    /// </summary>
    void ForEach(object ownerOrId, Action<Tween> call)
    {
        // Without this, a tween added just before would not be in the list and would miss the
        // call.
        BeginPending();
        // The count is fixed first, so tweens that a call adds are not visited.
        for (int i = 0, n = running.Count; i < n; i++)
            if (running[i] is { Over: false } tween && (tween.Owner == ownerOrId || ownerOrId.Equals(tween.Id)))
                call(tween);
    }

    internal void Add(Tween tween)
    {
        tween.Order = ++lastOrder;
        // Update skips a tween in the frame of its stamp: added in frame 7, it first advances in
        // frame 8.
        tween.StartFrame = clock.Frame;
        pending.Enqueue(tween);
    }

    /// <summary>Ambient motion rests while the window has no focus.</summary>
    internal void Update(bool focused)
    {
        BeginPending();
        for (int i = 0, n = running.Count; i < n; i++)
        {
            var tween = running[i];
            if (tween.OwnerDestroyed)
                tween.Kill();
            var seconds = tween.RealTime ? clock.RealDelta : clock.Delta;
            if (tween.Playing && tween.StartFrame < clock.Frame && seconds > 0 && (focused || !tween.IsAmbient))
                tween.Advance(seconds);
            // Advancing may queue tweens; beginning them now lets them take over before the rest
            // of the list advances.
            if (pending.Count > 0)
                BeginPending();
        }
        running.RemoveAll(static t => t.Over);
    }

    /// <summary>Begins newly played tweens, so that those they replace do not advance once more.</summary>
    internal void BeginPending()
    {
        // Tweens queued by Begin wait for another call, and TryDequeue copes with a nested call
        // that has emptied the queue.
        for (var n = pending.Count; n > 0 && pending.TryDequeue(out var tween); n--)
        {
            if (!tween.Playing)
                continue;
            // A tween can be queued again while still listed; a second entry would advance it
            // twice per frame.
            if (!running.Contains(tween))
                running.Add(tween);
            tween.Begin();
        }
    }

    internal void Claim(Tween later, Component target, Property property, Axes axes)
    {
        for (int i = 0, n = running.Count; i < n; i++)
            if (running[i].Order < later.Order)
                running[i].Release(target, property, axes);
    }
}
