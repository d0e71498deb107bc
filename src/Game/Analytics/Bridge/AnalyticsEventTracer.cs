/*
 * Follows each event from BeginTransaction through AddEventPair to Send, tied together by the
 * transaction id. Between these calls, Events holds the open event's log line and parameter count;
 * Send removes the entry and writes the line. User properties are checked separately, and their
 * distinct names are remembered for the run. A broken limit ends in LogErrorInfo, which throws or
 * logs as Init has set.
 */
using System.Text;

namespace Game.Analytics.Bridge;

/// <summary>
/// In debug mode, checks every event and property against the receivers' limits and logs each event. It only reports,
/// and never changes what is sent.
/// </summary>
public static class AnalyticsEventTracer
{
    const int MaxUserProperties = 22;

    sealed class EventContainer(string eventName)
    {
        /// <summary>
        /// Grows with each parameter, so an event "win" with one pair ends as
        /// "[Analyze:win][score:5]=&gt; [Firebase]".
        /// </summary>
        readonly StringBuilder line = new($"[Analyze:{eventName}]");

        public string EventName => eventName;
        public int ParamCount { get; private set; }

        public void AddParam(string? key, string? value)
        {
            line.Append($"[{key}:{value}]");
            // Counts calls, not distinct keys: the same key added twice counts as two.
            ParamCount++;
        }

        public string Send(AnalyticsPlatform platform) => line.Append($"=> [{platform}]").ToString();
    }

    sealed class Memory
    {
        public readonly Dictionary<long, EventContainer> Events = [];
        public readonly HashSet<string> Properties = [];
        public bool ExceptionWhenError;
    }

    static readonly PerRun<Memory> run = new(static () => new());
    static Dictionary<long, EventContainer> Events => run.Value.Events;

    public static void Init(bool exceptionWhenError) => run.Value.ExceptionWhenError = exceptionWhenError;

    public static void BeginTransaction(string? name, long id)
    {
        CheckEventName(name);
        // If the id is already open, the first event stays and later pairs are added to it. This
        // error is only logged, even when failed checks throw.
        if (!Events.TryAdd(id, new(name ?? "")))
            AnalyticsLog.LogError("Error in begin transaction exist [TransactionId] = " + id);
    }

    public static void AddEventPair(long id, string? key, string? value, bool isStringValue)
    {
        // Pairs for an id that was not begun here, or was already sent, are ignored without a
        // message.
        if (!Events.TryGetValue(id, out var container))
            return;
        CheckParamName(container.EventName, key);
        // Only text has a length limit: 100 characters pass and 101 are reported. A null value
        // passes, since its comparison is false.
        if (isStringValue && value?.Length > 100)
            LogErrorInfo($"event param value too long, more than 100:\n{container.EventName}\n {key}\n {value}");
        container.AddParam(key, value);
    }

    public static void Send(long id, AnalyticsPlatform platform)
    {
        // Taking the event out here keeps Events from growing and lets the id be begun again.
        if (!Events.Remove(id, out var container))
            return;
        // Checked at the end, when the count is final; 25 parameters pass and 26 are reported.
        if (container.ParamCount > 25)
            LogErrorInfo("event has more than 25 params:" + container.EventName);
        AnalyticsLog.Log(container.Send(platform));
    }

    public static void SetUserProperty(string? key, string? value)
    {
        CheckPropertyName(key);
        if (value?.Length > 36)
            LogErrorInfo($"user property value is too long:[{key}][{value}]");
        // A set counts each name once, so giving a known property a new value does not bring the
        // limit closer.
        run.Value.Properties.Add(key ?? "");
        if (run.Value.Properties.Count > MaxUserProperties)
            LogErrorInfo("user property reach max count >>>> 25");
        AnalyticsLog.Log($"set user property:[{key}][{value}]");
    }

    public static void InvokeHarvoltIdFetched(string id) => AnalyticsLog.Log("fetch harvoltId = " + id);

    static void CheckEventName(string? name)
    {
        if (string.IsNullOrEmpty(name))
        {
            LogErrorInfo("event name null:");
            return;
        }
        // Lengths from 2 to 40 pass. When errors are only logged, the checks go on, so one name
        // can cause several messages.
        if (name.Length < 2)
            LogErrorInfo("event name too short, less than 2:" + name);
        if (name.Length > 40)
            LogErrorInfo("event name too long, more than 40:" + name);
        CheckCharacters(
            name,
            "event name start with invalid character:" + name,
            "event name has invalid character:" + name
        );
    }

    static void CheckParamName(string eventName, string? name)
    {
        if (string.IsNullOrEmpty(name))
        {
            LogErrorInfo("empty event param name:" + eventName);
            return;
        }
        if (name.Length < 2)
            LogErrorInfo($"event param name too short, less than 2:{eventName}-{name}");
        if (name.Length > 40)
            LogErrorInfo($"event param name too long, more than 40:{eventName}-{name}");
        CheckCharacters(
            name,
            $"event param name starts with invalid character:{eventName}  {name}",
            $"event param name has invalid character:{eventName}  {name}"
        );
    }

    static void CheckPropertyName(string? name)
    {
        if (string.IsNullOrEmpty(name))
        {
            LogErrorInfo("empty user property name");
            return;
        }
        if (name.Length > 24)
            LogErrorInfo("user property name is too long:" + name);
        CheckCharacters(
            name,
            "user property name start with invalid character:" + name,
            "user property name has invalid character:" + name
        );
    }

    /// <summary>
    /// The name must not be empty, or name[0] would throw; the callers return early for that case.
    /// </summary>
    static void CheckCharacters(string name, string wrongStart, string wrongCharacter)
    {
        if (!IsFirstCharacterValid(name[0]))
            LogErrorInfo(wrongStart);
        // Logs once for each bad character, so "a-b-c" gives two messages. "9lives" fails only the
        // start check, since digits are allowed later, while "-ab" fails both.
        foreach (var c in name)
            if (!IsCharacterValid(c))
                LogErrorInfo(wrongCharacter);
    }

    /// <summary>
    /// Only ASCII letters count, so "é" is refused here and in IsCharacterValid.
    /// </summary>
    public static bool IsFirstCharacterValid(char c) => char.IsAsciiLetter(c) || c == '_';

    public static bool IsCharacterValid(char c) => char.IsAsciiLetterOrDigit(c) || c == '_';

    static void LogErrorInfo(string info)
    {
        // Throwing ends the caller at the first failed check, so its remaining steps, such as
        // adding the parameter or logging the event, do not run.
        if (run.Value.ExceptionWhenError)
            throw new InvalidOperationException(info);
        App.Current.Log.Error(info);
    }
}
