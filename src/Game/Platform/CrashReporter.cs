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

    /// <summary>Goes with every report from now on.</summary>
    public static void SetCrashProperties(CrashPropertyType type, string value) { }

    /// <summary>For a fault that was caught and that the game survives.</summary>
    public static void Report(string condition, string stackTrace, LogLevel type)
    {
        if (type == LogLevel.Error)
            App.Current.Log.Error(condition, stackTrace);
    }
}
