using Game.Records;
using Game.Tutorials.Earlier;
using Game.Tutorials.Stages;

namespace Game.Tutorials;

/// <summary>
/// Tells whether the first game's tutorial is playing, and can start the one from before the recorded guides.
/// </summary>
public sealed class GameTutorial : Manager<GameTutorial>
{
    public bool Enable { get; set; } = true;

    /// <summary>The tutorial that came before the recorded guides; null unless it was started.</summary>
    public TutorialStage? Main { get; private set; }

    /// <summary>True during the first game's tutorial, whose moves are not counted.</summary>
    public static bool IsPlayingTutorial =>
        Exists && Instance is { Enable: true, Main: { } main } && !main.IsInitState() && !main.IsFinished()
        || GuideManager.Instance.IsNewbieRunning;

    /// <summary>The table row that the earlier tutorial is at, or 0.</summary>
    public static int GetCurrentNodeId() =>
        (Exists ? Instance.Main : null) switch
        {
            { CurrentNode: SwipeFingerNode swipe } => swipe.Config.id,
            MainTutorialWithRotateItemStage { Config: { } row } => row.id,
            _ => 0,
        };

    /// <summary>Returns false when the tutorial is switched off, finished or empty.</summary>
    public bool StartTutorial()
    {
        if (!Enable)
            return false;
        TutorialManager.Instance.Init();
        Main = TutorialManager.Instance.GetStage<MainTutorialStage>();
        if (!Main.Next())
            return false;
        RoundInfo.Instance.StartRound(-1);
        return true;
    }

    public void Restart() => StartTutorial();

    public void StartLowScoreTutorial() { }

    protected override void OnAppQuit() => Main?.OnInterrupt();
}
