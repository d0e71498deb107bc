/*
 * Runs the first drops as a recorded guide, but takes its completion from the preference in
 * MainTutorialStage instead of the recorded step.
 */
using Game.Analytics.Senders;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Guides;

/// <summary>The very first drops, before any game that counts.</summary>
public sealed class NewbieTutorialStage(int startId = GuideManager.NEWBIE_GUIDE_START)
    : RecordTutorialStage(GuideManager.NEWBIE_GUIDE_NAME, startId, canRecord: false, needClearScore: true)
{
    public override bool IsInProcess() => !IsComplete();

    public override bool IsComplete() => MainTutorialStage.FinishTutorial;

    public override void ClickSkip()
    {
        // A skip goes through the normal finish, so it too is stored as finished.
        OnInterrupt();
        OnStateFinish();
        AnalyticsGameGuide.SendGameGuideEvent(new() { Step = CurStep, Success = false });
    }

    protected override void OnStepDone(string step) =>
        AnalyticsGameGuide.SendGameGuideEvent(new() { Step = step, Success = true });

    protected override void OnStateFinish()
    {
        // Stored before the base finish, so whatever that triggers already sees IsComplete as
        // true.
        MainTutorialStage.SaveAsFinished();
        base.OnStateFinish();
    }
}
