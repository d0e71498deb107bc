/*
 * Draws one bar for each row of its parent text, using the positions of the laid-out letters, so
 * wrapped text is lined row by row. It draws nothing under a parent that is not a Text.
 */
namespace Game.Shell.Widgets.Texts;

public enum UnderLineType
{
    Bottom,
    Center,
}

/// <summary>Underlines or strikes through the text that it is added to.</summary>
public sealed class TextUnderLine : Graphic
{
    readonly UnderLineType underLineType;

    public TextUnderLine(UnderLineType underLineType = UnderLineType.Bottom)
    {
        this.underLineType = underLineType;
        Anchor = Anchor.Fill;
        BlocksPointer = false;
    }

    /// <summary>Moves the line further down.</summary>
    public float lowerDistance { get; init; }

    /// <summary>
    /// Filling the parent with the same pivot gives both the same origin, so letter positions can
    /// be used here unchanged.
    /// </summary>
    protected override void OnWake() => Pivot = Parent!.Pivot;

    protected override void Draw(Painter on, SKRect r)
    {
        if (Parent is not Text text)
            return;
        var letters = text.Letters;
        var thick = text.FontSize * .07f;
        // A row is a run of letters with exactly the same centre height. The inner loop accepts at
        // least letter i itself, so next moves on each time.
        for (int i = 0, next; i < letters.Count; i = next)
        {
            var left = float.MaxValue;
            var right = float.MinValue;
            for (next = i; next < letters.Count && letters[next].Center.Y == letters[i].Center.Y; next++)
            {
                left = Math.Min(left, letters[next].Center.X - letters[next].Width / 2);
                right = Math.Max(right, letters[next].Center.X + letters[next].Width / 2);
            }
            var y =
                lowerDistance
                - letters[i].Center.Y
                + (underLineType == UnderLineType.Center ? .1f : .52f) * text.FontSize;
            on.Box(new(left, y - thick / 2, right, y + thick / 2), thick / 2, text.Color);
        }
    }
}
