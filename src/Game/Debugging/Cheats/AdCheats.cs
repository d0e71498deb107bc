using static Game.Debugging.DebugConsoleDefine;

namespace Game.Debugging.Cheats;

/// <summary>Commands for advertising.</summary>
[Unbuilt]
static class AdCheats
{
    static Prefs Prefs => App.Current.Prefs;

    [DebugConsoleCheatPage("SetInterAdTimes", "设置插屏显示次数", "10", priority: 10, CheatPage.Page0)]
    static void SetInterAdTimes(int count) => Prefs.SetInt("classical_inter_show_every", count);

    [DebugConsoleCheatPage("SetInterAdEcpmTimes", "设置ecpm插屏显示次数", "10 6.5", priority: 10, CheatPage.Page0)]
    static void SetInterAdEcpmTimes(int count, float ecpm)
    {
        var key = ecpm switch
        {
            >= 50 => "classical_inter_show50_every",
            >= 40 => "classical_inter_show40_every",
            >= 6.5f => "classical_inter_show6p5_every",
            _ => null,
        };
        if (key != null)
            Prefs.SetInt(key, count);
    }
}
