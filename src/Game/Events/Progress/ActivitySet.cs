using static Game.Foundation.VersionTools;

namespace Game.Events.Progress;

/// <summary>One of a pack's sets of levels, with the players that it is meant for.</summary>
public sealed class ActivitySet
{
    public int id;
    public int is_default;

    /// <summary>The level, counted from 1, whose wins over all events are compared with the two counts.</summary>
    public int level_index;
    public int level_count_min;

    /// <summary>Exclusive; 0 for no bound.</summary>
    public int level_count_max;
    public string min_version = "";

    /// <summary>Exclusive; empty or "-1" for no bound.</summary>
    public string max_version = "";

    /// <summary>A player keeps the set chosen before. A new one gets the first that fits, else the default.</summary>
    public static ActivitySet? GetActivitySet(
        IEnumerable<ActivitySet> sets,
        int setId,
        IReadOnlyDictionary<int, int> levelCounts
    )
    {
        if (setId > 0)
            return sets.FirstOrDefault(set => set.id == setId);
        ActivitySet? defaultSet = null;
        foreach (var set in sets)
        {
            if (set.is_default > 0)
                defaultSet = set;
            if (set.FitsWins(levelCounts) && set.FitsVersion(new(App.Current.Setup.Version)))
                return setId == 0 ? defaultSet : set;
        }
        return defaultSet;
    }

    bool FitsWins(IReadOnlyDictionary<int, int> levelCounts)
    {
        var wins = levelCounts.GetValueOrDefault(level_index - 1);
        return level_index <= 1 || wins >= level_count_min && (level_count_max <= 0 || wins < level_count_max);
    }

    bool FitsVersion(GameVersion version) =>
        IsSameOrLater(version, new(min_version))
        && (max_version is "" or "-1" || !IsSameOrLater(version, new(max_version)));
}
