namespace Engine.Timing.Tweening;

/// <summary>Selects among the up to four numbers of a <see cref="Property"/>.</summary>
[Flags]
public enum Axes
{
    X = 1,
    Y = 2,
    Z = 4,
    W = 8,
    XY = X | Y,
    All = XY | Z | W,
}
