namespace Game.Shell.Widgets.Flights;

public static class GiftDropAnim
{
    /// <summary>Moves the node at an even pace horizontally while it accelerates vertically, like a fall.</summary>
    public static Tween PlayFlyEffect(Node fly, Vector2 target, float duration, Action? onComplete)
    {
        fly.MoveXTo(target.X, duration, Ease.Linear, world: true);
        return fly.MoveYTo(target.Y, duration, Ease.InCubic, world: true).Then(() => onComplete?.Invoke());
    }
}
