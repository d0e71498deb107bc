namespace Game.Platform.Crashes;

/// <summary>The identifiers that crash reports carry. A value's name is its key in the report.</summary>
public enum CrashPropertyType
{
    NONE,
    LUID,
    AB_TEST_TAG,
    UUID,
}
