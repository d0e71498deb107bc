using Game.Analytics.Experiments;
using static Game.Foundation.VersionTools;

namespace Game.Events.Manifest;

/// <summary>Decides which entries of the manifest concern this player. It reads the clock once, at start.</summary>
public sealed class ActivitySwitchFilter
{
    /// <summary>One day in milliseconds, despite its name.</summary>
    public const long SevenDay = 86_400_000;

    Dictionary<int, ActivityOverview> overviews = [];
    long now;
    GameVersion version;

    public void Init(Dictionary<int, ActivityOverview> overviews)
    {
        this.overviews = overviews;
        now = App.Current.Clock.Now.TimestampMs();
        version = new(App.Current.Setup.Version);
    }

    /// <summary>Both bounds are inclusive.</summary>
    public bool IsVersionValid(string min, string max) =>
        IsSameOrLater(version, new(min)) && (max == "" || IsSameOrLater(new(max), version));

    public bool IsABTestParamValid(int id, string abtest)
    {
        if (abtest == "")
            return true;
        if (abtest.Trim().Split('|') is not [var name, var value, ..])
            throw new FormatException($"The condition '{abtest}' has no value.");
        return name.Trim() == "event_level_test" && ActivityManager.Instance.HasOldVersionStorage(id)
            ? value.Trim() == "0"
            : GameABTest.HasPreferenceWithValue(name, value);
    }

    public ETimeTag GetTimeTag(long start, long end) =>
        now < start - SevenDay ? ETimeTag.StandBy
        : now < start ? ETimeTag.LaunchIn7Day
        : now < end ? ETimeTag.Running
        : now < end + SevenDay ? ETimeTag.ExpiredWith1Day
        : ETimeTag.Expired;

    /// <summary>Whether the player knows the event and has not yet been told that it is over.</summary>
    public bool IsActivityPlaying(int id) =>
        overviews.GetValueOrDefault(id) is { IsTimeOverShowed: false } known && (known.IsSeen || known.HasPlayed);

    /// <summary>Of an event and the one that it overrides, returns the id of the one to leave out; else 0.</summary>
    public int GetSkippedId(ManifestEntry entry)
    {
        var (overridden, type) = entry.Override;
        var staysWithOld = type == EOverrideType.Soft && overviews.GetValueOrDefault(overridden) is { HasPlayed: true };
        return overridden != 0 && staysWithOld ? entry.Id : overridden;
    }
}
