/*
 * Lays out the hand, and optionally a ripple at the drag's end, in the constructor, which also
 * fixes the travel time that OnStart needs for its looping animation.
 */
namespace Game.Tutorials;

/// <summary>A hand that demonstrates a drag, over and over.</summary>
sealed class TutorialFinger : Node
{
    readonly Image hand = new(Sprites.Finger) { Pivot = new(.3f, .95f), BlocksPointer = false };
    readonly Vector2 from;
    readonly Vector2 to;
    readonly float seconds;

    public TutorialFinger(Vector2 from, Vector2 to, float speed, bool light, bool small)
    {
        this.from = from;
        this.to = to;
        // Longer drags take longer at the same pace: 600 units at a speed of 1200 take .5 seconds.
        seconds = Vector2.Distance(from, to) / speed;
        hand.Size = Sprites.Finger.Size * (small ? .8f : 1);
        hand.Position = from;
        if (light)
            Add(
                new Image(Sprites.Ripple)
                {
                    Size = new(160),
                    Position = to,
                    BlocksPointer = false,
                }
            );
        // Added after the ripple, so that the hand is drawn over it.
        Add(hand);
    }

    protected override void OnStart()
    {
        // Without a distance to travel, the hand just rests at its start.
        if (seconds <= .01f)
            return;
        new Sequence(this)
            .Append(hand.FadeTo(1, .2f, from: 0))
            .Join(hand.ScaleTo(1, .25f, Ease.OutQuad, from: 1.25f))
            .Append(hand.MoveTo(to, seconds, Ease.InOutSine, from))
            .Append(hand.ScaleTo(1.25f, .25f, from: 1))
            .Join(hand.FadeTo(0, .25f, from: 1).After(.1f))
            .AppendDelay(.4f)
            .Loop(-1);
    }
}
