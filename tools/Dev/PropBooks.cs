using Device.Analytics;

namespace Dev;

/// <summary>Sums the rotate items and magnets that the game reports as gained and spent, over all its runs.</summary>
sealed class PropBooks
{
    readonly Dictionary<string, int> counts = new() { ["rotate"] = 0, ["magnet"] = 0 };
    AnalyticsEvent? lastRead;

    /// <summary>Raised for each reported use, also of keys, with the name of what was used.</summary>
    public event Action<string>? Used;

    public int this[string prop]
    {
        get => counts[prop];
        set => counts[prop] = value;
    }

    /// <summary>Enters what was reported since the last call. Call it before each end of a run.</summary>
    public void Read()
    {
        var sent = AnalyticsService.Instance.Sent.ToList();
        foreach (var report in sent.Skip(sent.FindLastIndex(each => ReferenceEquals(each, lastRead)) + 1))
            if (report.Name is "prop_get" or "prop_use")
                Enter(report.Pairs.ToDictionary(), isGain: report.Name == "prop_get");
        lastRead = sent.LastOrDefault();
    }

    void Enter(Dictionary<string, object> report, bool isGain)
    {
        var prop = (string)report["prop_name"];
        var count = (int)report["prop_num"];
        if (!isGain && count > 0)
            Used?.Invoke(prop);
        if (!counts.ContainsKey(prop))
            return;
        // The guide's magnet is lent: a guide that is broken off gives the same one again.
        if (isGain && prop == "magnet" && report["source"] is "0")
            counts[prop] = 1;
        else
            counts[prop] += isGain ? count : -count;
    }
}
