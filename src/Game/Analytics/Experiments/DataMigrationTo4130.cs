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
        var groupId = prefs.Has(ABTestDefine.PlayerGroupIdKey) ? prefs.GetInt(ABTestDefine.PlayerGroupIdKey) : -1;
        if (groupId >= 0)
        {
            values ??= [];
            values["groupId"] = groupId.ToString(CultureInfo.InvariantCulture);
        }
        if (values != null)
            platform.MigrateData(values.ToJsonString());

        // Deleted last, so that an interrupted migration is repeated at the next launch.
        prefs.Delete(ABTestDefine.PlayerGroupIdKey);
        if (values != null)
            File.Delete(files.PathOf(ABTestDefine.LocalCacheConfigName));
    }
}
