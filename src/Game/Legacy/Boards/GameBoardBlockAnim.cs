/*
 * Groups the tweens of one effect cell into a unit with a common start, end and clean-up. The base
 * constructor has the subclass add its tweens through InitAnim, the board calls Start, and one
 * tween's completion calls Complete, which resets the cell and then runs the handlers. The board
 * may also call Complete early to cut an effect short.
 */
using Game.BrickBoard.Views.Quads;
using Game.Legacy.Tweens;

namespace Game.Legacy.Boards;

/// <summary>The tweens that one cell of the effect layer plays together.</summary>
public abstract class GameBoardBlockAnim
{
    readonly List<GridBlockAnimation> tweens = [];
    Action? complete;

    protected GameBoardBlockAnim(GridSpriteBlock block, float delay)
    {
        // Set first, because InitAnim builds its tweens on Block.
        Block = block;
        InitAnim(delay);
    }

    public bool Playing { get; private set; }
    protected GridSpriteBlock Block { get; }

    /// <summary>Adds the tweens, one of which must call <see cref="Complete"/>. The constructor calls it.</summary>
    protected abstract void InitAnim(float delay);

    protected virtual void ResetBlock() => Block.Visible = false;

    public void AddAnimations(params ReadOnlySpan<GridBlockAnimation> more) => tweens.AddRange(more);

    /// <summary>
    /// Handlers add up and null adds nothing. They have to be added before the end, as Complete
    /// runs them once and drops them.
    /// </summary>
    public void OnComplete(Action? action) => complete += action;

    public void Start()
    {
        foreach (var tween in tweens)
            tween.Start();
        Playing = true;
    }

    public void Complete()
    {
        foreach (var tween in tweens)
        {
            // The callbacks are left out because one of them is Complete itself, which would run
            // again inside this loop.
            tween.Complete(invokeCall: false);
            tween.Target = null; // a completed tween is updated once more, which would undo the reset
        }
        tweens.Clear();
        // The reset comes before the handlers, so that a handler can start a new effect on the
        // same cell.
        ResetBlock();
        Playing = false;
        // A failing handler is only logged, so StopAllAnimations still reaches the remaining
        // cells.
        try
        {
            complete?.Invoke();
        }
        catch (Exception e)
        {
            D.Warn("A handler of a cell animation failed: {0}", e);
        }
        complete = null;
    }
}

/// <summary>A cleared cell takes a colour, shrinks and fades.</summary>
public sealed class ClearBlockAnim(GridSpriteBlock block, float delay, Sprite sprite, SKColorF color)
    : GameBoardBlockAnim(block, delay)
{
    const float FadeInSeconds = .3f;
    const float FadeOutSeconds = .35f;
    const float ShrinkSeconds = .75f;

    /// <summary>
    /// The fades end .65 s after the delay and the shrinking after .75 s, so Complete hangs on the
    /// shrinking. A cell with a delay of .35 s is done at 1.1 s.
    /// </summary>
    protected override void InitAnim(float delay) =>
        AddAnimations(
            Block.DoFade(delay, FadeInSeconds, 1).OnStart(Dress),
            Block.DoFade(delay + FadeInSeconds, FadeOutSeconds, 0),
            Block.DoScale(delay, ShrinkSeconds, Vector2.Zero).SetEase(BlockAnimEase.InSine).OnComplete(Complete)
        );

    void Dress()
    {
        Block.Color = color;
        Block.SetSprite(sprite);
    }

    /// <summary>
    /// The shrinking leaves the cell at scale zero and tinted; the next effect expects it white and
    /// full size.
    /// </summary>
    protected override void ResetBlock()
    {
        base.ResetBlock();
        Block.Color = SKColors.White;
        Block.Scale = Vector2.One;
    }
}

/// <summary>A diamond appears on a cell of the emptied board, and shrinks away.</summary>
public sealed class CleanupBoardAnim(GridSpriteBlock block, float delay, Sprite sprite)
    : GameBoardBlockAnim(block, delay)
{
    public const float FrameSeconds = 1 / 30f;
    const float AppearSeconds = 7 * FrameSeconds;
    const float ShrinkSeconds = .6f;

    /// <summary>
    /// The cell grows for 7/30 s and shrinks for .6 s, so it ends about .83 s after its delay. The
    /// second fade holds alpha at 1 meanwhile.
    /// </summary>
    protected override void InitAnim(float delay) =>
        AddAnimations(
            Block.DoScale(delay, AppearSeconds, Vector2.One).OnStart(Dress),
            Block.DoScale(delay + AppearSeconds, ShrinkSeconds, Vector2.Zero).OnComplete(Complete),
            Block.DoFade(delay, AppearSeconds, 1),
            Block.DoFade(delay + AppearSeconds, ShrinkSeconds, 1)
        );

    /// <summary>
    /// Runs when the delay is over and sets the zero scale and alpha from which the cell appears.
    /// The turn by 45 degrees makes the square a diamond.
    /// </summary>
    void Dress()
    {
        Block.Visible = true;
        Block.SetSprite(sprite);
        Block.Scale = Vector2.Zero;
        Block.Color = Block.Color.WithAlpha(0);
        Block.Rotate = 45;
    }

    protected override void ResetBlock()
    {
        base.ResetBlock();
        Block.Color = SKColors.White;
        Block.Scale = Vector2.One;
        Block.Rotate = 0;
    }
}

/// <summary>A grey cell fades in over a filled one, and stays.</summary>
public sealed class GrayBlockAnim(GridSpriteBlock block, float delay) : GameBoardBlockAnim(block, delay)
{
    const float FadeSeconds = .6f;

    protected override void InitAnim(float delay) =>
        AddAnimations(Block.DoFade(delay, FadeSeconds, 1).OnComplete(Complete));

    /// <summary>
    /// The base would hide the cell, but the grey cover has to stay until FreshBoard hides the
    /// layer.
    /// </summary>
    protected override void ResetBlock() { }
}
