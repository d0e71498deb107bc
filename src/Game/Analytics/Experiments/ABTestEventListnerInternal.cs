/*
 * ABTestManager.Init binds the three Send and Set methods to the phone messages of the same names.
 * Each one drops its message unparsed when there is no listener.
 */
using System.Text.Json.Nodes;

namespace Game.Analytics.Experiments;

/// <summary>Parses the phone's JSON messages and forwards them to the event listener.</summary>
public sealed class ABTestEventListnerInternal(IABTestEventListener? listener) : IABTestEventListenerInternal
{
    public void SetListener(IABTestEventListener? value) => listener = value;

    public void SendEvent(string jsonWithEventNameKey)
    {
        if (listener == null)
            return;
        var bundle = Json.ReadMap(jsonWithEventNameKey);
        // Taking the name out leaves only the event's own values in the map:
        // {"eventNameKey":"a","x":1} becomes event "a" with x = 1. A missing name is sent as an
        // empty string.
        bundle.Remove(ABTestDefine.EventNameKey, out var name);
        listener.SendEvent(name?.ToString() ?? "", bundle);
    }

    public void SetUserProperty(string jsonKeyValue)
    {
        if (listener == null)
            return;
        // The text has to be a JSON object, since Parse throws on malformed text and AsObject on
        // other kinds of value.
        var pair = JsonNode.Parse(jsonKeyValue)!.AsObject();
        listener.SetUserProperty(
            pair.GetString(ABTestDefine.UserPropertyKey, ""),
            pair.GetString(ABTestDefine.UserPropertyValue, "")
        );
    }

    public void SetEventProperty(string jsonKeyValue)
    {
        if (listener == null)
            return;
        var pair = JsonNode.Parse(jsonKeyValue)!.AsObject();
        listener.SetEventProperty(
            pair.GetString(ABTestDefine.EventPropertyKey, ""),
            pair.GetString(ABTestDefine.EventPropertyValue, "")
        );
    }
}
