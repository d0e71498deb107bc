/*
 * Plays a recorded guide at the opening of one numbered game. The stored step decides its state:
 * below zero is complete, above zero is a guide to resume, and zero makes it due only while the
 * count of games equals Index. GuideManager calls WaitForItsGame on a guide that is not due, and
 * the new-game event later hands the stage to GuideManager.Start.
 */
using Game.Analytics.Counters;
using Game.Analytics.Senders;
using Game.Modes;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Guides;

/// <summary>A lesson with which one of the first real games opens.</summary>
public sealed class FinalTutorialStage(string stageName, int startId, bool canRecord, int index)
    : RecordTutorialStage(stageName, startId, canRecord, needClearScore: false)
{
    /// <summary>The number of the game that it opens.</summary>
    public int Index => index;

    internal static int GameCount => GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, DataKind.GAME_TIMES);

    /// <summary>
    /// With Index 2 and a stored step of 0, a count of 1 or 3 gives false and 2 gives true; a step
    /// above 0 gives true whatever the count.
    /// </summary>
    public override bool IsInProcess() => GetRecordStep() == 0 ? GameCount == Index : GetRecordStep() > 0;

    public override bool IsComplete() => GetRecordStep() < 0;

    public void WaitForItsGame()
    {
        // CheckAllTutorials can call this repeatedly, so the earlier registration goes first.
        EventBus.Unregister(this);
        EventBus.Register(this, RefactoringTempEventDef.BlockHandlerOnNewGameEnd, _ => OnNewGame());
    }

    void OnNewGame()
    {
        if (
            GameMode.Instance.CurGameMode == EGameMode.Tradition
            && !GameTutorial.IsPlayingTutorial
            && GameCount == Index
        )
            GuideManager.Instance.Start(this);
    }

    public override void Start()
    {
        EventBus.Unregister(this);
        base.Start();
    }

    protected override void OnStepDone(string step) => OnFilled(step, success: true);

    protected override void OnFilled(string step, bool success) =>
        AnalyticsGameGuide.SendEndGameGuideEvent(
            new()
            {
                Step = step,
                Success = success,
                Type = $"{Index}",
            }
        );
}
