namespace Engine.Timing;

/// <summary>A way through points, walked at an even pace: straight from one to the next, or in a soft line through all.</summary>
public sealed class Route
{
    const int Fineness = 10;                                                 // pieces between two points of a soft line
    readonly Vector2[] line;
    readonly float[] walked;

    public Route(ReadOnlySpan<Vector2> points, bool straight = false)
    {
        line = straight ? points.ToArray() : Soften(points);
        walked = new float[line.Length];
        for (var i = 1; i < line.Length; i++) walked[i] = walked[i - 1] + Vector2.Distance(line[i - 1], line[i]);
    }

    /// <summary>Catmull-Rom, each end drawn on as its last piece would go.</summary>
    static Vector2[] Soften(ReadOnlySpan<Vector2> points)
    {
        var n = points.Length - 1;
        var line = new Vector2[n * Fineness + 1];
        for (var i = 0; i < n; i++)
        {
            var b = points[i];
var c = points[i + 1];
            var a = i > 0 ? points[i - 1] : 2 * b - c;
            var d = i < n - 1 ? points[i + 2] : 2 * c - b;
            for (var k = 0; k < Fineness; k++)
            {
                var t = k / (float)Fineness;
                line[i * Fineness + k] = .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
            }
        }
        line[^1] = points[n];
        return line;
    }

    public Vector2 At(float t)
    {
        var far = t * walked[^1];
        var next = 1;
        while (next < line.Length - 1 && walked[next] < far) next++;
        var piece = walked[next] - walked[next - 1];
        return piece > 0 ? Vector2.Lerp(line[next - 1], line[next], Math.Clamp((far - walked[next - 1]) / piece, 0, 1)) : line[next];
    }
}
