/*
 * Holds the rules for the floating rotate offer and pays out its prize. CanShowRewardAd combines
 * the player's age in days, a ready video, the game mode, the tutorials, the pause and the open
 * dialogs. The offer's window calls UpdateCdTime when its purse appears, which starts the pause,
 * and CollectRotateProp when the video has earned its reward.
 */
using Game.Modes;
using Game.Modes.Hard;
using Game.Props.Effects;
using Game.Props.Rotate;
using Game.Tutorials;

namespace Game.Ads.Offers;

/// <summary>Decides when a big clear may bring the purse that offers rotate items for a video.</summary>
public sealed class FloatWindowRewardManager : Manager<FloatWindowRewardManager>
{
    public const int UnlockedDay = 7;

    /// <summary>The pause after a window has been shown.</summary>
    public const long CountDownTimeMs = 300_000;

    const string ReceiveType = "27";

    /// <summary>
    /// Lies before any clock time, so the first offer does not wait for a pause.
    /// </summary>
    long nextAdTime = -1;

    /// <summary>The dialogs that keep the window away and stop its countdown.</summary>
    public static ReadOnlySpan<UIType> DialogsInBlockBoard =>
        [
            UIType.Puzzle_Guide,
            UIType.HellGuide,
            UIType.Trophy,
            UIType.Setting,
            UIType.SettingHell,
            UIType.Puzzle_Task,
            UIType.SettingMusic,
            UIType.SettingHellMusic,
        ];

    /// <summary>
    /// Classic play needs nothing more, while Hell also needs its guide to be finished.
    /// </summary>
    static bool IsModeWithOffer =>
        GameMode.Instance.CurGameMode == EGameMode.Tradition
        || GameMode.Instance.CurGameMode == EGameMode.Hell && HellManager.Instance.IsGuided;

    public bool IsUnlocked() => Env.LifeDayCount >= UnlockedDay;

    /// <summary>
    /// GameMode.Exists is tested before IsModeWithOffer, which reads GameMode.Instance.
    /// </summary>
    public bool CanShowRewardAd() =>
        IsUnlocked()
        && GameAdManager.Instance.IsFloatWindowVideoValid()
        && GameMode.Exists
        && GuideManager.Instance.IsAllCompleted
        && !GuideManager.Instance.IsTutorialRunning
        && IsModeWithOffer
        && App.Clock.Now.TimestampMs() >= nextAdTime
        && !HasAboveUI();

    /// <summary>
    /// The window asks this again after its opening delay, as a dialog may have opened in the
    /// meantime.
    /// </summary>
    public bool HasAboveUI()
    {
        foreach (var dialog in DialogsInBlockBoard)
            if (UIManager.Instance.IsUIOpened(dialog))
                return true;
        return false;
    }

    public void UpdateCdTime() => nextAdTime = App.Clock.Now.TimestampMs() + CountDownTimeMs;

    public void CollectRotateProp(int num, Node? rotateFallTarget)
    {
        RotateManager.Instance.AddFromFloatWindowReward(ReceiveType, num);
        BoardEffectManager.Instance.PlayFloatWindowRewardEffect(num, rotateFallTarget);
    }
}
