namespace Engine.Timing;

/// <summary>How a change runs, from 0 to 1.</summary>
public sealed class Ease(Func<float, float> at)
{
    public float At(float t) => at(t);

    public static readonly Ease
        Linear = new(t => t),
        OutQuad = new(t => t * (2 - t)),
        InBack = new(t => t * t * (2.70158f * t - 1.70158f)),
        OutBack = new(t => 1 + (t - 1) * (t - 1) * (2.70158f * (t - 1) + 1.70158f));
}
