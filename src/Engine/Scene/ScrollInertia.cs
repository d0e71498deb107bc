namespace Engine.Scene;

/// <summary>The motion of a scrolled list after it is released, along one axis.</summary>
public sealed class ScrollInertia
{
    /// <summary>The fraction of the velocity that is left after a second.</summary>
    const float DecelerationRate = .135f;
    const float MinSpeed = 1;

    public float Elasticity { get; set; } = .1f;
    public float FollowSeconds { get; set; } = .1f;

    /// <summary>In units per second.</summary>
    public float Velocity { get; set; }
    public float LastPosition { get; set; }

    public void Stop() => Velocity = 0;

    public void Drag(float position, float seconds) =>
        Velocity += ((position - LastPosition) / seconds - Velocity) * Math.Clamp(seconds / FollowSeconds, 0, 1);

    /// <param name="rest">The nearest position within the list's bounds.</param>
    public float Next(float position, float rest, float seconds)
    {
        if (MathF.Abs(rest - position) > 1e-5f)
            return SpringBack(position, rest, seconds);
        Velocity *= MathF.Pow(DecelerationRate, seconds);
        StopIfSlow();
        return position + Velocity * seconds;
    }

    /// <summary>A critically damped spring, which returns as fast as possible without overshooting.</summary>
    float SpringBack(float position, float rest, float seconds)
    {
        var pull = 2 / Elasticity;
        var away = position - rest;
        var decay = MathF.Exp(-pull * seconds);
        var push = (Velocity + pull * away) * seconds;
        Velocity = (Velocity - pull * push) * decay;
        StopIfSlow();
        return rest + (away + push) * decay;
    }

    void StopIfSlow()
    {
        if (MathF.Abs(Velocity) < MinSpeed)
            Velocity = 0;
    }

    /// <summary>
    /// Returns how far a list stretches when pulled past its end; always less than the view's length.
    /// </summary>
    public static float RubberBand(float pulled, float view) =>
        MathF.Sign(pulled) * (1 - 1 / (MathF.Abs(pulled) * .55f / view + 1)) * view;
}
