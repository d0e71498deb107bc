namespace Engine.Drawing.Repainting;

/// <summary>Compares the drawing calls of a frame with those of the frame before.</summary>
sealed class DamageTracker
{
    readonly record struct Call(Fingerprint Fingerprint, SKRect Pixels);

    readonly Dictionary<Fingerprint, int> firstIndexBefore = [];
    List<Call> before = [];
    List<Call> now = [];

    public void Add(Fingerprint fingerprint, SKRect pixels) => now.Add(new(fingerprint, pixels));

    /// <summary>
    /// Pairs up equal calls in their order and adds the pixels of all others to the damage. Every other pixel gets the
    /// same calls as before, so it is right as it is.
    /// </summary>
    public void EndFrame(Damage damage)
    {
        firstIndexBefore.Clear();
        var next = 0;
        foreach (var call in now)
        {
            var match = Find(call.Fingerprint, next);
            if (match < 0)
            {
                damage.Add(call.Pixels);
                continue;
            }
            while (next < match)
                damage.Add(before[next++].Pixels);
            next++;
        }
        while (next < before.Count)
            damage.Add(before[next++].Pixels);
        (before, now) = (now, before);
        now.Clear();
    }

    int Find(Fingerprint fingerprint, int from)
    {
        if (from < before.Count && before[from].Fingerprint == fingerprint)
            return from;
        if (firstIndexBefore.Count == 0)
            for (var i = from; i < before.Count; i++)
                firstIndexBefore.TryAdd(before[i].Fingerprint, i);
        return firstIndexBefore.TryGetValue(fingerprint, out var index) && index >= from ? index : -1;
    }
}
