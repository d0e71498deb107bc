/*
 * Answers the experiment calls locally, with fixed values. Only the group and the country are real
 * state. They are kept in the preferences, so they outlast the platform object that ABTestManager
 * drops on Release.
 */
namespace Game.Analytics.Experiments;

/// <summary>
/// The fallback without a phone service. It serves placeholders, so every experiment has its default.
/// </summary>
public sealed class ABTestEngineEditor : IABTestPlatform
{
    const string GroupIdKey = "ABTestEngineEditorGroupId";
    const string CountryKey = "ABTestEngineEditorCountry";
    const string Placeholder = "ABTest";

    /// <summary>
    /// The values are ready at once, so the flag is set before Init returns. No result message is
    /// sent, and the InitListener of the settings is not called.
    /// </summary>
    public void Init(ABTestSettings settings) => ABTestManager.Instance.IsInited = true;

    public void Release() { }

    public void MigrateData(string jsonText) { }

    public bool SetAfParams(string afStatus, string mediaSource, string campaignId) => false;

    public string GetStainedTag() => Placeholder;

    public string GetAllTag() => Placeholder;

    /// <summary>
    /// Returns false because nothing is recorded, as does SetAfParams.
    /// </summary>
    public bool StainExperiment(string experiment) => false;

    /// <summary>
    /// Returns the same text for every name, so a caller that expects a number has to handle it.
    /// </summary>
    public object GetExperimentValue(string experiment) => Placeholder;

    public Dictionary<string, object?> GetAllExperiments() =>
        new()
        {
            ["key1"] = "value1",
            ["key2"] = "value2",
            ["key3"] = "value3",
        };

    public string GetGroupId() => App.Current.Prefs.GetText(GroupIdKey);

    public void SetGroupId(string groupId) => App.Current.Prefs.SetText(GroupIdKey, groupId);

    public void SetCountry(string country) => App.Current.Prefs.SetText(CountryKey, country);

    public string GetCountry() => App.Current.Prefs.GetText(CountryKey);
}
