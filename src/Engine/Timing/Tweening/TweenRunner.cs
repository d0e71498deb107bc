namespace Engine.Timing.Tweening;

/// <summary>All tweens that run or rest on their way. They can be told by their owner or by the name they were given.</summary>
public sealed class TweenRunner(Clock clock)
{
    readonly List<Tween> running = [];
    readonly Queue<Tween> pending = [];
    int lastOrder;

    public bool Idle => pending.Count == 0 && !running.Exists(static t => t.Playing);

    public void Play(object of) => ForEach(of, static t => t.Play());

    public void Pause(object of) => ForEach(of, static t => t.Pause());

    public void Restart(object of) => ForEach(of, static t => t.Restart());

    public void Rewind(object of) => ForEach(of, static t => t.Rewind());

    public void Finish(object of) => ForEach(of, static t => t.Finish());

    public void Kill(object of) => ForEach(of, static t => t.Kill());

    void ForEach(object of, Action<Tween> call)
    {
        BeginPending();
        for (int i = 0, n = running.Count; i < n; i++)
            if (running[i] is { Over: false } tween && (tween.Owner == of || of.Equals(tween.Id)))
                call(tween);
    }

    internal void Add(Tween tween)
    {
        tween.Order = ++lastOrder;
        tween.StartFrame = clock.Frame;
        pending.Enqueue(tween);
    }

    internal void Update()
    {
        BeginPending();
        for (int i = 0, n = running.Count; i < n; i++)
        {
            var tween = running[i];
            if (tween.OwnerDestroyed)
                tween.Kill();
            var seconds = tween.RealTime ? clock.RealDelta : clock.Delta;
            if (tween.Playing && tween.StartFrame < clock.Frame && seconds > 0)
                tween.Advance(seconds);
            if (pending.Count > 0)
                BeginPending();
        }
        running.RemoveAll(static t => t.Over);
    }

    /// <summary>Lets those begin that were called since: what they replace must not move once more.</summary>
    internal void BeginPending()
    {
        for (var n = pending.Count; n > 0 && pending.TryDequeue(out var tween); n--)
        {
            if (!tween.Playing)
                continue;
            if (!running.Contains(tween))
                running.Add(tween);
            tween.Begin();
        }
    }

    internal void Claim(Tween later, Component of, Property property, Axes lanes)
    {
        for (int i = 0, n = running.Count; i < n; i++)
            if (running[i].Order < later.Order)
                running[i].Release(of, property, lanes);
    }
}
