using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Scene;

/// <summary>Calls the components that want to be called each frame.</summary>
sealed class UpdateLoop
{
    static readonly ConcurrentDictionary<Type, (bool start, bool update, bool late)> hooks = [];

    readonly List<Component?> starting = [];
    readonly List<Component?> updating = [];
    readonly List<Component?> lateUpdating = [];

    public void Add(Component c)
    {
        var wants = hooks.GetOrAdd(
            c.GetType(),
            static t =>
                (
                    Overrides(t, nameof(c.OnStart)),
                    Overrides(t, nameof(c.OnUpdate)),
                    Overrides(t, nameof(c.OnLateUpdate))
                )
        );
        if (wants.start && !c.Started)
            starting.Add(c);
        if (wants.update)
            updating.Add(c);
        if (wants.late)
            lateUpdating.Add(c);
    }

    static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!.DeclaringType
        != typeof(Component);

    public void Remove(Component c)
    {
        foreach (var list in (ReadOnlySpan<List<Component?>>)[starting, updating, lateUpdating])
            if (list.IndexOf(c) is >= 0 and var i)
                list[i] = null; // the list may be under way: close the gap later
    }

    public void Update(App app)
    {
        StartPending(app);
        CallAll(app, updating, static c => c.OnUpdate());
    }

    public void LateUpdate(App app)
    {
        StartPending(app); // those that came during the updates
        CallAll(app, lateUpdating, static c => c.OnLateUpdate());
    }

    void StartPending(App app)
    {
        for (var i = 0; i < starting.Count; i++)
            if (starting[i] is { } c)
            {
                c.Started = true;
                app.RunGuarded(c, static c => c.OnStart());
            }
        starting.Clear();
    }

    static void CallAll(App app, List<Component?> list, Action<Component> call)
    {
        var gaps = false;
        for (int i = 0, n = list.Count; i < n; i++) // what joins now is called from the next frame on
            if (list[i] is { } c)
                app.RunGuarded(c, call);
            else
                gaps = true;
        if (gaps)
            list.RemoveAll(static c => c == null);
    }
}
