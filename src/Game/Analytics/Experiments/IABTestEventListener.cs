namespace Game.Analytics.Experiments;

/// <summary>Forwards the experiment service's events and properties to the game's analytics.</summary>
public interface IABTestEventListener
{
    void SendEvent(string name, Dictionary<string, object?> bundle);
    void SetUserProperty(string key, string value);
    void SetEventProperty(string key, string value);
}

/// <summary>The same reports as the phone sends them, as JSON.</summary>
public interface IABTestEventListenerInternal
{
    void SendEvent(string jsonWithEventNameKey);
    void SetUserProperty(string jsonKeyValue);
    void SetEventProperty(string jsonKeyValue);
}
