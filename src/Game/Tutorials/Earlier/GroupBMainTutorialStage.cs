namespace Game.Tutorials.Earlier;

/// <summary>The variant of the earlier tutorial that teaches nothing and starts the first game.</summary>
public sealed class GroupBMainTutorialStage : MainTutorialStage
{
    protected override void OnInit(TutorialManager manager) => manager.RigsterNode(NodeId(1), new PopupTextNode());

    protected override void OnStateFinish() => SaveAsFinished();
}
