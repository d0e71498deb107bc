namespace Engine.Timing.Tweening;

/// <summary>A way through points, walked at an even pace: straight from one to the next, or in a soft line through all.</summary>
public sealed class TweenPath
{
    const int SegmentsPerSpan = 10; // pieces between two points of a soft line
    readonly Vector2[] polyline;
    readonly float[] distances;

    public TweenPath(ReadOnlySpan<Vector2> points, bool straight = false)
    {
        polyline = straight ? points.ToArray() : Smooth(points);
        distances = new float[polyline.Length];
        for (var i = 1; i < polyline.Length; i++)
            distances[i] = distances[i - 1] + Vector2.Distance(polyline[i - 1], polyline[i]);
    }

    /// <summary>Catmull-Rom, each end drawn on as its last piece would go.</summary>
    static Vector2[] Smooth(ReadOnlySpan<Vector2> points)
    {
        var n = points.Length - 1;
        var line = new Vector2[n * SegmentsPerSpan + 1];
        for (var i = 0; i < n; i++)
        {
            var b = points[i];
            var c = points[i + 1];
            var a = i > 0 ? points[i - 1] : 2 * b - c;
            var d = i < n - 1 ? points[i + 2] : 2 * c - b;
            for (var k = 0; k < SegmentsPerSpan; k++)
            {
                var t = k / (float)SegmentsPerSpan;
                line[i * SegmentsPerSpan + k] =
                    .5f
                    * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
            }
        }
        line[^1] = points[n];
        return line;
    }

    public Vector2 At(float t)
    {
        var far = t * distances[^1];
        var next = 1;
        while (next < polyline.Length - 1 && distances[next] < far)
            next++;
        var piece = distances[next] - distances[next - 1];
        return piece > 0
            ? Vector2.Lerp(polyline[next - 1], polyline[next], Math.Clamp((far - distances[next - 1]) / piece, 0, 1))
            : polyline[next];
    }
}
