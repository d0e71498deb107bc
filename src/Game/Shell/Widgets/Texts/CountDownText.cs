namespace Game.Shell.Widgets.Texts;

/// <summary>Writes the remaining time into its text at intervals. When the time is up, the last text stays.</summary>
public sealed class CountDownText : Component
{
    Func<float, string>? textGetter;
    float duration;
    long endTime;
    double nextCheck;

    float Left => TimeUtils.GetLeftTimeToSeconds(endTime);

    public CountDownText SetActive(bool active)
    {
        Enabled = active;
        return this;
    }

    /// <summary>Sets the function that formats the remaining seconds.</summary>
    public CountDownText SetTextGetter(Func<float, string>? textGetter)
    {
        this.textGetter = textGetter;
        return this;
    }

    /// <param name="left">The end, in milliseconds since 1970.</param>
    /// <param name="duration">Seconds between updates.</param>
    public CountDownText SetCountInfo(long left, float duration)
    {
        endTime = left;
        this.duration = duration;
        Refresh();
        return this;
    }

    void Refresh()
    {
        nextCheck = App.Clock.Time + duration;
        ((Text)Node).Value = textGetter?.Invoke(Left) ?? "";
    }

    protected override void OnUpdate()
    {
        if (App.Clock.Time >= nextCheck && Left >= 0)
            Refresh();
    }
}
