/*
 * Plays the rows of NewGuideConfig as a chain of swipe nodes, and owns the preference that marks
 * the first drops as done. OnInit registers one node per row, and NextConnector follows next_id
 * from row to row until it reaches END.
 */
using Game.Modes;
using Game.Records;
using Game.Tutorials.Earlier;
using Game.Tutorials.Stages;

namespace Game.Tutorials;

/// <summary>The first game's tutorial from before the recorded guides, which still keep its preference.</summary>
public class MainTutorialStage : TutorialStage
{
    public const string KEY_TUT_MAIN = "tutorial_main";
    public const int STATE_FINISHED = 100;

    /// <summary>
    /// A player who has already finished gets no current node.
    /// </summary>
    public MainTutorialStage()
    {
        if (FinishTutorial)
            CurrentNode = null;
    }

    /// <summary>Whether the player has finished or skipped the first drops, under any of the tutorials.</summary>
    public static bool FinishTutorial => PrefsTool.GetKey(KEY_TUT_MAIN, 0) == STATE_FINISHED;

    internal static void SaveAsFinished() => PrefsTool.SetKey(KEY_TUT_MAIN, STATE_FINISHED);

    /// <summary>
    /// Registration and NextConnector must build the same id, or a link would lead to no node.
    /// </summary>
    protected static string NodeId(int row) => $"NewGuide#{row}";

    protected override void OnInit(TutorialManager manager)
    {
        foreach (var row in Config<NewGuideConfig>.Instance.GetDataList())
            manager.RigsterNode(NodeId(row.id), new SwipeFingerNode(row) { Id = NodeId(row.id) });
    }

    /// <summary>
    /// A swipe row with next_id 4 leads to NewGuide#4. A next_id of 0 misses the first arm and
    /// falls to the last, which ends the chain unless the stage is still in its initial state.
    /// </summary>
    protected override TutorialConnector NextConnector() =>
        new(
            CurrentNode switch
            {
                SwipeFingerNode { Config.next_id: not 0 and var next } => NodeId(next),
                PopupTextNode => NodeId(2),
                _ => IsInitState() ? NodeId(1) : TutorialConnector.END,
            }
        );

    protected override void OnStateFinish()
    {
        GameMode.Instance.GetCurrentGameController()?.GetBlockBoardUI().StopRotateTutorial();
        SaveAsFinished();
    }
}
