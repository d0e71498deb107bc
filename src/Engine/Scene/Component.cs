namespace Engine.Scene;

/// <summary>
/// Something that lives on a node. Override the hooks you need: those called each frame cost nothing where nobody overrides them.
/// Waking happens inside the call that adds the component, or as soon as its node is part of the living tree.
/// </summary>
public abstract class Component
{
    bool enabled = true;
bool woken;
bool on;

    public Node Node { get; internal set; } = null!;
    public App App => Node.Home ?? App.Current;
    internal bool Started { get; set; }
    public bool Destroyed { get; private protected set; }
    public bool Enabled { get => enabled; set { enabled = value; Sync(); } }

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
        if (Destroyed) return;
        Enabled = false;
        Expire();
        Node.Forget(this);
    }

    internal void Expire()
    {
        if (Destroyed) return;
        Destroyed = true;
        StopRoutines();
        if (woken) App.Guard(this, static c => c.OnDestroy());
    }

    /// <summary>Brings the component's own state in line with its node's.</summary>
    internal void Sync()
    {
        if (Destroyed || Node == null) return;
        if (!woken && Node.Living)
        {
            woken = true;
            App.Guard(this, static c => c.OnWake());
        }
        if (!Node.Living) StopRoutines();
        var now = woken && enabled && Node.Living;
        if (now == on) return;
        on = now;
        if (on)
        {
            App.Heartbeat.Add(this);
            App.Guard(this, static c => c.OnEnable());
        }
        else
        {
            App.Heartbeat.Remove(this);
            App.Guard(this, static c => c.OnDisable());
        }
    }
}
