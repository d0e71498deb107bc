using Engine.Platform;

namespace Game.Platform.Crashes;

/// <summary>
/// Turns logged errors into crash reports, and holds them back until the crash service is known to be usable. Log lines
/// and that verdict come from any thread; the static members are for the game's thread.
/// </summary>
public sealed class CrashReporter
{
    public const string DEFAULT_PROPERTY = "unknown";
    const int MaxHeldReports = 65;

    static readonly PerRun<CrashReporter> instance = new(static () => new());

    readonly Log log = App.Current.Log;
    readonly PhoneClass service = App.Current.Phone.Class("CrashReporting");
    readonly Lock gate = new();
    readonly Stack<CustomException> heldReports = [];
    readonly SortedDictionary<CrashPropertyType, string> heldProperties = [];
    string? heldUserId;
    bool usable;

    public static CrashReporter Instance => instance.Value;

    public static bool IsValid() => true;

    public static void Init() => Instance.log.Written += Instance.OnReceiveLogMessage;

    /// <summary>Reports an error without logging it. What is logged is reported anyway.</summary>
    public static void Report(string condition, string stackTrace, LogLevel type) =>
        Instance.OnReceiveLogMessage(new(type, condition, stackTrace));

    /// <summary>Attaches the property to every later report.</summary>
    public static void SetCrashProperties(CrashPropertyType type, string? value)
    {
        if (type == CrashPropertyType.NONE)
            return;
        lock (Instance.gate)
        {
            Instance.heldProperties[type] = string.IsNullOrEmpty(value) ? DEFAULT_PROPERTY : value;
            Instance.AppendProperties();
        }
    }

    public static void SetUserId(string? userId)
    {
        if (string.IsNullOrEmpty(userId))
            return;
        lock (Instance.gate)
        {
            Instance.heldUserId = userId;
            Instance.AppendProperties();
        }
    }

    /// <summary>Takes the verdict on the crash service: sends what was held, newest first, or gives up for good.</summary>
    public void CheckDependencies(bool ok)
    {
        lock (gate)
        {
            usable = ok;
            if (!ok)
            {
                log.Written -= OnReceiveLogMessage;
                heldReports.Clear();
                return;
            }
            service.Method<Action<bool>>("setCollectionEnabled")(true);
            while (heldReports.TryPop(out var report))
                Send(report);
            AppendProperties();
        }
    }

    void OnReceiveLogMessage(LogLine line)
    {
        if (line.Level != LogLevel.Error || string.IsNullOrEmpty(line.Stack) || CrashNoise.Matches(line.Text))
            return;
        var report = new CustomException(line.Text, line.Stack);
        lock (gate)
            if (usable)
                Send(report);
            else if (heldReports.Count < MaxHeldReports)
                heldReports.Push(report);
    }

    void Send(CustomException report)
    {
        try
        {
            service.Method<Action<Exception>>("logException")(report);
        }
        catch (Exception e)
        {
            // Logging must never fail because of a report, and an error would come straight back here.
            log.Warn($"[CrashReporter] A report was lost: {e.Message}");
        }
    }

    void AppendProperties()
    {
        if (!usable)
            return;
        foreach (var (type, value) in heldProperties)
            service.Method<Action<string, string>>("setCustomKey")(type.ToString(), value);
        heldProperties.Clear();
        if (heldUserId != null)
            service.Method<Action<string>>("setUserId")(heldUserId);
        heldUserId = null;
    }
}
