/*
 * Turns the abstract steps of GridBlockAnimation into reading, mixing and writing one property.
 * The generic base is given those three as functions, so a new kind of tween needs only a getter,
 * a setter and a lerp.
 */
using Game.BrickBoard.Views.Quads;

namespace Game.Legacy.Tweens;

/// <summary>A tween of one property of a cell, from the value that it finds at its start.</summary>
public abstract class GridBlockPropertyAnim<T>(
    GridSpriteBlock? target,
    float delay,
    float duration,
    T to,
    Func<GridSpriteBlock, T> get,
    Action<GridSpriteBlock, T> set,
    Func<T, T, float, T> lerp
) : GridBlockAnimation(target, delay, duration)
    where T : struct
{
    /// <summary>
    /// Holds its default until Start captures the value, and is overwritten if the tween is started
    /// again.
    /// </summary>
    T from;

    protected override void InitStartState(GridSpriteBlock cell) => from = get(cell);

    protected override void UpdateAnimState(GridSpriteBlock cell, float progress) =>
        set(cell, lerp(from, to, progress));
}

public sealed class GridBlockScaleAnim(GridSpriteBlock? target, float delay, float duration, Vector2 to)
    : GridBlockPropertyAnim<Vector2>(target, delay, duration, to, c => c.Scale, (c, v) => c.Scale = v, Vector2.Lerp);

public sealed class GridBlockMoveAnim(GridSpriteBlock? target, float delay, float duration, Vector2 to)
    : GridBlockPropertyAnim<Vector2>(
        target,
        delay,
        duration,
        to,
        c => c.Position,
        (c, v) => c.Position = v,
        Vector2.Lerp
    );

/// <summary>
/// A plain lerp that takes no shorter way round: from 350 to 10 it runs down through 180.
/// </summary>
public sealed class GridBlockRotateAnim(GridSpriteBlock? target, float delay, float duration, float to)
    : GridBlockPropertyAnim<float>(target, delay, duration, to, c => c.Rotate, (c, v) => c.Rotate = v, float.Lerp);

/// <summary>
/// The colour is read again at each step and only its alpha replaced, so a tint changed meanwhile
/// is kept. The floor matters for a target below 0: from 1 to -1, progress 0.75 gives -0.5, which
/// is written as 0.
/// </summary>
public sealed class GridBlockFadeAnim(GridSpriteBlock? target, float delay, float duration, float to)
    : GridBlockPropertyAnim<float>(
        target,
        delay,
        duration,
        to,
        c => c.Color.Alpha,
        (c, alpha) => c.Color = c.Color.WithAlpha(Math.Max(0, alpha)),
        float.Lerp
    );
