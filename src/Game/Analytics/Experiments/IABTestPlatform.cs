namespace Game.Analytics.Experiments;

/// <summary>The service that assigns this install to a group and supplies the group's values.</summary>
public interface IABTestPlatform
{
    /// <summary>May finish later: the values are ready when <see cref="ABTestManager.IsInited"/> is true.</summary>
    void Init(ABTestSettings settings);
    void Release();
    void MigrateData(string jsonText);
    bool SetAfParams(string afStatus, string mediaSource, string campaignId);
    string? GetStainedTag();
    string? GetAllTag();
    bool StainExperiment(string experiment);
    object? GetExperimentValue(string experiment);
    Dictionary<string, object?> GetAllExperiments();
    string GetGroupId();
    void SetGroupId(string groupId);
    void SetCountry(string country);
    string GetCountry();
}
