using System.Text;
using Engine.Drawing.Typography;

namespace Tests.Shell.Ui;

/// <summary>Finds the texts of a view that a player could not read well.</summary>
static class TextFit
{
    /// <summary>Letters have some air at their sides, so this much overlap does not show.</summary>
    const float Slack = 2;

    static readonly Rect canvas = new(-Stage.CanvasSize / 2, Stage.CanvasSize);

    public static IEnumerable<string> Faults(Node view) =>
        from text in VisibleTexts(view)
        let fault = FaultOf(text)
        where fault != null
        select $"\"{text.Value.ReplaceLineEndings(" ")}\" {fault}";

    static IEnumerable<Text> VisibleTexts(Node node)
    {
        if (!node.Active || node.Alpha <= 0 || node.WorldScale <= 0 || node.Get<Layer>() is { Enabled: false })
            return [];
        var inside = node.Children.SelectMany(VisibleTexts);
        return node is Text { Enabled: true, Letters.Count: > 0 } text ? inside.Prepend(text) : inside;
    }

    static string? FaultOf(Text text)
    {
        var box = text.Rect.Size;
        if (text.Value.EnumerateRunes().Any(rune => !HasGlyph(rune, text.App.Terms.Language)))
            return "has a letter that none of our fonts has";
        if (text.FittedFontSize < Theme.MinFont - .5f)
            return $"is set in size {text.FittedFontSize:0}";
        if (text.FindInParents<TextField>() != null && !text.Wrap)
            return null; // it scrolls with the caret
        if (box.X > 0 && text.LongestWord * text.FittedFontSize / text.FontSize > box.X + Slack)
            return "has a word that is wider than its box";
        if (box.X > 0 && text.Extent.X > box.X + Slack)
            return "is wider than its box";
        if (box.Y > 0 && text.LineCount > 1 && text.Extent.Y > box.Y + Slack)
            return "is taller than its box";
        return FrameLeftBy(text) is { } frame ? $"sticks out of {frame}" : null;
    }

    static bool HasGlyph(Rune rune, string language) =>
        Rune.IsControl(rune) || FontFaces.For(rune.ToString(), language, light: false) != null;

    static string? FrameLeftBy(Text text)
    {
        for (var frame = text.Parent; frame != null; frame = frame.Parent)
        {
            if (Scrolls(frame))
                return null;
            var isFrame = frame is Surface or Panel || frame.Get<Mask>() != null;
            if (isFrame && !Corners(text).All(corner => frame.Rect.Contains(frame.ToLocal(corner))))
                return $"its {frame.Name}";
            if (frame.Get<Layer>()?.Order != null)
                break; // it floats above its parents
        }
        return Corners(text).All(canvas.Contains) ? null : "the screen";
    }

    /// <summary>Whether the node cuts its content on purpose: a list, a pager, or a strip that fades out.</summary>
    static bool Scrolls(Node node) =>
        node.Get<Mask>() is { } mask && (mask.Softness != default || node.FindInParents<IDrag>() != null);

    /// <summary>Two opposite corners of each letter, on the canvas.</summary>
    static IEnumerable<Vector2> Corners(Text text) =>
        from letter in text.Letters
        let half = new Vector2(letter.Width, text.FittedFontSize) / 2 - new Vector2(Slack)
        from corner in new[] { letter.Center - half, letter.Center + half }
        select text.ToWorld(corner);
}
