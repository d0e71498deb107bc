namespace Game.Shell.Kit.Controls;

/// <summary>
/// A row of a dialog that is as tall as its content up to a limit. Beyond that it scrolls, with a bar in the dialog's
/// margin.
/// </summary>
public sealed class ScrollArea : Node
{
    const float BarWidth = 44;
    const float GlideRate = 20;

    readonly LayoutGroup content;
    readonly float maxHeight;
    float? glidingHeight;

    public ScrollArea(LayoutGroup content, float maxHeight)
    {
        this.content = content;
        this.maxHeight = maxHeight;
        View = Add(new ScrollView(content) { Anchor = Anchor.Fill, LocksWhenContentFits = true });
        content.Anchor = new(new(0, 1), new(1, 1));
        var atLeft = App.Terms.RightToLeft;
        Bar = Add(
            new ScrollBar(View, atLeft)
            {
                Pivot = new(atLeft ? 1 : 0, 1),
                Size = new(BarWidth, 0),
                ThumbColor = Theme.Lake,
                TrackColor = Theme.Bisque,
            }
        );
    }

    public ScrollView View { get; }
    public ScrollBar Bar { get; }

    /// <summary>Follows a change of the content's height smoothly instead of at once.</summary>
    public bool Glides { get; init; }

    /// <summary>Scrolls down just enough to show a node that has appeared.</summary>
    public void Reveal(Node node) => Run(ScrollDownTo(node));

    IEnumerator<Wait> ScrollDownTo(Node node)
    {
        yield return Wait.Frame; // for the layout
        if (!node.ActiveInTree)
            yield break;
        var hidden = View.Rect.Min.Y - View.ToLocal(node.ToWorld(node.Rect.Min)).Y;
        if (hidden > 0)
            this.TweenFloat(View.Offset, View.Offset + hidden + Theme.GapSmall, .2f, View.JumpTo);
    }

    float WantedHeight => Math.Min(maxHeight, content.Rect.Size.Y);

    protected override Vector2 Measure(float width)
    {
        Size = new(width, Size.Y);
        content.Arrange();
        return new(width, glidingHeight ?? WantedHeight);
    }

    protected override void OnLateUpdate()
    {
        if (Glides)
        {
            var left = (glidingHeight - WantedHeight) * MathF.Exp(-GlideRate * App.Clock.RealDelta) ?? 0;
            var arrived = Math.Abs(left) < 1;
            glidingHeight = arrived ? WantedHeight : WantedHeight + left;
            Bar.Alpha = arrived ? 1 : 0; // the content may only seem too long on the way
        }
        Size = new(Size.X, glidingHeight ?? WantedHeight);
    }
}
