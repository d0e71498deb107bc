using Game.Shell.Widgets.Pictures;

namespace Game.Tutorials;

/// <summary>What every tutorial draws with. The masks are still to come; a finger shows the way, and what it speaks of can be lifted out.</summary>
[Unbuilt]
public sealed class TutorialUI : Manager<TutorialUI>
{
    readonly HashSet<Node> highlights = [];
    TutorialFinger? finger;

    public void ShowHighLight(Node target, int canvasOrder)
    {
        if (target.Get<CanvasSortingRaiser>() != null)
            return;
        target.Add(new CanvasSortingRaiser { raiseSortings = canvasOrder });
        highlights.Add(target);
    }

    public void CancelHighLight(Node target)
    {
        target.Get<CanvasSortingRaiser>()?.Destroy();
        highlights.Remove(target);
    }

    /// <summary>A finger that draws the way from one place to another, both counted from the parent's middle. There is one at most.</summary>
    /// <param name="speed">Canvas units a second.</param>
    public Node ShowFinger(
        Node parent,
        Vector2 localPos,
        Vector2 to,
        float speed,
        bool showLight,
        int sortOrder,
        bool smallSize
    )
    {
        HideFinger();
        finger = parent.Add(new TutorialFinger(localPos, to, speed, showLight, smallSize));
        if (sortOrder > 0)
            finger.Add(new Layer { Order = sortOrder });
        return finger;
    }

    public void HideFinger()
    {
        finger?.Destroy();
        finger = null;
    }
}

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

    // Touches, draws, lets go.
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
