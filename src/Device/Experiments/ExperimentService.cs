using System.Globalization;
using System.Text.Json.Nodes;

namespace Device.Experiments;

/// <summary>
/// Puts the install into a group for good and knows what the group gets. In <c>content/experiments.json</c> a plain value is for everybody;
/// a list is dealt out to the groups in turn.
/// </summary>
public sealed class ExperimentService : Manager<ExperimentService>
{
    const int Groups = 1_000_000_000;
    const string GroupKey = "phone-group";
const string CountryKey = "phone-country";

    readonly SortedSet<string> met = [];
    JsonObject experiments = [];

    protected override void OnWake()
    {
        experiments = Load(Path.Combine(App.Setup.ContentFolder, "experiments.json"));
        App.Phone.Add(new("com.harvolt.engine.abtest.AbTestBridge")
        {
            ["init"] = (string settings) => App.Phone.Send("ABTestManager", "OnInitResult", "false"),
            ["mergeData"] = TakeOver,
            ["setAfParams"] = (string status, string source, string campaign) => { },
            ["getDyeingTag"] = () => Tag(met),
            ["getAllTag"] = () => Tag(experiments.Select(static e => e.Key)),
            ["dyeingTag"] = (string experiment) => { met.Add(experiment); },
            ["getExperimentValue"] = (string experiment) => ValueOf(experiment)?.ToString(),
            ["getAbTestData"] = () => new JsonObject(experiments.Select(e => KeyValuePair.Create(e.Key, ValueOf(e.Key)?.DeepClone()))).ToJsonString(),
            ["getGroupId"] = Group,
            ["setGroupId"] = (string group) => App.Prefs.SetText(GroupKey, group),
            ["getCountry"] = () => App.Prefs.GetText(CountryKey, App.Device.Country),
            ["setCountry"] = (string country) => App.Prefs.SetText(CountryKey, country),
        });
    }

    JsonObject Load(string path)
    {
        if (File.Exists(path)) return JsonNode.Parse(File.ReadAllBytes(path))!.AsObject();
        App.Log.Warn($"[Experiments] {path} is missing: every experiment has its default.");
        return [];
    }

    string Group()
    {
        if (!App.Prefs.Has(GroupKey)) App.Prefs.SetInt(GroupKey, App.Sparks.Next(Groups));
        return App.Prefs.GetText(GroupKey);
    }

    // The group that an older version of the game was in.
    void TakeOver(string old)
    {
        if (JsonNode.Parse(old)?["groupId"]?.ToString() is { } group) App.Prefs.SetText(GroupKey, group);
    }

    JsonNode? ValueOf(string experiment)
    {
        if (experiments[experiment] is not JsonArray shares) return experiments[experiment];
        return shares[ulong.TryParse(Group(), CultureInfo.InvariantCulture, out var group) ? (int)(group % (ulong)shares.Count) : 0];
    }

    string Tag(IEnumerable<string> names) => string.Join(',', names.Select(name => $"{name}:{ValueOf(name)}"));
}
