using Engine.Platform;

namespace Engine.Scene;

/// <summary>
/// A behaviour attached to a node. Per-frame hooks cost nothing unless they are overridden. An exception in a hook is
/// logged and the frame goes on.
/// </summary>
public abstract class Component
{
    bool enabled = true;
    bool woken;
    UpdateLoop? runningIn;

    /// <summary>
    /// The node that this component belongs to. It is null until the component is added, so also in its constructor.
    /// </summary>
    public Node Node { get; internal set; } = null!;
    public App App => Node.OwnerApp ?? App.Current;
    internal bool Started { get; set; }
    public bool Destroyed { get; private protected set; }

    /// <summary>Switches this component's updates and pointer events on or off. Its routines keep running.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            SyncState();
        }
    }

    /// <summary>
    /// Called once, when the node is first active in the tree; inside <c>Add</c> if it is active already.
    /// </summary>
    protected internal virtual void OnWake() { }

    /// <summary>
    /// Called after <see cref="OnWake"/>, and again whenever the component is re-enabled or its node reactivated.
    /// </summary>
    protected internal virtual void OnEnable() { }

    /// <summary>Called once, before the first update.</summary>
    protected internal virtual void OnStart() { }

    /// <summary>Called every frame, after input and before tweens and routines.</summary>
    protected internal virtual void OnUpdate() { }

    /// <summary>Called every frame, after tweens and routines and before layout.</summary>
    protected internal virtual void OnLateUpdate() { }

    /// <summary>
    /// Called when the component is disabled or its node deactivated, and so also before it is destroyed.
    /// </summary>
    protected internal virtual void OnDisable() { }

    /// <summary>Called only on a component that has woken.</summary>
    protected internal virtual void OnDestroy() { }

    /// <summary>
    /// Called when the window is minimised or a panel of the system opens, and when the game goes on. Save here: there
    /// may be no further frame.
    /// </summary>
    protected internal virtual void OnAppPause(bool paused) { }

    protected internal virtual void OnAppFocus(bool focused) { }

    /// <summary>
    /// Called when the game pauses, and when the window loses the focus or changes its size. Put back what the player
    /// holds: a release may never come, or come from elsewhere.
    /// </summary>
    protected internal virtual void OnInputLost() { }

    /// <summary>Called on a clean shutdown, before the last saves are written. A killed game does not get it.</summary>
    protected internal virtual void OnAppQuit() { }

    /// <summary>
    /// Starts a routine and runs its first step now. It stops when this component is destroyed or its node deactivated.
    /// </summary>
    public Routine Run(IEnumerator<Wait> steps) => App.Routines.Start(this, steps);

    public void StopRoutines() => App.Routines.Stop(this);

    /// <summary>
    /// Destroys the component inside this call, not at the end of the frame. Calling it again does nothing.
    /// </summary>
    public virtual void Destroy()
    {
        if (Destroyed)
            return;
        Enabled = false;
        MarkDestroyed();
        Node.RemoveComponent(this);
    }

    internal void MarkDestroyed()
    {
        if (Destroyed)
            return;
        Destroyed = true;
        StopRoutines();
        if (woken)
            App.RunGuarded(this, static c => c.OnDestroy());
    }

    /// <summary>Wakes, enables or disables the component to match its node's state.</summary>
    internal void SyncState()
    {
        if (Destroyed || Node == null)
            return;
        if (!woken && Node.ActiveInTree)
        {
            woken = true;
            App.RunGuarded(this, static c => c.OnWake());
        }
        if (!Node.ActiveInTree)
            StopRoutines();
        var shouldRun = woken && enabled && Node.ActiveInTree;
        if (shouldRun == (runningIn != null))
            return;
        if (runningIn == null)
        {
            runningIn = Node.FindInParents<SystemLayer>()?.UpdateLoop ?? App.UpdateLoop;
            runningIn.Add(this);
            App.RunGuarded(this, static c => c.OnEnable());
        }
        else
        {
            runningIn.Remove(this);
            runningIn = null;
            App.RunGuarded(this, static c => c.OnDisable());
        }
    }
}
