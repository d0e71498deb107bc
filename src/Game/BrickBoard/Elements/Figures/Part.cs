namespace Game.BrickBoard.Elements.Figures;

/// <summary>How one property of a part changes in a motion. Times are in seconds.</summary>
public sealed record Channel(Part Part, Property Property, Keyframe[] Keys)
{
    /// <summary>Stays as the motion leaves it.</summary>
    public Channel Held => this with { Keys = [Keys[^1] with { Time = 0 }] };
}

/// <summary>A bone of a figure with its pictures, which all share the figure's frame.</summary>
public sealed class Part(params Sprite[] pages)
{
    public IReadOnlyList<Sprite> Pages { get; } = pages;

    /// <summary>Where it turns, from the top left of its picture; by default the centre.</summary>
    public Vector2? Joint { get; init; }

    /// <summary>How far it lies from its place in the frame.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>Its size at rest; a motion's scales are factors of it.</summary>
    public float Size { get; init; } = 1;

    /// <summary>It shows only where a motion fades it in.</summary>
    public bool Hidden { get; init; }

    /// <summary>Its first picture is for one hit point, its second for two, and so on.</summary>
    public bool ShowsHp { get; init; }

    public Channel Turn(params (float Time, float Degrees)[] keys) => Plain(Property.Rotation, keys);

    public Channel Swell(params (float Time, float Factor)[] keys) => Plain(Property.Scale, keys);

    public Channel Fade(params (float Time, float Alpha)[] keys) => Plain(Property.Alpha, keys);

    public Channel Show(params (float Time, float Page)[] keys) => Plain(Property.Page, keys);

    public Channel Squash(params (float Time, float X, float Y)[] keys) => Paired(Property.Scale, keys);

    public Channel Shift(params (float Time, float X, float Y)[] keys) => Paired(Property.Position, keys);

    /// <summary>Turns to one side and the other, a number of times within the seconds, and ends straight.</summary>
    public Channel Sway(float degrees, float seconds, int times = 1)
    {
        const int KeysPerSwing = 8;
        var count = times * KeysPerSwing;
        var keys = Enumerable
            .Range(0, count + 1)
            .Select(i => new Keyframe(seconds * i / count, degrees * MathF.Sin(MathF.Tau * i / KeysPerSwing)))
            .ToArray();
        // A spline would come to rest at both ends, which shows as a stutter in a loop.
        keys[0] = keys[0] with
        {
            Ease = Ease.Linear,
        };
        keys[^2] = keys[^2] with { Ease = Ease.Linear };
        return new(this, Property.Rotation, keys);
    }

    Channel Plain(Property property, (float Time, float Value)[] keys) =>
        new(this, property, [.. keys.Select(key => new Keyframe(key.Time, key.Value))]);

    Channel Paired(Property property, (float Time, float X, float Y)[] keys) =>
        new(this, property, [.. keys.Select(key => new Keyframe(key.Time, key.X, key.Y))]);
}
