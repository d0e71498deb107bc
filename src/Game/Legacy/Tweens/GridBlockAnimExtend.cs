/*
 * Offers the cell tweens as calls on the cell itself: each builds its tween, adds it to
 * GridBlockAnimManager and returns it, so that ease and handlers can be chained before Start.
 */
using Game.BrickBoard.Views.Quads;

namespace Game.Legacy.Tweens;

/// <summary>Makes and registers tweens of a cell. Each waits for its <see cref="GridBlockAnimation.Start"/>.</summary>
public static class GridBlockAnimExtend
{
    /// <summary>
    /// Earlier tweens of the same cell are not looked for or stopped, so two running on one
    /// property both write to it each frame.
    /// </summary>
    public static GridBlockAnimation DoScale(
        this GridSpriteBlock? target,
        float delay,
        float duration,
        Vector2 scale
    ) => GridBlockAnimManager.AddAnimation(new GridBlockScaleAnim(target, delay, duration, scale));

    public static GridBlockAnimation DoLocalMove(
        this GridSpriteBlock? target,
        float delay,
        float duration,
        Vector2 to
    ) => GridBlockAnimManager.AddAnimation(new GridBlockMoveAnim(target, delay, duration, to));

    public static GridBlockAnimation DoRotate(this GridSpriteBlock? target, float delay, float duration, float to) =>
        GridBlockAnimManager.AddAnimation(new GridBlockRotateAnim(target, delay, duration, to));

    public static GridBlockAnimation DoFade(this GridSpriteBlock? target, float delay, float duration, float to) =>
        GridBlockAnimManager.AddAnimation(new GridBlockFadeAnim(target, delay, duration, to));
}
