/*
 * Loads the experiments once at wake and answers the bridge from them and from a group number kept
 * in the preferences. ValueOf is the centre: single values, the JSON of all values and both tags
 * go through it, so they agree on the variant. The group is drawn when it is first needed, unless
 * setGroupId or mergeData has stored one before.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Device.Experiments;

/// <summary>
/// Assigns the install to a permanent group and serves that group's experiment values. In
/// <c>content/experiments.json</c> a plain value applies to every group; a list is spread over the groups in turn.
/// </summary>
public sealed class ExperimentService : Manager<ExperimentService>
{
    const int GroupCount = 1_000_000_000;
    const string GroupKey = "group";
    const string CountryKey = "country";

    /// <summary>
    /// A set, so an experiment marked twice appears once in the tag.
    /// </summary>
    readonly SortedSet<string> exposed = [];
    JsonObject experiments = [];

    protected override void OnWake()
    {
        // Loaded before the class is registered, so no call from the game meets the empty initial
        // object.
        experiments = Load(Path.Combine(App.Setup.ContentFolder, "experiments.json"));
        App.Phone.Add(
            new("com.harvolt.engine.abtest.AbTestBridge")
            {
                ["init"] = (string settings) => App.Phone.Send("ABTestManager", "OnInitResult", "false"),
                ["mergeData"] = MergeOldData,
                ["setAfParams"] = (string status, string source, string campaign) => { },
                ["getDyeingTag"] = () => Tag(exposed),
                ["getAllTag"] = () => Tag(experiments.Select(static e => e.Key)),
                ["dyeingTag"] = MarkExposed,
                ["getExperimentValue"] = (string experiment) => ValueOf(experiment)?.ToString(),
                ["getAbTestData"] = AllValuesAsJson,
                ["getGroupId"] = GetOrCreateGroup,
                ["setGroupId"] = (string group) => App.DevicePrefs.SetText(GroupKey, group),
                ["getCountry"] = () => App.DevicePrefs.GetText(CountryKey, App.Device.Country),
                ["setCountry"] = (string country) => App.DevicePrefs.SetText(CountryKey, country),
            }
        );
    }

    JsonObject Load(string path)
    {
        if (File.Exists(path))
            return JsonNode.Parse(File.ReadAllBytes(path))!.AsObject();
        App.Log.Warn($"[Experiments] {path} is missing: every experiment has its default.");
        return [];
    }

    string GetOrCreateGroup()
    {
        // Draws from 0 to 999,999,999 only if no group is stored; drawing again would move the
        // install to other variants.
        if (!App.DevicePrefs.Has(GroupKey))
            App.DevicePrefs.SetInt(GroupKey, App.CosmeticRandom.Next(GroupCount));
        return App.DevicePrefs.GetText(GroupKey);
    }

    // Keeps the group that an older version of the game had assigned.
    void MergeOldData(string old)
    {
        // Data without a groupId leaves the present group as it is.
        if (JsonNode.Parse(old)?["groupId"]?.ToString() is { } group)
            App.DevicePrefs.SetText(GroupKey, group);
    }

    JsonNode? ValueOf(string experiment)
    {
        // A plain value is returned without drawing a group, and an unknown name gives null.
        if (experiments[experiment] is not JsonArray variants)
            return experiments[experiment];
        // A group that is not a whole number of zero or more leaves 0 here, which selects the
        // first variant.
        _ = ulong.TryParse(GetOrCreateGroup(), CultureInfo.InvariantCulture, out var group);
        // Group 7 with three variants gives 7 % 3 = 1, the second one. Changing the length or
        // order of a list therefore moves existing installs to other values. The list needs at
        // least one entry.
        return variants[(int)(group % (ulong)variants.Count)];
    }

    string AllValuesAsJson()
    {
        // Cloned because a JSON node can have only one parent, and these already belong to the
        // loaded object.
        var values = experiments.Select(e => KeyValuePair.Create(e.Key, ValueOf(e.Key)?.DeepClone()));
        return new JsonObject(values).ToJsonString();
    }

    void MarkExposed(string experiment) => exposed.Add(experiment);

    /// <summary>
    /// Joins names and values, such as "color:2,speed:5"; a name without a value ends at its colon.
    /// </summary>
    string Tag(IEnumerable<string> names) => string.Join(',', names.Select(name => $"{name}:{ValueOf(name)}"));
}
