namespace Game.Analytics.Experiments;

/// <summary>Who puts this install into a group and knows what the group gets.</summary>
public interface IABTestPlatform
{
    /// <summary>The values can be read once the manager has been told the result.</summary>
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
