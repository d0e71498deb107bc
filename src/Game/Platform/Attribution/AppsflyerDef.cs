namespace Game.Platform.Attribution;

public static class AppsflyerDef
{
    /// <summary>The campaigns whose players see ads from their first game on.</summary>
    public static string[] LowCampaignId =>
        App.Current.Settings.Keys.LowCampaignIds.Split(
            ',',
            StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries
        );
}
