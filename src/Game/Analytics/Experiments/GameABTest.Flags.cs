/*
 * Answers feature questions with constants, so callers keep asking by name while the outcome no
 * longer depends on loaded experiment data. No method here reads state or calls another, which
 * means they can be called at any moment, including before the experiment service has started.
 * Changing a constant changes the behaviour for every caller at once.
 */
namespace Game.Analytics.Experiments;

// Experiments that have ended: the variant that won is what everybody plays.
public static partial class GameABTest
{
    public static bool IsRoundEndEvent() => true;

    public static bool IsFirstGameGroup() => true;

    public static bool IsRevival() => false;

    public static bool IsTodayScore() => true;

    public static bool IsRotateAwardOn() => false;

    public static bool IsChallengeMode() => true;

    public static bool IsQuestionUS() => false;

    public static bool IsAdTest() => true;

    /// <summary>
    /// The three slogan answers describe one choice together: a slogan is on, B is selected and C
    /// is not. A change to one has to be weighed against the other two.
    /// </summary>
    public static bool IsSlogan() => true;

    public static bool IsSloganB() => true;

    public static bool IsSloganC() => false;

    public static bool IsGuideTeaching() => true;

    public static bool IsRateUsTest() => true;

    public static bool IsPuzzleKey() => false;

    /// <summary>Seconds between two interstitials.</summary>
    public static float GetInterIntervalLt() => 60;

    public static bool IsAllUserHighVideo() => false;

    public static bool IsInterBackground() => false;

    public static bool IsMagnet() => true;

    public static bool IsStarPot() => false;

    public static bool IsActivity() => true;

    public static bool IsBannerFirst() => false;

    public static bool IsKeepOnInter() => true;

    public static bool IsDashTest() => true;

    public static bool IsTurntable() => false;

    public static bool IsInterPriceRule() => false;

    public static string GetNewInterPriceRule() => "";

    public static bool IsAdMute() => false;

    public static bool IsRewardSubstitute() => true;

    public static bool IsShowSlogan() => false;

    public static bool IsDangerHint() => true;

    public static bool IsBlankModeUpgrade() => false;

    public static bool IsCutDialog() => true;

    public static bool IsRemoveDieMode() => false;

    public static bool IsAhaPlus() => true;

    public static bool IsBrainPower() => true;
}
