namespace Game.Shell.Widgets.Flights;

public enum FlyType
{
    Line,
    Jump,
}

/// <summary>One leg of a flight, in world positions. Only the first leg's <c>From</c> is used.</summary>
public sealed record FlyParam(Vector2 From, Vector2 To, float Duration)
{
    public float DelayWhenStart { get; init; }
    public float DelayWhenArrive { get; init; }
    public FlyType Type { get; init; }

    /// <summary>The flight begins with this leg.</summary>
    public bool IsHead { get; init; }

    /// <summary>The flight ends with this leg.</summary>
    public bool IsTrail { get; init; }
    public Ease Ease { get; init; } = Ease.OutQuad;
}
