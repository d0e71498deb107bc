using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Analytics.Experiments;

/// <summary>Hands the group and the values that an older version kept to the phone, once.</summary>
public static class DataMigrationTo4130
{
    public static void MigrateData(IABTestPlatform platform)
    {
        var app = App.Current;
        var cache = app.Files.PathOf(ABTestDefine.LocalCacheConfigName);
        var hasGroup = app.Prefs.Has(ABTestDefine.PlayerGroupIdKey);
        var group = hasGroup ? app.Prefs.GetInt(ABTestDefine.PlayerGroupIdKey) : -1;
        var values = ReadCache(cache);

        if (group >= 0) (values ??= [])["groupId"] = group.ToString(CultureInfo.InvariantCulture);
        if (values != null) platform.MigrateData(values.ToJsonString());

        // Only now: a start that ends before the phone has them tries again.
        if (hasGroup) app.Prefs.Delete(ABTestDefine.PlayerGroupIdKey);
        if (values != null) File.Delete(cache);
    }

    static JsonObject? ReadCache(string path)
    {
        if (!File.Exists(path)) return null;
        try { return JsonNode.Parse(File.ReadAllText(path)) as JsonObject; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            App.Current.Log.Warn($"[ABTestLib]::The old values in {path} could not be read: {e.Message}");
            return null;
        }
    }
}
