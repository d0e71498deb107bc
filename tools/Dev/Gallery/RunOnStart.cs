namespace Dev.Gallery;

/// <summary>Delays filling a view until it is in the scene.</summary>
sealed class RunOnStart(Action fill) : Component
{
    protected override void OnStart() => fill();
}
