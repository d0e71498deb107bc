namespace Game.Shell.Rtl;

/// <summary>
/// How a mirrored node is anchored in its parent: to the left, to the right, to both sides or the middle, or to a
/// fraction of the width.
/// </summary>
public enum RtlSide
{
    Left,
    Right,
    Fill,
    Percentage,
}

/// <param name="flips">Also flips the node, for pictures that point somewhere.</param>
public sealed class RtlTag(RtlSide side, bool flips = false) : Component
{
    public RtlSide Side => side;
    public bool Flips => flips;
}

/// <summary>
/// Mirrors a subtree in right-to-left languages: text alignment, and every node with an <see cref="RtlTag"/>.
/// </summary>
public sealed class RtlAdapter : Component
{
    protected override void OnStart()
    {
        if (RTLManager.IsRtl())
            Mirror(Node);
    }

    void Mirror(Node node)
    {
        foreach (var child in node.Children)
            Mirror(child);
        if (node is Text text)
            text.Align = text.Align switch
            {
                TextAlign.Left => TextAlign.Right,
                TextAlign.Right => TextAlign.Left,
                var same => same,
            };
        if (node.Parent != null && node.Get<RtlTag>() is { } tag)
            Run(ChangeSides(node, tag));
    }

    static IEnumerator<Wait> ChangeSides(Node node, RtlTag tag)
    {
        yield return Wait.EndOfFrame;
        var width = node.Parent!.Rect.Size.X;
        var left = node.OffsetMin.X;
        var right = node.OffsetMax.X;
        if (tag.Side == RtlSide.Percentage)
            node.Anchor = new(Vector2.One - node.Anchor.Max, Vector2.One - node.Anchor.Min);
        (left, right) = tag.Side switch
        {
            RtlSide.Left => (width - right, width - left),
            RtlSide.Right => node.Pivot.X > 0 ? (-width - right, -width - left) : (-width, -width),
            _ => (-right, -left),
        };
        node.OffsetMin = node.OffsetMin with { X = left };
        node.OffsetMax = node.OffsetMax with { X = right };
        if (!tag.Flips)
            yield break;
        node.Scale *= new Vector2(-1, 1);
        node.Position += new Vector2(node.Size.X * (1 - 2 * node.Pivot.X), 0); // the flip is about the pivot
    }
}
