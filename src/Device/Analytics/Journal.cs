/*
 * Turns an event into one JSON line and appends it to a file under a limit of 4 MiB, taking the
 * receivers from the event's bit mask and naming each value's type beside it.
 */
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Device.Analytics;

/// <summary>
/// Appends each event to a file as one line of JSON:
/// <code>{"at":"2026-05-14 09:12:40","event":"row_crush","pairs":[["crush_num","int",3]],"to":["Firebase"]}</code>
/// </summary>
static class Journal
{
    const string FileName = "analytics.jsonl";
    const int MaxBytes = 4 << 20;

    /// <summary>
    /// The named literals let a pair hold NaN or an infinity, which the serializer would otherwise
    /// reject with an exception.
    /// </summary>
    static readonly JsonSerializerOptions jsonOptions = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    public static void Write(FileStore files, AnalyticsEvent e)
    {
        var line = JsonSerializer.Serialize(
            new
            {
                at = e.Time.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture),
                @event = e.Name,
                pairs = e.Pairs.Select(static pair => new[] { pair.key, TypeNameOf(pair.value), pair.value }),
                to = e.ReceiverNames,
            },
            jsonOptions
        );
        files.Append(FileName, Encoding.UTF8.GetBytes(line + "\n"), MaxBytes);
    }

    /// <summary>
    /// JSON writes the float 3 and the int 3 alike, so the name keeps them apart for a reader.
    /// </summary>
    static string TypeNameOf(object value) =>
        value switch
        {
            int => "int",
            float => "float",
            double => "double",
            bool => "bool",
            _ => "string",
        };
}
