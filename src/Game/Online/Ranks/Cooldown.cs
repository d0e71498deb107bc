namespace Game.Online.Ranks;

/// <summary>Lets something happen at most once in a span of real time.</summary>
sealed class Cooldown(float seconds)
{
    double readyAt;

    /// <summary>Returns false while the previous start is too recent.</summary>
    public bool TryStart()
    {
        var now = App.Current.Clock.RealTime;
        if (readyAt > now)
            return false;
        readyAt = now + seconds;
        return true;
    }

    public void Reset() => readyAt = 0;
}
