using Game.Tutorials.Nodes;
using Game.Tutorials.Overlay;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Guides;

/// <summary>Stores the row at which a recorded guide goes on after a quit, and with it the game.</summary>
public sealed class SaveProcessNode(int id) : TutorialNode
{
    protected override void OnEnter(TutorialStage stage)
    {
        (stage as RecordTutorialStage)?.SaveProcess(id);
        GuideManager.Instance.SaveProgress();
        Next();
    }
}

/// <summary>A forced drag with the tips of its row.</summary>
public sealed class RecordDragBlockNode(
    int slotIndex,
    IntVector2 toTarget,
    bool useOnlyPossibleSprite,
    GuideConfig config
) : DragBlockNode(slotIndex, toTarget, useOnlyPossibleSprite)
{
    protected override void OnEnter(TutorialStage stage)
    {
        // Before the base, which may skip to the next row and its tips.
        ShowTip(config.head_tip_start);
        base.OnEnter(stage);
    }

    public override void OnDragComplete()
    {
        base.OnDragComplete();
        SessionMask.HideTip();
        SessionMask.Spotlight();
        ShowTip(config.head_tip_end);
    }

    static void ShowTip(string key)
    {
        if (key != "")
            SessionMask.ShowTopTip(App.Current.Terms[key]);
    }
}
