/*
 * Sorts components by the hooks their types override and calls those hooks in the order of adding.
 * Update and LateUpdate both run pending starts first, so OnStart precedes a component's other
 * hooks. Hooks may add or remove components during a pass: additions go to the end and removals
 * only blank a slot, so indexes stay valid.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Scene;

/// <summary>Calls the start, update and late-update hooks of the enabled components that override them.</summary>
sealed class UpdateLoop
{
    readonly record struct Hooks(bool Start, bool Update, bool LateUpdate);

    static readonly ConcurrentDictionary<Type, Hooks> hooks = [];

    readonly List<Component?> starting = [];
    readonly List<Component?> updating = [];
    readonly List<Component?> lateUpdating = [];

    public void Add(Component c)
    {
        var wants = hooks.GetOrAdd(c.GetType(), FindHooks);
        if (wants.Start && !c.Started)
            starting.Add(c);
        if (wants.Update)
            updating.Add(c);
        if (wants.LateUpdate)
            lateUpdating.Add(c);
    }

    static Hooks FindHooks(Type type) =>
        new(
            Overrides(type, nameof(Component.OnStart)),
            Overrides(type, nameof(Component.OnUpdate)),
            Overrides(type, nameof(Component.OnLateUpdate))
        );

    /// <summary>
    /// Reflection finds the most derived version, so an override inherited from a class between the
    /// type and Component counts too.
    /// </summary>
    static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!.DeclaringType
        != typeof(Component);

    public void Remove(Component c)
    {
        foreach (var list in (ReadOnlySpan<List<Component?>>)[starting, updating, lateUpdating])
            if (list.IndexOf(c) is >= 0 and var i)
                list[i] = null; // the list may be being iterated, so CallAll closes the gap later
    }

    public void Update(App app)
    {
        StartPending(app);
        CallAll(app, updating, static c => c.OnUpdate());
    }

    public void LateUpdate(App app)
    {
        StartPending(app); // for components added during the updates
        CallAll(app, lateUpdating, static c => c.OnLateUpdate());
    }

    void StartPending(App app)
    {
        // Count is read again each time, so a component added by an OnStart is started in this
        // same pass.
        for (var i = 0; i < starting.Count; i++)
            if (starting[i] is { } c)
            {
                // Set before the call, so that a component added again from its own OnStart is not
                // queued twice.
                c.Started = true;
                app.RunGuarded(c, static c => c.OnStart());
            }
        starting.Clear();
    }

    static void CallAll(App app, List<Component?> list, Action<Component> call)
    {
        var gaps = false;
        var count = list.Count; // components added from here on are first called in the next frame
        for (var i = 0; i < count; i++)
            if (list[i] is { } c)
                app.RunGuarded(c, call);
            else
                gaps = true;
        // Done after the loop, because shifting items during it would skip some. A slot blanked
        // behind i may stay until the next pass.
        if (gaps)
            list.RemoveAll(static c => c == null);
    }
}
