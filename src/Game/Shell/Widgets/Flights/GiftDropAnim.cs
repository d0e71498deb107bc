namespace Game.Shell.Widgets.Flights;

public static class GiftDropAnim
{
    /// <summary>Sideways at an even pace, down ever faster.</summary>
    public static Tween PlayFlyEffect(Node fly, Vector2 target, float duration, Action? onComplete)
    {
        fly.MoveXTo(target.X, duration, Ease.Linear, world: true);
        return fly.MoveYTo(target.Y, duration, Ease.InCubic, world: true).Then(() => onComplete?.Invoke());
    }
}
