/*
 * Gives the debug console its advertising commands. Ad tools, videos and pacing rules are handed
 * on to the ad classes, while the interstitial counts and the test-device words are only written
 * to the preferences, so they take effect when something reads those keys. The commands marked
 * with a page also get a button there, with the sample arguments from the mark.
 */
using Game.Ads;
using Game.Ads.Interstitials;
using Game.Debugging.Commands;
using Game.Debugging.Panels;
using static Game.Ads.GameAdsDefine;
using static Game.Debugging.DebugConsoleDefine;

namespace Game.Debugging.Cheats;

/// <summary>Commands for advertising.</summary>
static class AdCheats
{
    const string TestDeviceHint = "只保留指定的三个广告平台";

    static Prefs Prefs => App.Current.Prefs;

    [DebugConsoleCheatCommand("DebugAd", "打开广告测试工具")]
    static void DebugAd()
    {
        AdTestTool.AddPlacement(PlacementId.MainPageInterstitial);
        AdTestTool.AddPlacement(PlacementId.MainPageBanner);
        AdTestTool.AddPlacement(PlacementId.RotateVideo);
        AdTestTool.Show();
    }

    [DebugConsoleCheatCommand("ConsumeAdVideo", "Consume the Video")]
    static void ConsumeAdVideo(string place, string position) =>
        GameAdManager.Instance.ConsumeVideoInDebug(place, position);

    [DebugConsoleCheatPage("SetInterAdTimes", "设置插屏显示次数", "10", priority: 10, CheatPage.Page0)]
    static void SetInterAdTimes(int count) => Prefs.SetInt("classical_inter_show_every", count);

    [DebugConsoleCheatPage("SetInterAdEcpmTimes", "设置ecpm插屏显示次数", "10 6.5", priority: 10, CheatPage.Page0)]
    static void SetInterAdEcpmTimes(int count, float ecpm)
    {
        // The arms are tried from the top, so the highest threshold that ecpm reaches picks the
        // key: 45 gives the show40 key, 10 gives the show6p5 key, and 6.5 itself just reaches the
        // lowest.
        var key = ecpm switch
        {
            >= 50 => "classical_inter_show50_every",
            >= 40 => "classical_inter_show40_every",
            >= 6.5f => "classical_inter_show6p5_every",
            _ => null,
        };
        // An ecpm below 6.5 has no key and leaves the preferences as they were, without a message.
        if (key != null)
            Prefs.SetInt(key, count);
    }

    [DebugConsoleCheatPage("ShowInterAdTimes", "查看插屏显示总次数", "", priority: 10, CheatPage.Page0)]
    static void ShowInterAdTimes() { }

    [DebugConsoleCheatCommand("SetAdCD")]
    static void SetAdCD(int type, int value, int v2)
    {
        // The cast takes any integer, so only the check after it keeps an undefined rule from the
        // handler.
        var rule = (RoundEndAdDefine.EControlType)type;
        if (!Enum.IsDefined(rule))
            throw new ArgumentException($"There is no pacing rule {type}.");
        RoundEndAdHandler.SetCDType(rule, value, v2);
    }

    [DebugConsoleCheatCommand("SetRoundEndCd")]
    static void SetRoundEndCd(int count) => RoundEndAdHandler.SetRoundEndCd(count);

    [DebugConsoleCheatCommand("ShowNetworkDebugger")]
    static void ShowNetworkDebugger() => GameAdManager.ShowNetworkDebugger();

    /// <summary>
    /// The number in the command's name is one less than the count of words it takes: two here,
    /// five for SetTestDevice-4.
    /// </summary>
    [DebugConsoleCheatCommand("SetTestDevice-1", TestDeviceHint)]
    static void SetTestDevice(string a, string b) => StoreTestDevice(a, b);

    [DebugConsoleCheatCommand("SetTestDevice-2", TestDeviceHint)]
    static void SetTestDevice(string a, string b, string c) => StoreTestDevice(a, b, c);

    [DebugConsoleCheatCommand("SetTestDevice-3", TestDeviceHint)]
    static void SetTestDevice(string a, string b, string c, string d) => StoreTestDevice(a, b, c, d);

    [DebugConsoleCheatCommand("SetTestDevice-4", TestDeviceHint)]
    static void SetTestDevice(string a, string b, string c, string d, string e) => StoreTestDevice(a, b, c, d, e);

    /// <summary>
    /// Joins the words with single spaces under one key, so a later call replaces the whole earlier
    /// text, whichever overload wrote it.
    /// </summary>
    static void StoreTestDevice(params string[] words) =>
        Prefs.SetText("ad_disable_debug_key", string.Join(' ', words));
}
