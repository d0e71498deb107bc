using Game.BrickBoard.Elements.Figures;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Elements;

/// <summary>The boat of a battle. It sets the sail of its owner.</summary>
public sealed class NeutralResController(FigureView ske) : FigureController(ske)
{
    /// <summary>Nobody's sail, then those of the players 1 to 4.</summary>
    public const int SailCount = 5;

    protected override void Show(Block block)
    {
        Ske.Reset();
        if (block is NeutralResource boat)
            SetSail(boat.Owner);
        Ske.Loop(ClipName("idle"));
    }

    protected override void StartAni(CubeAniTask task)
    {
        if (task.BehaviorRet is NeutralResChangeData change)
        {
            SetSail(change.Owner);
            Sound(task, "hit");
            Ske.Play(ClipName("hit"), thenLoop: ClipName("idle"));
        }
        Finish(task);
    }

    void SetSail(int owner) => Ske.Skin = Fixtures.SailSkin + owner;
}
