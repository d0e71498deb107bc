using System.Globalization;
using Game.Analytics.Catalogue;
using Game.Analytics.Growth;

namespace Game.Analytics.Actions;

/// <summary>Reports an attempt to show an interstitial, whether or not one is ready.</summary>
public sealed class ActionAdtryInterstitial : Analyze
{
    public void Send(string placement, string position) =>
        SendEvent(
            "act_adtry_interstitial",
            new()
            {
                ["placement"] = placement,
                ["position"] = position,
                ["internet_status"] = InternetStatus,
            }
        );
}

/// <summary>Reports that an interstitial is ready and about to be shown.</summary>
public sealed class ActionAdtryInterstitialUnite : Analyze
{
    public void Send(string placement, string position) =>
        SendEvent("act_adtry_interstitial_unite", new() { ["placement"] = placement, ["position"] = position });
}

public sealed class ActionAdInter : Analyze
{
    public void Show(string placement, string position, string? adShowId) =>
        GameAnalytics.SendEvent(
            new AdShowTiming
            {
                AdShowId = adShowId,
                Placement = placement,
                Position = position,
                PlacementType = AdShowTiming.PlacementTypeEnum.PlacementTypeInterstitial,
            }
        );
}

/// <summary>Sends a milestone for every 25th interstitial between games.</summary>
public sealed class ActionAdInterEcpm : Analyze
{
    const string CountKey = "classical_inter_show_every";

    public void Show(string position)
    {
        if (position is not ("start_game_inter" or "ending" or "back_homepage_inter" or "start_puzzle_inter"))
            return;
        var shown = App.Current.Prefs.GetCount(CountKey) + 1;
        if (shown % 25 == 0)
            SendGrowth("grt_classical_inter_show25_every", Milestones.AllButAppsFlyer);
        App.Current.Prefs.SetInt(CountKey, shown);
    }
}

public sealed class ActionAdReadyNotShow : Analyze
{
    public void Send(string position, double value, string network, string? adShowId) =>
        GameAnalytics.SendEvent(
            new InterstitialReadyNotShow
            {
                Position = position,
                AdShowId = adShowId,
                Network = network,
                Value = value.ToString(CultureInfo.InvariantCulture),
            }
        );
}
