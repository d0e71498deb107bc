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
        Add(hand);
    }

    protected override void OnStart()
    {
        if (seconds > .01f)
            Run(RepeatDrag());
    }

    IEnumerator<Wait> RepeatDrag()
    {
        while (true)
        {
            hand.Position = from;
            hand.FadeTo(1, .2f, from: 0);
            yield return hand.ScaleTo(1, .25f, Ease.OutQuad, from: 1.25f);
            yield return hand.MoveTo(to, seconds, Ease.InOutSine);
            hand.ScaleTo(1.25f, .25f);
            yield return hand.FadeTo(0, .25f).After(.1f);
            yield return Wait.Seconds(.4f);
        }
    }
}
