/*
 * Follows conversion data from the phone through AFConversionManager to its listeners, the
 * low-campaign check and the stored cache. Init reads the cache first, and the phone's answer
 * arrives with the next run of the game, so the tests look at the state before or after that run.
 */
using Game.Platform.Attribution;

namespace Tests.Platform.Attribution;

public sealed class AttributionTests : RunningGame
{
    static AFConversionManager Manager => AFConversionManager.Get();

    [Theory]
    [InlineData("""{"af_c_id":"7"}""", "7", true)]
    [InlineData("""{"af_c_id":"7","campaign_id":"8"}""", "8", false)]
    [InlineData("""{"af_c_id":"7","campaign_id":null}""", "", false)]
    [InlineData("""{"campaign_id":7}""", "", false)]
    public void A_delivery_names_the_campaign_and_is_cached(string conversion, string campaign, bool low)
    {
        // The space and the trailing comma in the list must not keep campaign 7 from matching.
        Restart("keys.lowCampaignIds=6, 7,");
        Manager.Init();
        var heard = new List<string>();
        Manager.AddListener(data => heard.Add(data.CampaignId));
        App.Phone.Send("AnalyticsEngineHelper", "OnAppsflyerConversionDataSucceed", conversion);
        Game.Run(0);
        Assert.Equal((campaign, low), (heard[^1], AFConversionManager.IsLowCampaign()));
        Assert.Equal(conversion, App.Prefs.GetText(AFConversionManager.AFConversionStorageKey));
    }

    [Theory]
    [InlineData("""{"af_status":"Non-organic"}""", "Non-organic")]
    [InlineData("[1", "")]
    [InlineData("", "")]
    public void The_cache_serves_until_the_phone_answers(string cache, string status)
    {
        App.Prefs.SetText(AFConversionManager.AFConversionStorageKey, cache);
        Manager.Init();
        // Nothing has run since Init, so this is the cached status; unreadable or empty text
        // yields empty fields instead of an exception.
        Assert.Equal(new(status, "", ""), Manager.AfData);
        Game.Run(0);
        Assert.Equal("Organic", Manager.AfData!.AfStatus);
    }
}
