using Alpha = Game.Modes.Boards.Clearing.ClearEffectAnimAlpha;
using Scale = Game.Modes.Boards.Clearing.ClearEffectAnimScale;

namespace Game.Modes.Boards.Clearing;

/// <summary>Gives a block the picture and the tracks of one effect.</summary>
public abstract class CEffectHandler
{
    /// <summary>The waves over the whole board are timed in frames of this length.</summary>
    protected const float Frame = 1 / 30f;

    /// <param name="batch">The cell's place along its line.</param>
    /// <param name="indexInBatch">Which of the move's lines it is, from 1; for a fall, the rows to fall.</param>
    public abstract void PlayAnim(ClearEffectBlock block, int batch, int indexInBatch);

    /// <summary>Fades a block in to that opacity and out again.</summary>
    protected static ClearEffectAnim[] Pulse(float peak, float rise, float fall) =>
        [new Alpha(0, peak, rise), new Alpha(peak, 0, fall, delay: rise)];

    protected static ClearEffectAnim Shrink(float from, float duration) =>
        new Scale(from, 0, duration, ease: Ease.InSine);
}

/// <summary>A tile of a full line swells, then sinks and fades; its flash is a white tile that does the same sooner.</summary>
public sealed class SinkCEffectHandler(bool isFlash) : CEffectHandler
{
    readonly ClearEffectAnim[] tracks =
    [
        new Scale(1, 1.1f, .06f, ease: Ease.OutQuad),
        new Scale(1.1f, .7f, .22f, delay: .06f, Ease.InQuad),
        .. isFlash ? Pulse(1, rise: .06f, fall: .1f) : [new Alpha(1, 0, .22f, delay: .06f, Ease.InQuad)],
    ];

    public override void PlayAnim(ClearEffectBlock block, int batch, int indexInBatch)
    {
        block.Sprite = isFlash ? Sprites.TilePorcelain : null;
        block.AddAnim(tracks);
    }
}

/// <summary>The glint that a cleared tile leaves. It is brighter and lasts longer towards the end of the line.</summary>
public sealed class SClearCEffectHandler : CEffectHandler
{
    readonly ClearEffectAnimRotate turn = new(0, 60, .75f, ease: Ease.InSine);
    readonly ClearEffectAnim[][] tracksByThird =
    [
        [Shrink(.8f, .225f), .. Pulse(.5f, rise: .09f, fall: .105f)],
        [Shrink(.8f, .375f), .. Pulse(.6f, rise: .15f, fall: .175f)],
        [Shrink(.8f, .6f), .. Pulse(.8f, rise: .24f, fall: .28f)],
    ];

    public override void PlayAnim(ClearEffectBlock block, int batch, int indexInBatch)
    {
        block.Sprite = Sprites.TilePorcelain;
        block.AddAnim(tracksByThird[Math.Min(batch / 3, 2)]);
        block.AddAnim(turn);
    }
}

/// <summary>A tile grows and fades on each cell of an emptied board.</summary>
public sealed class CBoardCEffectHandler : CEffectHandler
{
    readonly ClearEffectAnim[] tracks =
    [
        new Scale(0, 1, 7 * Frame),
        new Scale(1, 0, 18 * Frame, delay: 7 * Frame),
        .. Pulse(1, rise: 7 * Frame, fall: 18 * Frame),
    ];

    public override void PlayAnim(ClearEffectBlock block, int batch, int indexInBatch) => block.AddAnim(tracks);
}

/// <summary>A larger wave, after a new record.</summary>
public sealed class BRecordCEffectHandler : CEffectHandler
{
    readonly ClearEffectAnim[] tracks =
    [
        new Scale(.8f, 1.5f, 7 * Frame),
        new Scale(1.5f, .5f, 18 * Frame, delay: 7 * Frame),
        .. Pulse(1, rise: 7 * Frame, fall: 18 * Frame),
    ];

    public override void PlayAnim(ClearEffectBlock block, int batch, int indexInBatch) => block.AddAnim(tracks);
}

/// <summary>A tile falls and then stays until it is stopped, so that no frame is without it.</summary>
public sealed class FallCEffectHandler : CEffectHandler
{
    float duration = .5f;
    Ease ease = Ease.Linear;

    public void SetDuration(float duration) => this.duration = duration;

    public void SetEase(Ease ease) => this.ease = ease;

    public override void PlayAnim(ClearEffectBlock block, int batch, int indexInBatch)
    {
        block.AddAnim(new ClearEffectAnimMovement(0, indexInBatch, duration, ease: ease));
        block.Duration = float.PositiveInfinity;
    }
}

/// <summary>A glint for two lines at once: gold on the first, orange on the second.</summary>
public sealed class Combo2CEffectHandler : CEffectHandler
{
    readonly ClearEffectAnim[] tracks = [Shrink(1, .75f), .. Pulse(1, rise: .3f, fall: .35f)];

    public override void PlayAnim(ClearEffectBlock block, int batch, int indexInBatch)
    {
        block.Sprite = Sprites.TilePorcelain;
        block.Color = indexInBatch == 1 ? ClearEffectImage.SingClearColor : ClearEffectImage.Combo2ClearColor;
        block.AddAnim(tracks);
    }
}

/// <summary>A glint for three lines or more, which runs through all the board's colours along each line.</summary>
public sealed class ComboMoreThan3CEffectHandler(BoardTheme theme) : CEffectHandler
{
    readonly ClearEffectAnim[] tracks = [Shrink(1, .75f), .. Pulse(1, rise: .3f, fall: .35f)];

    public override void PlayAnim(ClearEffectBlock block, int batch, int indexInBatch)
    {
        block.Sprite = theme.Tiles[batch];
        block.AddAnim(tracks);
    }
}
