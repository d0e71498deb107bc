namespace Game.Analytics.Bridge;

/// <summary>The phone's analytics service, as the game calls it.</summary>
public interface AnalyticsBase
{
    void SetUserProperty(string name, string value);
    void SetEventProperty(string name, string value);
    void SetLUID(string id);
    long BeginTransaction(string name);
    void AddEventPairString(long id, string key, string value);
    void AddEventPairInt(long id, string key, int value);
    void AddEventPairFloat(long id, string key, float value);
    void AddEventPairBool(long id, string key, bool value);
    void AddEventPairDouble(long id, string key, double value);
    void Send(long id, int platform);
    string GetUUID();
    string GetAfConversionData();

    /// <summary>The id comes later, as a message to the <see cref="AnalyticsEngineHelper"/>.</summary>
    void GetHarvoltId();
}
