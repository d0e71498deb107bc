namespace Game.Platform;

[Unbuilt]
public static class CrashReporter
{
    /// <summary>For a fault that was caught and that the game survives.</summary>
    public static void Report(string condition, string stackTrace, LogLevel type)
    {
        if (type == LogLevel.Error) App.Current.Log.Error(condition, stackTrace);
    }
}
