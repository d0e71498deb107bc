/*
 * Puts a common prefix before analytics messages and hands them to the app's log. The debug flag
 * gates Log but not LogError.
 */
namespace Game.Analytics.Bridge;

/// <summary>The analytics log. Outside debug mode only errors are written.</summary>
public static class AnalyticsLog
{
    const string Prefix = "[OskaroAnalytics] ";

    sealed class Memory
    {
        /// <summary>
        /// Starts as false, so Log stays silent until SetDebug(true) is called.
        /// </summary>
        public bool IsDebug;
    }

    static readonly PerRun<Memory> run = new(static () => new());

    public static bool GetDebug() => run.Value.IsDebug;

    public static void SetDebug(bool isDebug) => run.Value.IsDebug = isDebug;

    public static void Log(string msg)
    {
        if (GetDebug())
            App.Current.Log.Info(Prefix + msg);
    }

    public static void LogError(string msg) => App.Current.Log.Error(Prefix + msg);
}
