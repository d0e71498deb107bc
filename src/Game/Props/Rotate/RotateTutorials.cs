/*
 * Runs the score tutorial and the star tutorial along one path: Play hooks the stage and sets it
 * going, Begin raises the running flag and tells the board, and End lowers it, unlocks rotating
 * and tells the board again. StartIfDue is the checked entry for the score tutorial; Start and
 * StartForStar do not test readiness themselves. The score path also counts its starts and saves
 * its completion in preferences, while the two flags live in memory.
 */
using Game.Modes;
using Game.Progression.Today;
using Game.Records;
using Game.Tutorials;
using Game.Tutorials.Stages;
using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Props.Rotate;

/// <summary>
/// Starts the two tutorials that unlock rotating, one by today's score and one by stars, and records their end.
/// </summary>
sealed class RotateTutorials
{
    const string StartsKey = "start_tutorial_time";
    const string CompleteKey = "rotate_tutorial_complete";

    /// <summary>A player who has left the tutorial this often is not shown it again.</summary>
    const int MaxStarts = 3;

    /// <summary>Guides that teach rotating set this too.</summary>
    public bool IsRunning { get; set; }
    public bool IsUnlocked { get; set; }

    public static bool IsComplete => PrefsTool.GetKey(CompleteKey, 0) > 0;
    public static TodayScoreConfig? Gift =>
        Config<TodayScoreConfig>.Instance.GetDataList().Find(static gift => gift.type == GiftType.ROTATE_ONCE);

    static IBlockBoard? Hud => GameMode.Instance.GetCurrentGameController()?.GetBlockBoardUI();

    public static bool IsReady(int score) =>
        GameMode.Instance.CurGameMode == EGameMode.Tradition
        && TodayScoreManager.Instance.GetScore() >= score
        && !GameTutorial.IsPlayingTutorial
        && RotateTutorialStage.FindTargetSlot(out _, out _);

    public void StartIfDue()
    {
        if (Gift is { } gift && !IsRunning && !IsComplete && IsReady(gift.score))
            Start();
    }

    public void Start()
    {
        var starts = PrefsTool.GetKey(StartsKey, 0);
        if (starts >= MaxStarts)
        {
            // With three starts saved, the fourth call plays nothing but still opens the gift,
            // saves completion and unlocks rotating.
            Complete();
            return;
        }
        // Counted before the stage plays, so a tutorial left halfway has still used up one start.
        PrefsTool.SetKey(StartsKey, starts + 1);
        Play<RotateTutorialStage>(Complete);
    }

    public void StartForStar()
    {
        EventBus.Call(EventDef.ROTATE_UNLOCKED_FROM_STAR);
        Play<RotateTutorialFromStarStage>(() =>
        {
            // End and not Complete: the star path neither opens the gift nor saves completion, so
            // the score tutorial can still fall due.
            End();
            EventBus.Call(EventDef.ROTATE_UNLOCKED_FROM_STAR_FINISHED);
        });
    }

    void Play<TStage>(Action onFinish)
        where TStage : RotateTutorialStage, new()
    {
        TutorialManager.Instance.Init();
        var stage = TutorialManager.Instance.GetStage<TStage>();
        // The hooks are assigned, not added, so they replace what the stage held before. They must
        // be in place before Next.
        stage.OnStageStart = Begin;
        stage.OnStageFinish = onFinish;
        stage.Next();
    }

    void Begin()
    {
        IsRunning = true;
        Hud?.StartRotateTutorial();
    }

    void Complete()
    {
        // Completing again does not reopen an opened gift, and without a configured gift the
        // completion is saved all the same.
        if (Gift is { } gift && !TodayScoreManager.Instance.IsOpenedGift(gift.id))
            TodayScoreManager.Instance.OpenRotateOnceGift(gift, withException: true);
        PrefsTool.SetKey(CompleteKey, 1);
        End();
    }

    void End()
    {
        IsRunning = false;
        IsUnlocked = true;
        Hud?.StopRotateTutorial();
    }
}
