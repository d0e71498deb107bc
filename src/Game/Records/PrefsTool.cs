namespace Game.Records;

/// <summary>Reads and writes preferences; the type of the value picks the overload.</summary>
public static class PrefsTool
{
    static Prefs Prefs => App.Current.Prefs;

    public static bool HaveKey(string key) => Prefs.Has(key);

    public static int GetKey(string key, int defaultValue) => Prefs.GetInt(key, defaultValue);

    /// <summary>A negative count is damage and gives the default.</summary>
    public static int GetCount(string key, int defaultValue = 0) => Prefs.GetCount(key, defaultValue);

    public static long GetKey(string key, long defaultValue) => Prefs.GetLong(key, defaultValue);

    public static string GetKey(string key, string defaultValue) => Prefs.GetText(key, defaultValue);

    public static void SetKey(string key, int value) => Prefs.SetInt(key, value);

    public static void SetKey(string key, long value) => Prefs.SetLong(key, value);

    public static void SetKey(string key, string value) => Prefs.SetText(key, value);
}
