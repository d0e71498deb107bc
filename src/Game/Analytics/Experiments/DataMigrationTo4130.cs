using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Analytics.Experiments;

/// <summary>Moves the group and values saved by an older version to the phone's service, once.</summary>
public static class DataMigrationTo4130
{
    public static void MigrateData(IABTestPlatform platform)
    {
        var files = App.Current.Files;
        var prefs = App.Current.Prefs;
        var values = files.Read(ABTestDefine.LocalCacheConfigName, static bytes => JsonNode.Parse(bytes)!.AsObject());
        if (prefs.Has(ABTestDefine.PlayerGroupIdKey))
        {
            var groupId = prefs.GetInt(ABTestDefine.PlayerGroupIdKey);
            values ??= [];
            values["groupId"] = groupId.ToString(CultureInfo.InvariantCulture);
        }
        if (values == null)
            return;
        platform.MigrateData(values.ToJsonString());

        // Deleted last, so that an interrupted migration is repeated at the next launch.
        prefs.Delete(ABTestDefine.PlayerGroupIdKey);
        File.Delete(files.PathOf(ABTestDefine.LocalCacheConfigName));
    }
}
