/*
 * Assigns each UTF-16 unit of a paragraph an embedding level from 0 to 2, by which ShapedText
 * splits the text into runs, picks their shaping direction and reorders them. IsRightToLeft
 * chooses the paragraph's direction, which the caller then passes to Levels. Levels classifies the
 * characters with KindOf and lets three passes rewrite the same array of kinds in place. Numbers
 * come first, then brackets, then neutrals, because each pass relies on kinds that the one before
 * has already settled.
 */
using System.Globalization;
using System.Text;

namespace Engine.Drawing.Typography;

/// <summary>
/// The Unicode bidirectional algorithm, without explicit embedding marks, which the game's texts do not use. Even
/// levels run left to right, odd ones right to left.
/// </summary>
static class Bidi
{
    /// <summary>
    /// The order matters: ResolveNumbers tests for letters with &lt;= Arabic and, once Arabic has
    /// become Right, with &lt;= Right.
    /// </summary>
    enum Kind : byte
    {
        Left,
        Right,
        Arabic,
        Number,
        ArabicNumber,
        Sign,
        Unit,
        Separator,
        Mark,
        Neutral,
    }

    /// <summary>
    /// A bracket's index here is also the index of its partner in Closing, so both strings must
    /// keep the same order.
    /// </summary>
    const string Opening = "([{«";
    const string Closing = ")]}»";

    /// <summary>A paragraph follows its letters' direction; if it has both, the language decides.</summary>
    public static bool IsRightToLeft(ReadOnlySpan<char> text, bool languageIsRightToLeft)
    {
        // Digits and punctuation set neither flag, so a text such as "12:30" runs left to right
        // even when the language does not.
        var left = false;
        var right = false;
        foreach (var rune in text.EnumerateRunes())
        {
            var kind = KindOf(rune);
            left |= kind == Kind.Left;
            right |= kind is Kind.Right or Kind.Arabic;
        }
        return right && (languageIsRightToLeft || !left);
    }

    /// <summary>
    /// Returns one level per char, not per rune. With a Hebrew letter for X, "aX 1" in a
    /// left-to-right paragraph gives 0, 1, 1, 2: the space lies between X and a number, which
    /// counts as right to left.
    /// </summary>
    public static int[] Levels(ReadOnlySpan<char> text, bool rightToLeft)
    {
        var kinds = new Kind[text.Length];
        for (int i = 0, n; i < text.Length; i += n)
        {
            // Both halves of a surrogate pair get the same kind, so a run can't split them.
            Rune.DecodeFromUtf16(text[i..], out var rune, out n);
            kinds.AsSpan(i, n).Fill(KindOf(rune));
        }
        var main = rightToLeft ? Kind.Right : Kind.Left;
        ResolveNumbers(kinds, main);
        ResolveBrackets(text, kinds, main);
        ResolveNeutrals(kinds, main);

        var levels = new int[text.Length];
        // Left-to-right text and numbers inside a right-to-left paragraph need level 2, so that
        // they are reversed twice and still read forwards.
        for (var i = 0; i < levels.Length; i++)
            levels[i] = (rightToLeft, kinds[i]) switch
            {
                (false, Kind.Left) => 0,
                (_, Kind.Right) => 1,
                _ => 2,
            };
        return levels;
    }

    static void ResolveNumbers(Span<Kind> kinds, Kind main)
    {
        // A mark takes the kind of the character before it, or the paragraph's direction at the
        // start. The strong letter is tracked separately, since only letters change it: digits
        // after an Arabic letter become ArabicNumber even with spaces between.
        var last = main;
        var strong = main;
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] == Kind.Mark)
                kinds[i] = last;
            if (kinds[i] == Kind.Number && strong == Kind.Arabic)
                kinds[i] = Kind.ArabicNumber;
            if (kinds[i] <= Kind.Arabic)
                strong = kinds[i];
            last = kinds[i];
        }
        for (var i = 1; i < kinds.Length - 1; i++) // 1,234 and 3-1 are one number each
            if (
                kinds[i - 1] == kinds[i + 1]
                && (
                    kinds[i] == Kind.Separator && kinds[i - 1] is Kind.Number or Kind.ArabicNumber
                    || kinds[i] == Kind.Sign && kinds[i - 1] == Kind.Number
                )
            )
                kinds[i] = kinds[i - 1];
        // Units join a number they touch. The forward pass carries it over "5%%" and the backward
        // one over "$$5"; both must run before the leftover units turn neutral below.
        for (var i = 1; i < kinds.Length; i++)
            if (kinds[i] == Kind.Unit && kinds[i - 1] == Kind.Number)
                kinds[i] = Kind.Number;
        for (var i = kinds.Length - 2; i >= 0; i--)
            if (kinds[i] == Kind.Unit && kinds[i + 1] == Kind.Number)
                kinds[i] = Kind.Number;
        // This second walk starts again from the paragraph's direction. Arabic can become Right
        // only now, as the first walk needed the difference. Digits after a left-to-right letter
        // become Left, so "abc 12" stays one stretch.
        strong = main;
        foreach (ref var kind in kinds)
        {
            if (kind is Kind.Sign or Kind.Unit or Kind.Separator)
                kind = Kind.Neutral;
            if (kind == Kind.Arabic)
                kind = Kind.Right;
            if (kind <= Kind.Right)
                strong = kind;
            if (kind == Kind.Number && strong == Kind.Left)
                kind = Kind.Left;
        }
    }

    // Both brackets of a pair take their content's direction, or one would face the wrong way.
    static void ResolveBrackets(ReadOnlySpan<char> text, Span<Kind> kinds, Kind main)
    {
        var before = main;
        for (var i = 0; i < text.Length; i++)
        {
            // Remembers the last direction before the bracket, including one just given to an
            // earlier bracket.
            if (Direction(kinds[i]) is { } strong)
                before = strong;
            var shape = Opening.IndexOf(text[i]);
            if (kinds[i] != Kind.Neutral || shape < 0)
                continue;
            // Only brackets of the same shape are counted: in "(a(b)c)" the depth goes 1, 2, 1, 0,
            // which finds the last one. An opening bracket without a partner stays neutral.
            var end = i + 1;
            var depth = 1;
            for (; end < text.Length; end++)
            {
                if (text[end] == Opening[shape])
                    depth++;
                if (text[end] == Closing[shape] && --depth == 0)
                    break;
            }
            if (end == text.Length)
                continue;
            var same = false;
            var other = false;
            foreach (var kind in kinds[i..end])
                if (Direction(kind) is { } direction)
                {
                    same |= direction == main;
                    other |= direction != main;
                }
            // Content in the paragraph's direction wins. If all of it runs the other way, the pair
            // follows the text before it: in a right-to-left paragraph, the brackets of "abc
            // (def)" go left to right with abc. Without any direction inside, both stay neutral
            // for the next pass.
            if (same || other)
                before = kinds[i] = kinds[end] = same ? main : before;
        }
    }

    static void ResolveNeutrals(Span<Kind> kinds, Kind main)
    {
        for (int i = 0, end; i < kinds.Length; i = end)
        {
            end = i + 1;
            if (kinds[i] != Kind.Neutral)
                continue;
            while (end < kinds.Length && kinds[end] == Kind.Neutral)
                end++;
            // Neither side can be null: earlier stretches are already filled, and this one ends
            // only at a kind that has a direction. The text's edges count as the paragraph's
            // direction.
            var before = i > 0 ? Direction(kinds[i - 1]) : main;
            var after = end < kinds.Length ? Direction(kinds[end]) : main;
            kinds[i..end].Fill(before == after ? before!.Value : main);
        }
    }

    /// <summary>
    /// Numbers count as right to left for the brackets and neutrals around them, although their own
    /// digits get level 2.
    /// </summary>
    static Kind? Direction(Kind kind) =>
        kind switch
        {
            Kind.Left => Kind.Left,
            Kind.Right or Kind.Number or Kind.ArabicNumber => Kind.Right,
            _ => null,
        };

    static Kind KindOf(Rune rune)
    {
        // The category is checked first because vowel marks also lie inside the Hebrew and Arabic
        // ranges below. The switch takes the first match, so digits and signs must stay above the
        // ranges that contain them.
        var category = Rune.GetUnicodeCategory(rune);
        if (category is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format)
            return Kind.Mark;
        return rune.Value switch
        {
            >= '0' and <= '9' or >= 0x6f0 and <= 0x6f9 => Kind.Number,
            >= 0x660 and <= 0x669 or 0x66b or 0x66c => Kind.ArabicNumber,
            '+' or '-' or 0x2212 => Kind.Sign,
            '#' or '%' or '°' or 0x66a or 0x2030 => Kind.Unit,
            ',' or '.' or ':' or '/' or 0xa0 or 0x60c => Kind.Separator,
            >= 0x590 and <= 0x5ff or >= 0x7c0 and <= 0x85f or >= 0xfb1d and <= 0xfb4f => Kind.Right,
            >= 0x600 and <= 0x7bf or >= 0x860 and <= 0x8ff or >= 0xfb50 and <= 0xfdff or >= 0xfe70 and <= 0xfeff =>
                Kind.Arabic,
            _ when category == UnicodeCategory.CurrencySymbol => Kind.Unit,
            _ when Rune.IsLetter(rune)
                    || category is UnicodeCategory.SpacingCombiningMark or UnicodeCategory.DecimalDigitNumber =>
                Kind.Left,
            _ => Kind.Neutral,
        };
    }
}
