namespace Engine.Timing;

public sealed class Tweens
{
    readonly List<Tween> running = [];

    internal void Add(Tween tween)
    {
        foreach (var other in running)
            if (other != tween && tween.Replaces(other)) other.Stop();
        if (!running.Contains(tween)) running.Add(tween);
    }

    internal void Update(float seconds)
    {
        for (int i = 0, n = running.Count; i < n; i++)
        {
            var tween = running[i];
            if (tween.Lost) tween.Stop();
            if (tween.Playing) tween.Advance(seconds);
        }
        running.RemoveAll(static t => !t.Playing);
    }
}
