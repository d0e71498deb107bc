using Game.Tutorials;

namespace Game.Analytics.Counters;

/// <summary>
/// Counts gameplay events per game, per day and for all time. Nothing is counted during the tutorial. The counters are
/// saved to the preferences by <see cref="Flush"/>.
/// </summary>
public sealed class GameStatistics
{
    public enum Group
    {
        Session = 0,
        DAY = 1,
        ALL_TIME = 5,
    }

    readonly record struct GameStatisticsKey(DataKind Kind, Group Group);

    static readonly PerRun<GameStatistics> instance = new(static () => new());

    readonly Dictionary<string, int> cache = new(128);
    readonly Dictionary<GameStatisticsKey, (string key, int game)> keyCaches = new(128);
    readonly HashSet<string> obsoleteKeyCaches = [];
    double keysValidUntil;
    int newGames;

    public static GameStatistics Instance => instance.Value;

    /// <summary>The number of games started since launch. The caller that starts a game increments it.</summary>
    public static int NewGameCountInThisSession
    {
        get => Instance.newGames;
        set => Instance.newGames = value;
    }

    /// <summary>Raised for every report with its kind, the all-time total, and the report's parameter or -1.</summary>
    public event Action<DataKind, int, int>? DataEvent;

    public void Report(DataKind kind, int increment, int kindParam = -1)
    {
        if (GameTutorial.IsPlayingTutorial)
            return;
        var total = Record(kind, increment);
        DataEvent?.Invoke(kind, total, kindParam);
    }

    /// <summary>Passes a value that was counted elsewhere to the listeners, without storing it.</summary>
    public void NewReport(DataKind kind, int value, int kindParam = -1)
    {
        if (!GameTutorial.IsPlayingTutorial)
            DataEvent?.Invoke(kind, value, kindParam);
    }

    public int Query(Group group, DataKind kind) => Get(GetKeyFromCache(group, kind));

    int Record(DataKind kind, int increment)
    {
        // Get all keys first: counting a new game changes the session key.
        var session = GetKeyFromCache(Group.Session, kind);
        var day = GetKeyFromCache(Group.DAY, kind);
        var allTime = GetKeyFromCache(Group.ALL_TIME, kind);
        Set(session, Get(session) + increment);
        Set(day, Get(day) + increment);
        Set(allTime, Get(allTime) + increment);
        return Get(allTime);
    }

    public int Get(string key)
    {
        if (!cache.TryGetValue(key, out var value))
            cache[key] = value = App.Current.Prefs.GetInt(key);
        return value;
    }

    public void Set(string key, int value) => cache[key] = value;

    public string GetKeyFromCache(Group group, DataKind kind)
    {
        CheckKeyCache();
        var game = group == Group.Session ? Query(Group.ALL_TIME, DataKind.GAME_TIMES) : 0;
        if (keyCaches.TryGetValue(new(kind, group), out var known) && known.game == game)
            return known.key;
        var (key, obsolete) = GetKey(group, kind, game);
        keyCaches[new(kind, group)] = (key, game);
        if (obsolete != "")
            obsoleteKeyCaches.Add(obsolete);
        return key;
    }

    static (string key, string obsolete) GetKey(Group group, DataKind kind, int game)
    {
        var day = App.Current.Clock.Now.GetJulianDay();
        return group switch
        {
            Group.ALL_TIME => ($"GameStatistics-{kind}_{group}", ""),
            Group.DAY => ($"GameStatistics-{kind}_{group}_{day}", $"GameStatistics-{kind}_{group}_{day - 1}"),
            Group.Session => ($"GameStatistics-{kind}_{game}", $"GameStatistics-{kind}_{game - 1}"),
            _ => ("GameStatistics-nil", ""),
        };
    }

    // Keys are rebuilt at midnight, but the Julian day changes at noon. A session that starts in the morning therefore
    // counts its afternoon to the old day.
    void CheckKeyCache()
    {
        var clock = App.Current.Clock;
        if (clock.RealTime <= keysValidUntil)
            return;
        keyCaches.Clear();
        keysValidUntil = clock.RealTime + (TimeSpan.FromDays(1) - clock.Now.TimeOfDay).TotalSeconds;
    }

    /// <summary>Writes the counters to the preferences and deletes those of the previous game and day.</summary>
    public void Flush()
    {
        var prefs = App.Current.Prefs;
        foreach (var key in obsoleteKeyCaches)
            cache.Remove(key);
        foreach (var (key, value) in cache)
            prefs.SetInt(key, value);
        foreach (var key in obsoleteKeyCaches)
            prefs.Delete(key);
        obsoleteKeyCaches.Clear();
    }
}
