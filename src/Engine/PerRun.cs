using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Lets a static field hold a separate value for each running game, created on first use:
/// <code>static readonly PerRun&lt;List&lt;string&gt;&gt; seen = new(() => []);</code>
/// </summary>
public sealed class PerRun<T>(Func<T> factory)
    where T : class
{
    readonly int slot = App.NewSlot();

    public T Value => Unsafe.As<T>(App.Current.Slot(slot)) ?? Create();

    // The factory may create other values and so reallocate the slots: look the slot up afterwards.
    T Create()
    {
        var value = factory();
        App.Current.Slot(slot) = value;
        return value;
    }
}
