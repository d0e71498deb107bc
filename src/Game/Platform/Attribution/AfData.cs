/*
 * Holds three texts of an install's attribution and builds them from the delivered key-value map.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.Platform.Attribution;

/// <summary>The attribution of an install. Unknown values are empty.</summary>
public sealed record AfData(string AfStatus, string MediaSource, string CampaignId)
{
    [return: NotNullIfNotNull(nameof(conversion))]
    public static AfData? Create(Dictionary<string, object?>? conversion)
    {
        if (conversion == null)
            return null;
        // The presence of campaign_id decides, even if its value is null; af_c_id is then not
        // consulted.
        var campaignKey = conversion.ContainsKey("campaign_id") ? "campaign_id" : "af_c_id";
        return new(TextOf("af_status"), TextOf("media_source"), TextOf(campaignKey));

        // A value that is missing, null or not a string becomes empty.
        string TextOf(string key) => conversion.GetValueOrDefault(key) as string ?? "";
    }
}
