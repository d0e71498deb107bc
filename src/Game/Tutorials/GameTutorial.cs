using Game.Tutorials.Stages;

namespace Game.Tutorials;

[Unbuilt]
public sealed class GameTutorial : Manager<GameTutorial>
{
    public bool Enable { get; set; } = true;

    /// <summary>The tutorial that came before the recorded guides; null unless it was started.</summary>
    public TutorialStage? Main { get; private set; }

    /// <summary>True during the first game's tutorial, whose moves are not counted.</summary>
    public static bool IsPlayingTutorial =>
        Exists && Instance is { Enable: true, Main: { } main } && !main.IsInitState() && !main.IsFinished()
        || GuideManager.Instance.IsNewbieRunning;

    public static int GetCurrentNodeId() => 0;
}
