/*
 * Hands the given nodes one by one to TutorialUI and moves on through the scheduler instead of at
 * once. Nothing is undone on exit, so a raised node stays up for later steps until something
 * cancels its highlight.
 */
using Game.Tutorials.Stages;

namespace Game.Tutorials.Nodes;

/// <summary>Raises nodes above the mask, or lowers them again. Missing ones are passed over.</summary>
public sealed class HighlightNode(bool state, int raiser, params Node?[] highlights) : TutorialNode
{
    public static HighlightNode Raise(int by, params Node?[] nodes) => new(state: true, by, nodes);

    public static HighlightNode Lower(params Node?[] nodes) => new(state: false, raiser: 0, nodes);

    protected override void OnEnter(TutorialStage stage)
    {
        foreach (var target in highlights)
            if (state)
                TutorialUI.Instance.ShowHighLight(target, raiser);
            else
                TutorialUI.Instance.CancelHighLight(target);
        NextAfterFrame();
    }
}
