/*
 * Draws the hands that show a tap or a drag. Finger builds the hand and its ring under Tip and
 * supplies the press, which TapFinger and DragFinger place in their own looping sequences.
 * TapFinger starts its loop once, in OnStart. DragFinger builds trail and gesture in its first
 * OnUpdate and rebuilds both when the pointer kind changes, so Carry should be called before that
 * update.
 */
using Game.Modes.Tray;

namespace Game.Tutorials.Overlay;

/// <summary>
/// ShowOn slides the finger for any value but Click. Drag is zero, so a UiButtonClickNode built
/// from a screen type, which sets no finger type, gets the sliding one.
/// </summary>
public enum FingerType
{
    Drag = 0,
    Click = 1,
}

/// <summary>A hand that demonstrates a gesture over and over. The pointer passes through it.</summary>
public abstract class Finger : Node
{
    const float PressedScale = .9f;
    const float PressSeconds = .15f;

    readonly Image ring = new(Sprites.Touch) { Size = Sprites.Touch.Size, Alpha = 0 };
    readonly Image hand = new(Sprites.Finger);

    protected Finger(float scale)
    {
        Touchable = false;
        var size = Sprites.Finger.Size;
        hand.Size = size * scale;
        // Puts the pivot on the fingertip, 57 from the left and 24 from the top of the sprite; the
        // vertical part is flipped because Y points up. As a fraction it holds at any scale, and
        // the press shrinks the hand towards the touched point.
        hand.Pivot = new(57 / size.X, 1 - 24 / size.Y);
        Add(Tip.With(ring, hand));
    }

    /// <summary>The point that the hand touches.</summary>
    public Node Tip { get; } = new();

    protected void AddLight(Vector2 position) =>
        Add(new Image(Sprites.Glow) { Size = Sprites.Glow.Size, Position = position }).MoveToBack();

    /// <summary>Adds a press that begins at one moment and is lifted at another.</summary>
    protected Sequence Press(Sequence gesture, float at, float until) =>
        gesture
            .Insert(at, hand.ScaleTo(PressedScale, PressSeconds, from: 1))
            .Join(ring.ScaleTo(1.2f, .42f, from: .5f))
            .Join(ring.FadeTo(0, .42f, Ease.InQuad, from: 1))
            .Insert(until, hand.ScaleTo(1, .2f, from: PressedScale));
}

public sealed class TapFinger : Finger
{
    public TapFinger(Vector2? light)
        : base(scale: 1)
    {
        if (light is { } position)
            AddLight(position);
    }

    /// <summary>
    /// The lift starts at .15, just as the press is complete. The ring lasts longest, .42 seconds,
    /// so with the delay of .78 a round takes 1.2 seconds.
    /// </summary>
    protected override void OnStart() => Press(new(this), at: 0, until: .15f).AppendDelay(.78f).Loop(-1);
}

/// <summary>Drags along a dotted line. It asks for the end anew when the player changes between mouse and touch.</summary>
public sealed class DragFinger : Finger
{
    const float DotGap = 42;
    const float CarriedScale = .5f;
    const float CarriedAlpha = .85f;

    readonly Node trail = new();
    readonly Node piece = new() { Alpha = 0 };
    readonly Vector2 from;
    readonly Func<Vector2> end;
    readonly float speed;
    Vector2 pieceEnd;
    PointerKind? shownFor;
    Tween? gesture;

    public DragFinger(Vector2 from, Func<Vector2> end, float speed, bool light, bool small)
        : base(small ? .8f : 1)
    {
        this.from = from;
        this.end = end;
        this.speed = speed;
        Tip.Position = from;
        // Each call goes behind the last, so the trail lies under the piece and the light under
        // both.
        Add(piece).MoveToBack();
        Add(trail).MoveToBack();
        if (light)
            AddLight(end());
    }

    /// <summary>Takes a copy of a piece along, until its anchor cell lies on a point.</summary>
    public void Carry(BlockShape shape, Vector2 anchorEnd)
    {
        // Shifts the end by the anchor cell's own place in the shape: with that cell at (-40, 40)
        // and an end of (0, 300), the piece stops at (40, 260).
        pieceEnd = anchorEnd - shape.LocalPositionOf(Vector2.Zero);
        foreach (var offset in shape.offsetList)
            piece.Add(new BlockView { Position = shape.LocalPositionOf(offset) });
    }

    protected override void OnUpdate()
    {
        // The demonstration steps back while the player tries.
        Alpha = App.Pointer.Down ? 0 : 1;
        if (shownFor == App.Pointer.Kind)
            return;
        shownFor = App.Pointer.Kind;
        LayTrail(end());
        Demonstrate(end());
    }

    void LayTrail(Vector2 to)
    {
        trail.DestroyChildren();
        var length = Vector2.Distance(from, to);
        var dot = Sprites.TrailDot;
        // Leaves the first 126 units free for the hand. A length of 300 gets five dots, at 126,
        // 168, 210, 252 and 294; one of 126 or less gets none, which also avoids dividing by zero.
        for (var along = 3 * DotGap; along < length; along += DotGap)
            trail.Add(new Image(dot) { Size = dot.Size, Position = Vector2.Lerp(from, to, along / length) });
    }

    void Demonstrate(Vector2 to)
    {
        const float Fade = .2f;
        const float Start = .35f;
        gesture?.Kill();
        var seconds = Vector2.Distance(from, to) / speed;
        // With hardly any way to go there is no gesture to loop; the old one is already stopped.
        if (seconds <= .01f)
            return;
        Tip.Position = from;
        // For 300 units at speed 300, the hand fades in and presses at .2, moves from .35 to 1.35,
        // then lifts and fades until 1.55. The pause makes a round of 2.05 seconds.
        gesture = Press(new(this), at: Fade, until: Start + seconds)
            .Insert(0, Tip.FadeTo(1, Fade, from: 0))
            .Insert(Start, Tip.MoveTo(to, seconds, Ease.InOutSine, from))
            .Join(piece.MoveTo(pieceEnd, seconds, Ease.InOutSine, from: Vector2.Zero))
            .Join(piece.ScaleTo(1, seconds, Ease.InSine, from: CarriedScale))
            .Join(piece.FadeTo(CarriedAlpha, Fade, from: 0))
            .Insert(Start + seconds, Tip.FadeTo(0, Fade, from: 1))
            .Join(piece.FadeTo(0, Fade, from: CarriedAlpha))
            .AppendDelay(.5f)
            .Loop(-1);
    }
}
