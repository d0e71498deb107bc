/*
 * Reports what happens to interstitial ads: attempts, ready ads, shows, and ready ads that were
 * not shown. The first three classes only pass an event name or placement type to their base
 * class. ActionAdInterEcpm instead keeps a running count in the preferences and sends a growth
 * event at intervals.
 */
using System.Globalization;
using Game.Analytics.Catalogue;
using Game.Analytics.Growth;

namespace Game.Analytics.Actions;

public sealed class ActionAdtryInterstitial() : AdAttemptAction("act_adtry_interstitial");

public sealed class ActionAdtryInterstitialUnite() : AdReadyAction("act_adtry_interstitial_unite");

public sealed class ActionAdInter() : AdShowAction(AdShowTiming.PlacementTypeEnum.PlacementTypeInterstitial);

/// <summary>Sends a milestone for every 25th interstitial between games.</summary>
public sealed class ActionAdInterEcpm : Analyze
{
    const string CountKey = "classical_inter_show_every";

    public void Show(string position)
    {
        // Other positions neither count nor send.
        if (position is not ("start_game_inter" or "ending" or "back_homepage_inter" or "start_puzzle_inter"))
            return;
        var shown = App.Current.Prefs.GetCount(CountKey) + 1;
        // A stored 24 makes this show the 25th and sends; 26 to 49 stay silent, and 50 sends
        // again.
        if (shown % 25 == 0)
            SendGrowth("grt_classical_inter_show25_every", Milestones.AllButAppsFlyer);
        App.Current.Prefs.SetInt(CountKey, shown);
    }
}

public sealed class ActionAdReadyNotShow : Analyze
{
    /// <summary>
    /// The invariant culture keeps a decimal point in the value, so 0.5 is sent as "0.5" in every
    /// device language.
    /// </summary>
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
