/*
 * Tweens wait in a queue after Add, and Greet moves them to the running list and lets them arrive.
 * Update and the group calls both greet first, then walk the list by index; only Update removes
 * entries, after its walk. Call numbers rise with each Add and settle who gives way in Claim.
 */
namespace Engine.Timing;

/// <summary>All tweens that run or rest on their way. They can be told by their owner or by the name they were given.</summary>
public sealed class Tweens(Clock clock)
{
    readonly List<Tween> running = [];
    readonly Queue<Tween> called = [];
    int calls;

    public bool Idle => called.Count == 0 && !running.Exists(static t => t.Playing);

    public void Play(object of) => Tell(of, static t => t.Play());
    public void Stop(object of) => Tell(of, static t => t.Stop());
    public void Restart(object of) => Tell(of, static t => t.Restart());
    public void Rewind(object of) => Tell(of, static t => t.Rewind());
    public void Finish(object of) => Tell(of, static t => t.Finish());
    public void Kill(object of) => Tell(of, static t => t.Kill());

    void Tell(object of, Action<Tween> call)
    {
        Greet();
        for (int i = 0, n = running.Count; i < n; i++)
            if (running[i] is { Over: false } tween && (tween.Owner == of || of.Equals(tween.Id))) call(tween);
    }

    internal void Add(Tween tween)
    {
        // The first tween gets 1, and one that is added again gets a new, higher number.
        tween.Call = ++calls;
tween.Frame = clock.Frame;
        called.Enqueue(tween);
    }

    internal void Update()
    {
        Greet();
        // Tweens greeted during the walk land beyond n and are not advanced in this pass.
        for (int i = 0, n = running.Count; i < n; i++)
        {
            var tween = running[i];
            if (tween.Lost) tween.Kill();
            // A delta of 0, as when time stands still, skips the advance below.
            var seconds = tween.Real ? clock.RealDelta : clock.Delta;
            if (tween.Playing && tween.Frame < clock.Frame && seconds > 0) tween.Advance(seconds);
            if (called.Count > 0) Greet();
        }
        // Removing during the walk would shift the indexes, so finished tweens stay until here.
        running.RemoveAll(static t => t.Over);
    }

    /// <summary>Lets those begin that were called since: what they replace must not move once more.</summary>
    internal void Greet()
    {
        for (var n = called.Count; n > 0 && called.TryDequeue(out var tween); n--)
        {
            // One stopped or killed before its turn leaves the queue without arriving.
            if (!tween.Playing) continue;
            if (!running.Contains(tween)) running.Add(tween);
            tween.Arrive();
        }
    }

    internal void Claim(Tween later, Component of, Property property, Lanes lanes)
    {
        // The strict comparison spares the later tween itself and those called after it.
        for (int i = 0, n = running.Count; i < n; i++)
            if (running[i].Call < later.Call) running[i].GiveWay(of, property, lanes);
    }
}
