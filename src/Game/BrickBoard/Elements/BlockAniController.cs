/*
 * Plays what happens to a single cube when a task reaches it. StartAni picks one of three paths:
 * finish at once, fly to a collect target, or light up and shrink. Each path must end in Finish,
 * because the base class starts the next waiting task only then.
 */
using Game.BrickBoard.Rules.Entities;
using Game.Modes.Boards;
using Game.Modes.Boards.Clearing;

namespace Game.BrickBoard.Elements;

/// <summary>A plain cube, which sinks when its line is cleared, or a totem cube, which flies to its target.</summary>
public sealed class BlockAniController : BaseAniController
{
    readonly Image image = new(null);

    public BlockAniController()
    {
        Add(image);
        SelfBlockEffect = Add(new BlockEffect(image));
    }

    public BlockEffect SelfBlockEffect { get; }

    protected override void Show(Block block)
    {
        // The clear animation leaves the image shrunk and transparent, so a reused view has to be
        // restored.
        image.Scale = Vector2.One;
        image.Alpha = 1;
        SelfBlockEffect.BlockNormal = BoardTheme.Event.Tile(block.PosY, block.PosX);
        SelfBlockEffect.Init(block.CfgId);
    }

    protected override void StartAni(CubeAniTask task)
    {
        // Only a cube that was hurt down to 0 and lies on a cleared line animates.
        if (task.HurtRet is not { HpTo: 0 } hurt || !hurt.HasHurt() || !IsOnClearedLine(task, GetBasePos(hurt.BlockId)))
            Finish(task);
        else if (hurt.CollectId != 0)
            WhenHitArrives(task, () => Collect(task));
        else
            PlayAni(task, GetMinDelayCount(task, GetBasePos(hurt.BlockId)));
    }

    void PlayAni(CubeAniTask task, int batch)
    {
        var lines = task.ClearLineX.Count + task.ClearLineY.Count;
        if (BoardView.GetBlockTargetSpriteColor(lines, batch, out var sprite, out var color))
            PlayOneBlockAni(ClearAnimationHelper.GetStartTimeForBatch(batch), sprite, color, batch, () => Finish(task));
        else
            Finish(task);
    }

    void PlayOneBlockAni(float delayTime, Sprite sprite, SKColor color, int delayCount, Action callBack)
    {
        // Later cells of a line take longer, which draws the clear out into a tail.
        var pace =
            delayCount < 3 ? .3f
            : delayCount < 6 ? .5f
            : .8f;
        // For delayCount 4 the pace is .5: the image shrinks for .375 s, while it fades to half in
        // .15 s and to nothing by .325 s, so the shrink ends last.
        new Sequence(this)
            .Insert(delayTime, LightUp)
            .Insert(delayTime, image.TweenFloat(0, 1, .75f * pace, Shrink, Ease.InSine))
            .Insert(delayTime, image.FadeTo(.5f, .3f * pace))
            .Insert(delayTime + .3f * pace, image.FadeTo(0, .35f * pace))
            .Then(callBack);

        void LightUp() => SelfBlockEffect.Show(sprite, color.WithAlpha(255));

        // Starts at .8, not 1, and reaches 0; halfway the scale is .4.
        void Shrink(float share) => image.Scale = new(.8f * (1 - share));
    }

    void Collect(CubeAniTask task)
    {
        AudioPlayer.PlayAudio(GameAudioType.AudioDiamondBreak);
        FlyToTarget(task);
    }
}
