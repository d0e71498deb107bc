/*
 * Strips style tags from a text and remembers where in the remaining text each style begins. The
 * constructor does all the parsing; afterwards ShapedText shapes Text and asks StyleAt for the
 * style at an index of it. Nested tags are kept on a stack, so closing one brings back the style
 * around it.
 */
using System.Globalization;
using System.Text;

namespace Engine.Drawing.Typography;

/// <summary>The style that markup gives to a stretch of text; Scale is a factor of the font size.</summary>
readonly record struct TextStyle(float Scale, SKColor? Color = null, bool Bold = false);

/// <summary>
/// Parses <c>&lt;b&gt;</c>, <c>&lt;color=#RRGGBB&gt;</c> and <c>&lt;size=48&gt;</c>. Anything else in angle brackets
/// stays as text.
/// </summary>
sealed class Markup
{
    /// <summary>
    /// Sorted by Start, with an entry at 0 so that StyleAt finds a style for any index from 0 up.
    /// </summary>
    readonly List<(int Start, TextStyle Style)> changes = [(0, new(1))];

    public string Text { get; }

    public Markup(string text, float fontSize)
    {
        Text = text;
        if (!text.Contains('<'))
            return;
        var plain = new StringBuilder();
        var open = new Stack<(string Tag, TextStyle Outer)>();
        var style = changes[0].Style;
        for (int i = 0, end; i < text.Length; i = end)
        {
            end = i + 1;
            if (text[i] == '<' && text.IndexOf('>', i) is > 0 and var close)
            {
                var tag = text[(i + 1)..close];
                // Only the innermost open tag can be closed; in "<b><size=48>x</b>" the "</b>"
                // stays as text.
                if (open.Count > 0 && tag == "/" + open.Peek().Tag)
                    style = open.Pop().Outer;
                else if (ApplyTag(tag, style, fontSize) is { } inner)
                {
                    // Keeps the name without its value, so that "</size>" closes "<size=48>", and
                    // the style from before the tag.
                    open.Push((tag.Split('=')[0], style));
                    style = inner;
                }
                else
                {
                    // Only the bracket itself is copied, and parsing goes on right after it, so
                    // the tag in "1 < 2 <b>x" is still found.
                    plain.Append('<');
                    continue;
                }
                // Positions count characters without tags: "a<b>b</b>c" becomes "abc" with changes
                // at 0, 1 and 2.
                changes.Add((plain.Length, style));
                end = close + 1;
            }
            else
                plain.Append(text[i]);
        }
        Text = plain.ToString();
    }

    public TextStyle StyleAt(int index)
    {
        // Searches from the end, so the last of several changes at one position wins, as with
        // adjacent tags.
        var i = changes.Count - 1;
        while (changes[i].Start > index)
            i--;
        return changes[i].Style;
    }

    /// <summary>
    /// Null means that this is no valid tag. A size replaces the outer scale instead of multiplying
    /// it: 48 in a font of 32 gives 1.5 at any depth.
    /// </summary>
    static TextStyle? ApplyTag(string tag, TextStyle style, float fontSize) =>
        tag.Split('=') switch
        {
            ["b"] => style with { Bold = true },
            ["color", var value] when ParseColor(value) is { } color => style with { Color = color },
            ["size", var value] when float.TryParse(value, CultureInfo.InvariantCulture, out var size) && size > 0 =>
                style with
                {
                    Scale = size / fontSize,
                },
            _ => null,
        };

    // Markup writes #RRGGBBAA, whereas Skia's parser expects the alpha first.
    static SKColor? ParseColor(string value) =>
        value.Length is 7 or 9
        && value[0] == '#'
        && uint.TryParse(value.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var code)
            ? new SKColor(value.Length == 7 ? code | 0xff000000 : code >> 8 | code << 24)
            : null;
}
