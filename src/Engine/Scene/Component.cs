namespace Engine.Scene;

/// <summary>
/// Something that lives on a node. Override the hooks you need: those called each frame cost nothing where nobody overrides them.
/// Waking happens inside the call that adds the component, or as soon as its node is part of the living tree.
/// </summary>
public abstract class Component
{
    bool enabled = true;
    bool woken;
    bool running;

    public Node Node { get; internal set; } = null!;
    public App App => Node.OwnerApp ?? App.Current;
    internal bool Started { get; set; }
    public bool Destroyed { get; private protected set; }
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            SyncState();
        }
    }

    protected internal virtual void OnWake() { }

    protected internal virtual void OnEnable() { }

    protected internal virtual void OnStart() { }

    protected internal virtual void OnUpdate() { }

    protected internal virtual void OnLateUpdate() { }

    protected internal virtual void OnDisable() { }

    protected internal virtual void OnDestroy() { }

    protected internal virtual void OnAppPause(bool paused) { }

    protected internal virtual void OnAppFocus(bool focused) { }

    protected internal virtual void OnAppQuit() { }

    /// <summary>Starts a routine; its first step runs now. It ends with this component's node.</summary>
    public Routine Run(IEnumerator<Wait> steps) => App.Routines.Start(this, steps);

    public void StopRoutines() => App.Routines.Stop(this);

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

    /// <summary>Brings the component's own state in line with its node's.</summary>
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
        var now = woken && enabled && Node.ActiveInTree;
        if (now == running)
            return;
        running = now;
        if (running)
        {
            App.UpdateLoop.Add(this);
            App.RunGuarded(this, static c => c.OnEnable());
        }
        else
        {
            App.UpdateLoop.Remove(this);
            App.RunGuarded(this, static c => c.OnDisable());
        }
    }
}
