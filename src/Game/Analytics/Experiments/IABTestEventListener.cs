namespace Game.Analytics.Experiments;

/// <summary>Forwards the experiment service's events and properties to the game's analytics.</summary>
public interface IABTestEventListener
{
    void SendEvent(string name, Dictionary<string, object?> bundle);
    void SetUserProperty(string key, string value);
    void SetEventProperty(string key, string value);
}
