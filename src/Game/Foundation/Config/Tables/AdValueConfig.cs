/*
 * Answers what an ad is worth from two lookups, one by placement and country and one by placement
 * alone. Create fills both through SetValues, from the experiment's JSON or else from the binary
 * table, and must run before the getters can find anything. GetAdValue tries the country first and
 * then the default, and ValueFor picks the number for the platform.
 */
namespace Game.Foundation.Config.Tables;

/// <summary>The value of an ad by placement and, where it is known, by country.</summary>
public static class AdValueConfig
{
    const string ConfigPath = "GameConfig/ad_value";

    sealed class Values
    {
        public readonly Dictionary<string, Dictionary<string, AdValueConfigValueData>> ByCountry = [];
        public readonly Dictionary<string, AdValueConfigValueData> Default = [];
    }

    static readonly PerRun<Values> values = new(() => new());

    /// <summary>Loads the values from the experiment if it has any, else from the table.</summary>
    public static void Create()
    {
        if (!TryInitWithAbTestData())
            InitWithLocalData();
    }

    /// <summary>
    /// False both when there is no JSON and when it cannot be used, so that Create turns to the
    /// table in either case.
    /// </summary>
    public static bool TryInitWithAbTestData() =>
        FoundationHost.Current.AdValueOverride is { Length: > 0 } json && ParseAbTestData(json);

    public static void InitWithLocalData() => SetValues(ConfigLoadManager.LoadConfig<AdValueConfigData>(ConfigPath));

    public static bool ParseAbTestData(string json)
    {
        // A failure is logged and returned as false, because bad experiment data must not stop the
        // start of the game.
        try
        {
            SetValues(Json.Read<AdValueConfigData>(json)!);
            return true;
        }
        catch (Exception e)
        {
            D.Error("AdValueConfig Parse Failure, Exception:{0}\n json:{1}", e.Message, json);
            return false;
        }
    }

    /// <summary>Returns 0 for an unknown placement.</summary>
    public static float GetAdValue(string position, string country, string platform)
    {
        if (!values.Value.ByCountry.TryGetValue(position, out var countries))
            return 0;
        // A placement that has country entries, but none for this country, gets its default, or 0
        // if it has none.
        return countries.TryGetValue(country, out var value)
            ? ValueFor(platform, value)
            : GetDefaultAdValue(position, platform);
    }

    public static float GetDefaultAdValue(string position, string platform) =>
        values.Value.Default.TryGetValue(position, out var value) ? ValueFor(platform, value) : 0;

    /// <summary>
    /// The comparison is exact and respects case.
    /// </summary>
    static float ValueFor(string platform, AdValueConfigValueData value) =>
        platform == "facebook" ? value.facebook : value.others;

    static void SetValues(AdValueConfigData data)
    {
        var byCountry = values.Value.ByCountry;
        var byDefault = values.Value.Default;
        // The same dictionaries are refilled, so entries of an earlier load must go first.
        byCountry.Clear();
        byDefault.Clear();
        foreach (var item in data.config ?? [])
        foreach (var position in item.position)
        {
            // Several items may name one placement, so their countries are gathered in one map. If
            // two items give the same placement and country, the later value wins.
            if (!byCountry.TryGetValue(position, out var countries))
                byCountry.Add(position, countries = []);
            foreach (var country in item.countries)
                countries[country] = item.value;
        }
        foreach (var item in data.@default ?? [])
        foreach (var position in item.position)
            byDefault[position] = item.value;
    }
}
