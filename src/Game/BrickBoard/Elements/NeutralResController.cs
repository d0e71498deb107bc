using System.Collections.Immutable;
using Game.BrickBoard.Elements.Figures;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Elements;

/// <summary>The boat of a battle. It sets the sail of the player whose colour it has.</summary>
public sealed class NeutralResController(FigureView ske) : FigureController(ske)
{
    /// <summary>The colour of each sail: nobody's, then those of the players 1 to 4.</summary>
    public static readonly ImmutableArray<SKColor> SailColors =
    [
        SKColors.White,
        new(0xfff08a3c),
        new(0xff4f7fdc),
        new(0xffe8588a),
        new(0xff2fb0b0),
    ];

    protected override void Show(Block block)
    {
        Ske.Reset();
        if (block is NeutralResource boat)
            SetSail(boat.Color);
        Ske.Loop(ClipName("idle"));
    }

    protected override void StartAni(CubeAniTask task)
    {
        if (task.BehaviorRet is NeutralResChangeData change)
        {
            SetSail(change.Color);
            Sound(task, "hit");
            Ske.Play(ClipName("hit"), thenLoop: ClipName("idle"));
        }
        Finish(task);
    }

    void SetSail(SKColorF color)
    {
        var owner = color.Alpha == 0 ? 0 : SailColors.IndexOf(SailColors.MinBy(sail => Distance(sail, color)));
        Ske.Skin = Fixtures.SailSkin + owner;
    }

    static float Distance(SKColorF a, SKColorF b) =>
        new Vector3(a.Red - b.Red, a.Green - b.Green, a.Blue - b.Blue).Length();
}
