/*
 * Plays the hits on an ice cover with clips chosen by the hit points left. Show and a hit that the
 * ice survives both end in Rest, which loops the clip for that number. A fatal hit hands the task
 * to FlyToTarget if there is a collect id, and otherwise finishes it after the shatter clip.
 */
using Game.BrickBoard.Elements.Figures;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Elements;

/// <summary>Ice over a brick: it thins with every hit, and then shatters or flies to its target.</summary>
public sealed class BlockCoverAniController(FigureView ske) : FigureController(ske)
{
    public const string IceHit = "ice_hit";

    protected override void Show(Block block)
    {
        Ske.Reset();
        Rest(block.Hp);
    }

    protected override void StartAni(CubeAniTask task)
    {
        if (task.HurtRet is { } hurt && hurt.HpFrom != hurt.HpTo)
            WhenHitArrives(task, () => DoHitAni(task, hurt));
        else
            Finish(task);
    }

    void DoHitAni(CubeAniTask task, CubeAniHurtData hurt)
    {
        AudioPlayer.PlayAudio(GameAudioType.AudioIceBreak);
        if (!hurt.IsDead)
        {
            Ske.ShedChips();
            Rest(hurt.HpTo);
            Finish(task);
        }
        else if (hurt.CollectId != 0)
        {
            Ske.ShedChips();
            Ske.Play(ClipName("collect"));
            FlyToTarget(task);
        }
        else
            PlayOnce(IceHit, () => Finish(task));
    }

    /// <summary>
    /// With 2 hit points left, a figure named "ice" loops "ice_idle2".
    /// </summary>
    void Rest(int hp) => Ske.Loop(ClipName("idle" + hp));
}
