using System.Collections;
using System.Runtime.CompilerServices;

namespace Engine.Timing.Animation;

/// <summary>
/// A timeline as a table: what changes, with its value at some moments, and what happens at others. An <see cref="Animator"/> plays it.
/// <code>
/// new Clip("open")
/// {
///     { lid, Property.Rotation, new(0, 0), new(.3f, -70, Ease.OutBack) },
///     { latch, Property.Page, new(.1f, 1) },
///     { .25f, Creak },
/// }
/// </code>
/// </summary>
/// <param name="seconds">A clip is as long as its last moment, or longer when this says so.</param>
public sealed class Clip(string name, bool loops = false, float seconds = 0) : IEnumerable
{
    internal sealed record Row(Component Of, Property Property, Curve Curve)
    {
        /// <summary>Shared by all clips of an animator that change the same.</summary>
        public AnimatedProperty? Channel { get; set; }
    }

    internal readonly List<Row> Rows = [];
    internal readonly List<(float Time, Action Call)> Calls = [];

    public string Name => name;
    public bool Loops => loops;
    public float Length { get; private set; } = seconds;

    public void Add(Component of, Property property, params Keyframe[] keys) =>
        Add(new Row(of, property, property.CurveThrough(keys)));

    /// <summary>One value all along.</summary>
    [OverloadResolutionPriority(1)]
    public void Add(Component of, Property property, Keyframe always) => Add(of, property, [always]);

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
