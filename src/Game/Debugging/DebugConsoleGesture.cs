using Game.Debugging.Settings;

namespace Game.Debugging;

/// <summary>Counts the circles drawn in one stroke of the pointer. Points are in screen pixels.</summary>
public sealed class DebugConsoleGesture(DebugConsoleSettings settings)
{
    const float MinStep = 10;
    const int MinPoints = 10;

    readonly List<Vector2> points = new(256);
    int circles;

    /// <summary>Call it once a frame.</summary>
    public bool IsGestureDone()
    {
        if (settings.NumOfCircleToShow < 1)
            return false;
        var pointer = App.Current.Pointer;
        if (pointer.Down)
            AddGuesturePosition(ScreenPixels.FromCanvas(pointer.Position));
        else
            StartOver();
        if (points.Count < MinPoints || !ClosesCircle())
            return false;
        points.Clear();
        return ++circles >= settings.NumOfCircleToShow;
    }

    public void AddGuesturePosition(Vector2 point)
    {
        if (points.Count == 0 || Vector2.Distance(point, points[^1]) > MinStep)
            points.Add(point);
    }

    // A circle is a long way without a sharp turn that ends near its start.
    bool ClosesCircle()
    {
        var length = 0f;
        var previous = Vector2.Zero;
        for (var i = 0; i < points.Count - 2; i++)
        {
            var segment = points[i + 1] - points[i];
            if (Vector2.Dot(segment, previous) < 0)
            {
                StartOver();
                return false;
            }
            length += segment.Length();
            previous = segment;
        }
        var screen = (int)(ScreenPixels.Size.X + ScreenPixels.Size.Y);
        return length > screen / 4 && Vector2.Distance(points[^2], points[0]) < screen / 8;
    }

    void StartOver()
    {
        points.Clear();
        circles = 0;
    }
}
