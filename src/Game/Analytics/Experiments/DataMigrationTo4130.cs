using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Analytics.Experiments;

/// <summary>Hands the group and the values that an older version kept to the phone, once.</summary>
public static class DataMigrationTo4130
{
    public static void MigrateData(IABTestPlatform platform)
    {
        var files = App.Current.Files;
        var prefs = App.Current.Prefs;
        var values = files.Read(ABTestDefine.LocalCacheConfigName, static bytes => JsonNode.Parse(bytes)!.AsObject());
        if (prefs.Has(ABTestDefine.PlayerGroupIdKey))
            (values ??= [])["groupId"] = prefs
                .GetInt(ABTestDefine.PlayerGroupIdKey)
                .ToString(CultureInfo.InvariantCulture);
        if (values == null)
            return;
        platform.MigrateData(values.ToJsonString());

        // Only now: a start that ends before the phone has them tries again.
        prefs.Delete(ABTestDefine.PlayerGroupIdKey);
        File.Delete(files.PathOf(ABTestDefine.LocalCacheConfigName));
    }
}
