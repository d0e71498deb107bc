/*
 * Starts scale, fade, rotation and move together on each diagonal cell, with each cell beginning a
 * little after the one before.
 */
using Game.BrickBoard.Views.Quads;
using Game.Legacy.Tweens;

namespace Game.Debugging.Panels;

/// <summary>Plays all four cell tweens along the diagonal of a grid.</summary>
public sealed class GridSpriteDebug(GridSprite sprite) : Component
{
    const float Stagger = .5f;
    const float Duration = .75f;

    public void Test()
    {
        // The smaller side bounds the diagonal: 3 rows and 5 columns give cells 0 to 2, with
        // delays 0, 0.5 and 1.
        for (var i = 0; i < Math.Min(sprite.Row, sprite.Column); i++)
        {
            var cell = sprite[i, i];
            var delay = Stagger * i;
            cell.DoScale(delay, Duration, Vector2.Zero).Start();
            cell.DoFade(delay, Duration, 0).Start();
            cell.DoRotate(delay, Duration, 360).Start();
            cell.DoLocalMove(delay, Duration, Vector2.Zero).Start();
        }
    }

    protected override void OnWake() => Node.Add(new GridBlockAnimComponent());
}
