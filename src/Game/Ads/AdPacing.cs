using Game.Analytics.Experiments;
using Game.Platform.Attribution;
using static Game.Ads.GameAdsDefine;

namespace Game.Ads;

/// <summary>
/// The clocks that keep interstitials apart. The general interval and that of puzzles run on real time, the cooldown
/// of timed events on game time.
/// </summary>
public sealed class AdPacing
{
    const float EventCooldownSeconds = 10;

    // Starting a minute in the past allows the first interstitial at once.
    double lastInterAt = -60;
    double lastPuzzleInterAt = -60;
    double lastAdAt;
    double eventCooldownEnd;

    static Clock Clock => App.Current.Clock;

    public bool IsInterAdTimeAllowed() =>
        Clock.RealTime - lastInterAt > GameABTest.GetInterIntervalLt() || AFConversionManager.IsLowCampaign();

    public void SetAdIntervalTime() => lastInterAt = Clock.RealTime;

    public void UpdateAdDetectedTime() => lastAdAt = Clock.RealTime;

    /// <summary>The real time at which an ad was last shown or closed.</summary>
    public float GetLastVideoShowTime() => (float)lastAdAt;

    /// <summary>Notes that an ad is on screen now, or just was, and restarts the interval.</summary>
    public void NoteAd()
    {
        SetAdIntervalTime();
        UpdateAdDetectedTime();
    }

    public bool IsPuzzleInterAdInCD() => Clock.RealTime - lastPuzzleInterAt <= PuzzleInterAdCD;

    public void SetPuzzleInterAdTime() => lastPuzzleInterAt = Clock.RealTime;

    public bool IsInCd(string position) => HasCooldown(position) && eventCooldownEnd >= Clock.Time;

    /// <summary>Starts the position's cooldown afresh, if it has one.</summary>
    public void ClearCd(string position)
    {
        if (HasCooldown(position))
            eventCooldownEnd = Clock.Time + EventCooldownSeconds;
    }

    static bool HasCooldown(string position) => position is Position.OrrivaneStartInter or Position.OrrivaneEndInter;
}
