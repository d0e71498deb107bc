/*
 * Decides when to teach rotating, runs the lesson and unlocks rotating at its end. A successful
 * fill leads through OnFillSuccess and CheckTutorial to StartTutorial, which hands two callbacks
 * to the tutorial stage. The number of starts and the completion are saved as preferences, while
 * IsInTutorial and IsRotateUnlocked live only in memory. The guide methods set just those two
 * flags and touch neither the stage nor the preferences.
 */
using Game.Modes;
using Game.Progression.Today;
using Game.Records;
using Game.Tutorials;
using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Props.Rotate;

// How turning is unlocked and taught. The lesson begins when a gift for it lies on today's way and a turn would help.
public sealed partial class RotateManager
{
    const string TutorialStartsKey = "start_tutorial_time";
    const string TutorialCompleteKey = "rotate_tutorial_complete";

    public bool IsRotateUnlocked { get; private set; }

    /// <summary>Trophies and gifts bring keys, not rotate items.</summary>
    public bool IsRotateAward => false;
    public bool IsRotateFunctionOn => true;
    /// <summary>
    /// While this is true, RotateCost is 0.
    /// </summary>
    public bool IsInTutorial { get; private set; }
    public static TodayScoreConfig? TutorialGift =>
        Config<TodayScoreConfig>.Instance.GetDataList().Find(static gift => gift.type == GiftType.ROTATE_ONCE);

    public static bool IsRotateTutorialComplete() => PrefsTool.GetKey(TutorialCompleteKey, 0) > 0;

    public void UnlockFromGuide() => IsRotateUnlocked = true;

    public void StartTutorialForGuide() => IsInTutorial = true;

    public void StopTutorialForGuide() => IsInTutorial = false;

    public void OnGiftUIOpened(TodayScoreConfig gift)
    {
        // IsRotateAward gates all three gift types, so nothing is broadcast while it is false.
        if (IsRotateAward && gift.type is GiftType.Trophy or GiftType.ROTATE_ONCE or GiftType.ROTATE)
            BroadcastCountChangeEvent(RotateSourceType.RotateGift, gift.reward_name);
    }

    public void OnFillSuccess(bool gameOver)
    {
        if (!gameOver)
            CheckTutorial();
    }

    public void CheckTutorial()
    {
        // The search for a slot that a turn would help comes last, after the cheaper checks have
        // passed.
        if (TutorialGift is { } gift && !IsInTutorial && !IsRotateTutorialComplete() && IsReadyForTutorial(gift.score))
            StartTutorial();
    }

    static bool IsReadyForTutorial(int score) =>
        GameMode.Instance.CurGameMode == EGameMode.Tradition
        && TodayScoreManager.Instance.GetScore() >= score
        && !GameTutorial.IsPlayingTutorial
        && RotateTutorialStage.FindTargetSlot(out _, out _);

    void StartTutorial()
    {
        var starts = PrefsTool.GetKey(TutorialStartsKey, 0);
        if (starts > 2)
        {
            OnTutorialComplete(); // whoever left it three times need not see it again
            return;
        }
        // Counted before the stage runs, so a lesson that is abandoned still uses up one of the
        // three starts.
        PrefsTool.SetKey(TutorialStartsKey, starts + 1);
        TutorialManager.Instance.Init();
        // Both callbacks must be in place before Next. They are assigned, not added, so another
        // start does not make them run twice.
        var stage = TutorialManager.Instance.GetStage<RotateTutorialStage>();
        (stage.OnStageStart, stage.OnStageFinish) = (OnTutorialStart, OnTutorialComplete);
        stage.Next();
    }

    void OnTutorialStart()
    {
        IsInTutorial = true;
        GameMode.Instance.GetCurrentGameController()?.GetBlockBoardUI().StartRotateTutorial();
    }

    void OnTutorialComplete()
    {
        // The gift may already have been opened during the lesson; this check keeps it from being
        // granted twice. A player who skips the lesson gets it here.
        if (TutorialGift is { } gift && !TodayScoreManager.Instance.IsOpenedGift(gift.id))
            TodayScoreManager.Instance.OpenRotateOnceGift(gift, withException: true);
        PrefsTool.SetKey(TutorialCompleteKey, 1);
        IsInTutorial = false;
        IsRotateUnlocked = true;
        GameMode.Instance.GetCurrentGameController()?.GetBlockBoardUI().StopRotateTutorial();
    }
}
