using Game.BrickBoard.Views.Quads;

namespace Game.Legacy.Tweens;

public sealed class GridBlockScaleAnim(GridSpriteBlock? target, float delay, float duration, Vector2 to)
    : GridBlockAnimation(target, delay, duration)
{
    Vector2 from;

    protected override void InitStartState(GridSpriteBlock cell) => from = cell.Scale;

    protected override void UpdateAnimState(GridSpriteBlock cell, float progress) =>
        cell.Scale = Vector2.Lerp(from, to, progress);
}

public sealed class GridBlockMoveAnim(GridSpriteBlock? target, float delay, float duration, Vector2 to)
    : GridBlockAnimation(target, delay, duration)
{
    Vector2 from;

    protected override void InitStartState(GridSpriteBlock cell) => from = cell.Position;

    protected override void UpdateAnimState(GridSpriteBlock cell, float progress) =>
        cell.Position = Vector2.Lerp(from, to, progress);
}

public sealed class GridBlockRotateAnim(GridSpriteBlock? target, float delay, float duration, float to)
    : GridBlockAnimation(target, delay, duration)
{
    float from;

    protected override void InitStartState(GridSpriteBlock cell) => from = cell.Rotate;

    protected override void UpdateAnimState(GridSpriteBlock cell, float progress) =>
        cell.Rotate = float.Lerp(from, to, progress);
}

public sealed class GridBlockFadeAnim(GridSpriteBlock? target, float delay, float duration, float to)
    : GridBlockAnimation(target, delay, duration)
{
    float from;

    protected override void InitStartState(GridSpriteBlock cell) => from = cell.Color.Alpha;

    protected override void UpdateAnimState(GridSpriteBlock cell, float progress) =>
        cell.Color = cell.Color.WithAlpha(Math.Max(0, float.Lerp(from, to, progress)));
}
