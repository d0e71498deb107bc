using Game.Tutorials.Stages;

namespace Game.Tutorials.Nodes;

/// <summary>Dims the page with the tutorial mask, or removes the mask.</summary>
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
