/*
 * Sorts components into lists by the hooks their class overrides, so a frame visits only those
 * with something to do. Update runs before LateUpdate in a frame, and both first start what is
 * waiting. Hooks may add or remove components during a pass: additions go to the end, and removals
 * leave a null that a later sweep closes.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Scene;

/// <summary>Calls the components that want to be called each frame.</summary>
sealed class Heartbeat
{
    static readonly ConcurrentDictionary<Type, (bool start, bool update, bool late)> hooks = [];

    readonly List<Component?> starting = [];
readonly List<Component?> updating = [];
readonly List<Component?> late = [];

    public void Add(Component c)
    {
        var wants = hooks.GetOrAdd(c.GetType(), static t => (Overrides(t, nameof(c.OnStart)), Overrides(t, nameof(c.OnUpdate)), Overrides(t, nameof(c.OnLateUpdate))));
        if (wants.start && !c.Started) starting.Add(c);
        if (wants.update) updating.Add(c);
        if (wants.late) late.Add(c);
    }

    /// <summary>
    /// The lookup finds the most derived version, so an override inherited from an intermediate
    /// class counts too.
    /// </summary>
    static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!.DeclaringType != typeof(Component);

    public void Remove(Component c)
    {
        // A component may leave before it was started, so the waiting list is searched as well.
        foreach (var list in (ReadOnlySpan<List<Component?>>)[starting, updating, late])
            if (list.IndexOf(c) is >= 0 and var i) list[i] = null;          // the list may be under way: close the gap later
    }

    public void Update(App app)
    {
        Start(app);
        Beat(app, updating, static c => c.OnUpdate());
    }

    /// <summary>
    /// A component added during the updates gets its first OnLateUpdate in this frame, before its
    /// first OnUpdate.
    /// </summary>
    public void LateUpdate(App app)
    {
        Start(app);                                                          // those that came during the updates
        Beat(app, late, static c => c.OnLateUpdate());
    }

    void Start(App app)
    {
        // Count is read afresh each time, so components added by an OnStart are started in this
        // same loop.
        for (var i = 0; i < starting.Count; i++)
            if (starting[i] is { } c)
            {
                // Set before the call, so that being disabled and enabled again inside OnStart
                // does not queue it twice.
                c.Started = true;
                app.Guard(c, static c => c.OnStart());
            }
        starting.Clear();
    }

    static void Beat(App app, List<Component?> list, Action<Component> call)
    {
        var gaps = false;
        for (int i = 0, n = list.Count; i < n; i++)                          // what joins now is called from the next frame on
            if (list[i] is { } c) app.Guard(c, call);
            else gaps = true;
        // A gap made behind the loop's position goes unnoticed here and is closed in the next
        // pass.
        if (gaps) list.RemoveAll(static c => c == null);
    }
}
