using System.Collections;
using System.Runtime.CompilerServices;

namespace Engine.Timing.Animation;

/// <summary>
/// Keyframed properties and timed calls, written as a table, with times in seconds. An <see cref="Animator"/> plays
/// it; a clip belongs to the first animator that does.
/// <code>
/// new Clip("open")
/// {
///     { lid, Property.Rotation, new(0, 0), new(.3f, -70, Ease.OutBack) },
///     { latch, Property.Page, new(.1f, 1) },
///     { .25f, Creak },
/// }
/// </code>
/// </summary>
/// <param name="seconds">The least length; the clip always lasts until its last keyframe or call.</param>
public sealed class Clip(string name, bool loops = false, float seconds = 0) : IEnumerable
{
    internal sealed record Row(Component Target, Property Property, Curve Curve)
    {
        /// <summary>Shared by all of an animator's clips that animate this property.</summary>
        public AnimatedProperty? Animated { get; set; }
    }

    internal readonly List<Row> Rows = [];
    internal readonly List<(float Time, Action Call)> Calls = [];

    public string Name => name;
    public bool Loops => loops;
    public float Length { get; private set; } = seconds;

    public void Add(Component target, Property property, params Keyframe[] keys) =>
        Add(new Row(target, property, property.CurveThrough(keys)));

    /// <summary>Holds one value for the whole clip.</summary>
    [OverloadResolutionPriority(1)]
    public void Add(Component target, Property property, Keyframe constant) => Add(target, property, [constant]);

    internal void Add(Row row)
    {
        Rows.Add(row);
        Length = Math.Max(Length, row.Curve.Length);
    }

    public void Add(float time, Action call)
    {
        Calls.Add((time, call));
        Length = Math.Max(Length, time);
    }

    IEnumerator IEnumerable.GetEnumerator() => Rows.GetEnumerator();
}
