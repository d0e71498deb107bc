/*
 * Snaps a pop-up to a screen edge in two ways: SetupPos places it at once, while the end of a drag
 * starts a slide there. Both take the place from GetNearestEdgePos, store it in restingPlace and
 * report it through OnPosUpdate. Each late update compares the screen and pop-up sizes with those
 * last seen and places the pop-up again when either has changed.
 */
namespace Game.Debugging.Popups;

/// <summary>
/// Keeps a pop-up at an edge of the screen, and lets it be dragged to another. Positions are in screen pixels.
/// </summary>
public sealed class DebugConsoleDraggable : Component, IDrag
{
    /// <summary>
    /// Share of the way covered per second, so a slide takes a quarter of a second.
    /// </summary>
    const float AttachMoveSpeed = 4;

    Routine? slide;
    Vector2 size;
    Vector2 screenSize;
    Vector2 restingPlace;

    /// <summary>Raised with the place where the pop-up comes to rest.</summary>
    public event Action<Vector2>? OnPosUpdate;

    public bool CanDrag { get; set; }

    Vector2 Position
    {
        get => ScreenPixels.FromCanvas(Node.WorldPosition);
        set => Node.WorldPosition = ScreenPixels.ToCanvas(value);
    }

    /// <summary>Moves the pop-up at once to the edge nearest to the position.</summary>
    public void SetupPos(Vector2 pos)
    {
        // A running slide would go on writing Position and undo the placement.
        slide?.Stop();
        size = Node.Size;
        screenSize = ScreenPixels.Size;
        Position = restingPlace = GetNearestEdgePos(Node, pos);
        OnPosUpdate?.Invoke(restingPlace);
    }

    public static Vector2 GetNearestEdgePos(Node rect, Vector2 pos)
    {
        var screen = ScreenPixels.Size;
        // Half the pop-up's size in pixels, because positions refer to its centre.
        var min = rect.Rect.Size * rect.WorldScale * ScreenPixels.PerUnit / 2;
        var max = screen - min;
        var inside = Vector2.Clamp(pos, min, max);
        var (left, right) = (pos.X, Math.Abs(pos.X - screen.X));
        var (bottom, top) = (Math.Abs(pos.Y), Math.Abs(pos.Y - screen.Y));
        // On a 1000 by 600 screen with a 100 by 100 pop-up, (200, 250) is 200 from the left and
        // 250 from the bottom, so it goes to (50, 250). A tie between the two pairs goes to the
        // bottom or top.
        return Math.Min(left, right) < Math.Min(bottom, top)
            ? inside with
            {
                X = left < right ? min.X : max.X,
            }
            : inside with
            {
                Y = bottom < top ? min.Y : max.Y,
            };
    }

    public IEnumerator<Wait> MoveToPosAnimation(Vector2 targetPos)
    {
        var start = Position;
        for (var t = 0f; t < 1; )
        {
            t += App.Clock.RealDelta * AttachMoveSpeed;
            // Capping t at 1 makes the last step land exactly on the target.
            Position = Vector2.Lerp(start, targetPos, Math.Min(t, 1));
            yield return Wait.Frame;
        }
    }

    public void OnDrag(Pointer pointer)
    {
        if (!CanDrag)
            return;
        slide?.Stop();
        Node.WorldPosition = pointer.Position;
    }

    public void OnEndDrag(Pointer pointer)
    {
        if (!CanDrag)
            return;
        restingPlace = GetNearestEdgePos(Node, Position);
        // Listeners hear of the final place before the slide begins.
        OnPosUpdate?.Invoke(restingPlace);
        slide = Run(MoveToPosAnimation(restingPlace));
    }

    protected override void OnLateUpdate()
    {
        // The resting place keeps its proportions: (50, 300) on 1000 by 600 becomes (25, 600) on
        // 500 by 1200 and is then snapped again. Max avoids dividing by zero while screenSize is
        // unset, before the first SetupPos.
        if (screenSize != ScreenPixels.Size)
            SetupPos(restingPlace * ScreenPixels.Size / Vector2.Max(screenSize, Vector2.One));
        else if (size != Node.Size)
            SetupPos(Position);
    }
}
