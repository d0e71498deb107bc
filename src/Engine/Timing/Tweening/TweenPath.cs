/*
 * Builds a polyline once, on construction, together with the running length up to each vertex. At
 * then looks up the stretch that contains the wanted distance and interpolates inside it, so equal
 * steps of t cover equal lengths however unevenly the points lie. It reads the first two vertices,
 * so a path needs at least two points.
 */
namespace Engine.Timing.Tweening;

/// <summary>A path through points, straight or as a spline, travelled at constant speed.</summary>
public sealed class TweenPath
{
    const int SegmentsPerSpan = 10;
    readonly Vector2[] polyline;
    readonly float[] distances;

    public TweenPath(ReadOnlySpan<Vector2> points, bool straight = false)
    {
        polyline = straight ? points.ToArray() : Smooth(points);
        distances = new float[polyline.Length];
        for (var i = 1; i < polyline.Length; i++)
            distances[i] = distances[i - 1] + Vector2.Distance(polyline[i - 1], polyline[i]);
    }

    /// <summary>Samples a Catmull-Rom spline, extrapolating a control point beyond each end.</summary>
    static Vector2[] Smooth(ReadOnlySpan<Vector2> points)
    {
        // Three points make 2 spans and 2 * 10 + 1 = 21 vertices.
        var n = points.Length - 1;
        var line = new Vector2[n * SegmentsPerSpan + 1];
        for (var i = 0; i < n; i++)
        {
            var b = points[i];
            var c = points[i + 1];
            // At an end the neighbour is mirrored: b = (0, 0) and c = (4, 0) give a = (-4, 0).
            var a = i > 0 ? points[i - 1] : 2 * b - c;
            var d = i < n - 1 ? points[i + 2] : 2 * c - b;
            for (var k = 0; k < SegmentsPerSpan; k++)
            {
                var t = k / (float)SegmentsPerSpan;
                var sum =
                    2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t;
                line[i * SegmentsPerSpan + k] = .5f * sum;
            }
        }
        // The spans stop at t = 0.9, so the last point is added here.
        line[^1] = points[n];
        return line;
    }

    /// <summary>The point at a share of the path's length, from 0 to 1.</summary>
    public Vector2 At(float t)
    {
        var distance = t * distances[^1];
        var next = 1;
        // Stopping at the last stretch keeps the index valid for t above 1, which the clamp then
        // holds at the end.
        while (next < polyline.Length - 1 && distances[next] < distance)
            next++;
        // Coincident points give a length of 0, which must not be divided by.
        var length = distances[next] - distances[next - 1];
        return length > 0
            ? Vector2.Lerp(
                polyline[next - 1],
                polyline[next],
                Math.Clamp((distance - distances[next - 1]) / length, 0, 1)
            )
            : polyline[next];
    }
}
