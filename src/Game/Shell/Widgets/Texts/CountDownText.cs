namespace Game.Shell.Widgets.Texts;

/// <summary>
/// Writes the remaining time into its text at intervals. When the time is up, the last text stays, unless it is older
/// than one interval: the time runs on while the game does not.
/// </summary>
public sealed class CountDownText : Component
{
    Func<float, string>? textGetter;
    float duration;
    long endTime;
    float shown;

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
        shown = Left;
        ((Text)Node).Value = textGetter?.Invoke(shown) ?? "";
    }

    protected override void OnUpdate()
    {
        var left = Left;
        if (Math.Abs(shown - left) >= duration && (left >= 0 || shown >= duration))
            Refresh();
    }
}
