namespace Game.Props.Rotate;

/// <summary>Spins its node for ever, by <see cref="Target"/> degrees every <see cref="Duration"/> seconds.</summary>
public sealed class StarRotateAnim : Component
{
    Tween? spin;

    public float Target { get; init; } = -360;
    public float Duration { get; init; } = 60;

    protected override void OnWake() => spin = Node.RotateTo(Node.Rotation + Target, Duration, Ease.Linear).Loop(-1);

    protected override void OnDestroy() => spin?.Kill();
}
