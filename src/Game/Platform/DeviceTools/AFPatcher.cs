/*
 * Offers two routes to the phone's patcher class. One builds an event in steps, BeginEvent, then
 * Append for each value, then Send; the other passes everything in a single sendJson call. The
 * event under construction is not kept here.
 */
using System.Globalization;
using System.Text;
using Engine.Platform;

namespace Game.Platform.DeviceTools;

/// <summary>Sends events straight to the attribution service, value by value or all at once.</summary>
public static class AFPatcher
{
    public const string Spliter = ";\n";

    static PhoneClass Patcher => App.Current.Phone.Class("com.quindle.afpatcher.AFPatcher");

    public static void BeginEvent(string eventName) => Patcher.Method<Action<string>>("beginEvent")(eventName);

    public static void Append(string key, string value) => AppendValue(key, value);

    public static void Append(string key, int value) => AppendValue(key, value);

    public static void Append(string key, long value) => AppendValue(key, value);

    public static void Append(string key, float value) => AppendValue(key, value);

    public static void Append(string key, double value) => AppendValue(key, value);

    public static void Append(string key, bool value) => AppendValue(key, value);

    /// <summary>
    /// Passes the value as an object, so one phone method serves all the overloads and the value
    /// keeps its own type.
    /// </summary>
    static void AppendValue(string key, object value) => Patcher.Method<Action<string, object>>("append")(key, value);

    public static void Send() => Patcher.Method<Action>("send")();

    public static void SendJson(string json) => CallSendJson(json);

    /// <summary>Each value travels as three fields: its key, its text and the name of its type.</summary>
    public static void SendEvent(string name, Dictionary<string, object>? values)
    {
        // An entry "level" with the int 3 becomes "level;\n3;\nInt32;\n". The invariant culture
        // keeps 1.5 from turning into 1,5 on some phones. Values must not be null, as their type
        // is read; a null dictionary sends an empty text.
        var text = new StringBuilder();
        foreach (var (key, value) in values ?? [])
            text.Append(CultureInfo.InvariantCulture, $"{key}{Spliter}{value}{Spliter}{value.GetType().Name}{Spliter}");
        CallSendJson(name, text.ToString());
    }

    /// <summary>
    /// The array holds one element from SendJson and two, name and text, from SendEvent.
    /// </summary>
    static void CallSendJson(params string[] arguments) => Patcher.Method<Action<string[]>>("sendJson")(arguments);
}
