/*
 * Keeps one replaceable listener and forwards events and properties to it. While it is null, as it
 * is until SetEventListener supplies one, both are dropped silently.
 */
using System.Runtime.CompilerServices;

namespace Game.Ads.Sdk;

/// <summary>Relays the SDK's analytics to the game's listener, if there is one.</summary>
public static class AdEventHelper
{
    /// <summary>
    /// The box gives the per-run value a slot that can be reassigned.
    /// </summary>
    static readonly PerRun<StrongBox<IEventListener?>> listener = new(static () => new());

    static IEventListener? Listener => listener.Value.Value;

    public static void SetEventListener(IEventListener? eventListener) => listener.Value.Value = eventListener;

    public static bool IsActive() => Listener != null;

    public static void SendEvent(string eventName, Dictionary<string, object?> dictionary) =>
        Listener?.SendEvent(eventName, dictionary);

    public static void SetEventProperty(string key, string value) => Listener?.SetEventProperty(key, value);
}
