namespace Game.Shell.Widgets.Texts;

public enum CurveType
{
    Ring,
    Curve,
}

/// <summary>Bends its text along a ring or a curve, across the width of the text's node.</summary>
public sealed class CurvedText(CurveType type = CurveType.Ring) : Component
{
    float builtWidth;
    TweenPath? route;

    public float radius { get; init; } = 100;

    /// <summary>The height at each point of the width, which runs from 0 to 1.</summary>
    public Curve curveForText { get; init; } = new(new(0, 0, Ease.Linear), new(1, 10));

    /// <summary>The number of segments of the curve.</summary>
    public int detail { get; init; } = 200;

    /// <summary>On a ring, the part of it that the text covers; on a curve, how much closer the letters stand.</summary>
    public float density { get; init; }

    /// <summary>Where the text begins: in half turns on a ring, as a fraction of the length on a curve.</summary>
    public float offset { get; init; }

    protected override void OnEnable() => ((Text)Node).Bend = Bend;

    protected override void OnDisable() => ((Text)Node).Bend = null;

    LetterPose Bend(Vector2 letter)
    {
        var room = Node.Rect;
        var t = (letter.X - room.Min.X) / room.Size.X;
        var (place, degrees) = type == CurveType.Ring ? OnRing(t, room.Size.X) : OnCurve(t, room.Size.X);
        return new(new(room.Min.X + place.X, letter.Y + place.Y), degrees);
    }

    (Vector2, float) OnRing(float t, float width)
    {
        var angle = (offset + (1 - t) * 2 * density) * MathF.PI;
        return (new(width / 2 + radius * MathF.Cos(angle), radius * MathF.Sin(angle)), angle * 180 / MathF.PI - 90);
    }

    (Vector2, float) OnCurve(float t, float width)
    {
        const float Near = .003f;
        if (builtWidth != width)
        {
            builtWidth = width;
            route = Build(width);
        }
        var at = offset + (t - .5f) * (1 - density) + .5f;
        var middle = Math.Clamp(at, Near, 1 - Near);
        var way = route!.At(middle + Near) - route.At(middle - Near);
        return (route.At(at), MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
    }

    TweenPath Build(float width)
    {
        var points = new Vector2[detail];
        for (var i = 0; i < detail; i++)
            points[i] = new((float)i / detail * width, curveForText.At((float)i / detail).X);
        return new(points, straight: true);
    }
}
