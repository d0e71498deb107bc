namespace Game.BrickBoard.Elements;

/// <summary>The values of <c>move</c> in the entity table.</summary>
public enum Gait
{
    None = 0,
    Jump = 1,
    Wriggle = 2,
}

/// <summary>How a view gets to another cell. A brick and the attachment on it take the same way.</summary>
static class Gaits
{
    public const float GlideSeconds = 1;
    const float JumpSeconds = .5f;
    const float JumpHeight = 100;

    /// <summary>Starts slowly, which gives the figure time to crouch.</summary>
    public static Tween DOLocalJump(Node view, Vector2 end)
    {
        var start = view.Position;
        var jumpPower = JumpHeight + Math.Max(0, start.Y - end.Y);
        return view.TweenFloat(0, 1, JumpSeconds, t => view.Position = t < 1 ? At(t) : end, Ease.InQuad);

        Vector2 At(float t) =>
            new(
                float.Lerp(start.X, end.X, t),
                float.Lerp(start.Y, end.Y, Ease.OutQuad.At(t)) + 4 * jumpPower * t * (1 - t)
            );
    }
}
