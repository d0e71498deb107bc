namespace Game.Shell.Rtl;

/// <summary>
/// How a node that is not part of a row changes sides: tied to the left or the right end of its parent, to both or to its middle,
/// or to a part of its width.
/// </summary>
public enum RtlSide
{
    Left,
    Right,
    Fill,
    Percentage,
}

/// <param name="turns">Its picture points somewhere, and then points the other way.</param>
public sealed class RtlTag(RtlSide side, bool turns = false) : Component
{
    public RtlSide Side => side;
    public bool Flips => turns;
}

/// <summary>Mirrors a branch in languages that run from right to left: aligned texts, and all nodes that carry an <see cref="RtlTag"/>.</summary>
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
        node.Position += new Vector2(node.Size.X * (1 - 2 * node.Pivot.X), 0); // it turns about its pivot
    }
}

/// <summary>Lets a row that does not mirror by itself begin at the right.</summary>
public sealed class HorizonRTLAdapter : Component
{
    protected override void OnStart()
    {
        if (!RTLManager.IsRtl())
            return;
        Node.Pivot = new(0, .5f);
        for (var i = 1; i < Node.Children.Count; i++)
            Node.Children[i].MoveToBack();
    }
}
