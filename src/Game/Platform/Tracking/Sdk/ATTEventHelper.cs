/*
 * Relays events and user properties to one delegate each; a plain assignment replaces the earlier
 * listener, and a call made while none is set is dropped.
 */
namespace Game.Platform.Tracking.Sdk;

/// <summary>Hands the tracking prompt's analytics to whoever listens.</summary>
public sealed class ATTEventHelper : Manager<ATTEventHelper>
{
    public Action<string?, Dictionary<string, object?>?>? EventListener { get; set; }
    public Action<string?, string?>? UserPropertiesListener { get; set; }

    public void SendEvent(string? name, Dictionary<string, object?>? members) => EventListener?.Invoke(name, members);

    public void SetUserProperty(string? name, string? value) => UserPropertiesListener?.Invoke(name, value);
}
