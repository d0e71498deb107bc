using Game.Tutorials.Stages;

namespace Game.Tutorials.Nodes;

/// <summary>Lays the dark mask over the play page, or removes it.</summary>
public sealed class MaskNode(bool show, bool immediatelyUnload = false) : TutorialNode
{
    protected override void OnEnter(TutorialStage stage)
    {
        if (show)
            TutorialUI.Instance.LoadMask("", onSkip: null, withBg: true);
        else
            TutorialUI.Instance.UnloadMask(immediatelyUnload);
        Next();
    }
}
