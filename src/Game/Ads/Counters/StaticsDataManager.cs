/*
 * Keeps ad counts in memory and persists them to one JSON file. Waking loads the file and turns
 * the periods, and each day change turns them again; reports then raise counts under prefixed
 * keys. Changes reach the disk only through Save, which relies on the dirty flag.
 */
namespace Game.Ads.Counters;

/// <summary>Counts the interstitials and the requests for videos, by position and period.</summary>
public sealed class StaticsDataManager : Manager<StaticsDataManager>
{
    /// <summary>
    /// The numeric values index SessionData's tables, so reordering these members means reordering
    /// that array.
    /// </summary>
    public enum Session
    {
        Day,
        Week,
        Month,
        Year,
        All,
    }

    public const string FileName = "statics_ad.json";

    StaticsData data = new();
    bool dirty;

    protected override void OnWake()
    {
        Load();
        EventBus.Register(this, TimeManager.DAY_CHANGED, _ => Refresh());
    }

    public void Clear() => EventBus.Unregister(this);

    public void Load()
    {
        // A load that yields null starts from empty counts. Refresh then sets dirty, so the next
        // Save writes even if nothing was reported.
        data = Json.Load<StaticsData>(FileName) ?? new();
        Refresh();
    }

    public void Save()
    {
        if (!dirty)
            return;
        dirty = false;
        Json.Save(FileName, data);
    }

    public void Refresh()
    {
        data.showData.TurnTo(App.Clock.Now);
        dirty = true;
    }

    public static string GetInterKey(string position) => "inter_" + position;

    public static string GetVideoKey(string position) => "video_" + position;

    public void ReportInter(string position)
    {
        Report(GetInterKey(position));
        dirty = true;
    }

    public void ReportVideo(string position)
    {
        Report(GetVideoKey(position));
        dirty = true;
    }

    /// <summary>Counts without asking for a save.</summary>
    public void Report(string key) => data.showData.Count(key);

    public int QueryInter(Session session, string position) => Query(session, GetInterKey(position));

    public int QueryVideo(Session session, string position) => Query(session, GetVideoKey(position));

    /// <summary>
    /// An unknown session or a key not yet counted reads as 0.
    /// </summary>
    public int Query(Session session, string key) => data.showData.GetQuery(session)?.GetValueOrDefault(key) ?? 0;
}
