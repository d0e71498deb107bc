namespace Game.Shell.Widgets.Lists;

/// <summary>How something that was pushed goes on by itself, along one line.</summary>
sealed class ScrollInertia
{
    /// <summary>The part of the speed that is left after a second.</summary>
    const float DecelerationRate = .135f;
    const float MinSpeed = 1;

    public float Elasticity { get; set; } = .1f;
    public float FollowSeconds { get; set; } = .1f;

    /// <summary>Units a second.</summary>
    public float Velocity { get; set; }
    public float LastPosition { get; set; }

    public void Stop() => Velocity = 0;

    public void Drag(float place, float seconds) =>
        Velocity += ((place - LastPosition) / seconds - Velocity) * Math.Clamp(seconds / FollowSeconds, 0, 1);

    /// <param name="home">The nearest place where it may rest.</param>
    public float Next(float place, float home, float seconds)
    {
        if (MathF.Abs(home - place) > 1e-5f)
            return SpringBack(place, home, seconds);
        Velocity *= MathF.Pow(DecelerationRate, seconds);
        StopIfSlow();
        return place + Velocity * seconds;
    }

    /// <summary>A critically damped spring: as fast as it can be without swinging over.</summary>
    float SpringBack(float place, float home, float seconds)
    {
        var pull = 2 / Elasticity;
        var away = place - home;
        var decay = MathF.Exp(-pull * seconds);
        var push = (Velocity + pull * away) * seconds;
        Velocity = (Velocity - pull * push) * decay;
        StopIfSlow();
        return home + (away + push) * decay;
    }

    void StopIfSlow()
    {
        if (MathF.Abs(Velocity) < MinSpeed)
            Velocity = 0;
    }

    /// <summary>How far something gives that is pulled so far past its end; never as far as the view is long.</summary>
    public static float RubberBand(float pulled, float view) =>
        MathF.Sign(pulled) * (1 - 1 / (MathF.Abs(pulled) * .55f / view + 1)) * view;
}
