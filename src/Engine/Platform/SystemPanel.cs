namespace Engine.Platform;

/// <summary>
/// Covers the window and pauses the game from the moment it is added to <see cref="App.SystemLayer"/> until it is
/// destroyed. It takes the pointer and Escape. Phone messages still arrive.
/// </summary>
public abstract class SystemPanel : Box
{
    protected SystemPanel(SKColor backdrop)
        : base(backdrop) => Anchor = Anchor.Fill;

    /// <summary>Called on Escape while this is the front panel.</summary>
    protected internal abstract void OnBack();

    protected internal sealed override void OnEnable() => App.SystemLayer.Opened(this);

    protected internal sealed override void OnDisable() => App.SystemLayer.Closed(this);
}
