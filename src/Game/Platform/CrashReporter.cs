namespace Game.Platform;

public enum CrashPropertyType
{
    NONE,
    LUID,
    AB_TEST_TAG,
    UUID,
}

[Unbuilt]
public static class CrashReporter
{
    public static void Init() { }

    /// <summary>Attaches the property to every later report.</summary>
    public static void SetCrashProperties(CrashPropertyType type, string value) { }

    /// <summary>Reports an error that was caught and that the game survives.</summary>
    public static void Report(string condition, string stackTrace, LogLevel type)
    {
        if (type == LogLevel.Error)
            App.Current.Log.Error(condition, stackTrace);
    }
}
