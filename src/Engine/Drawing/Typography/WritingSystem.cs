using System.Globalization;
using System.Text;

namespace Engine.Drawing.Typography;

/// <summary>What must be known of the world's scripts to choose a face and to end a line.</summary>
static class WritingSystem
{
    const string NeverStartsLine =
        "、。，．・：；？！」』）】》〉〕］｝”’…‥ーゝゞ々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ!?),.:;%";
    const string NeverEndsLine = "「『（【《〈〔［｛“‘($#";

    public static bool IsSpace(char c) => c is ' ' or '\u200b';

    /// <summary>Chinese and Japanese, which know no spaces between words.</summary>
    public static bool IsIdeographic(char c) =>
        c
            is >= '\u2e80'
                and <= '\u9fff'
                or >= '\uf900'
                and <= '\ufaff'
                or >= '\uff00'
                and <= '\uffef'
                or >= '\ud840'
                and <= '\ud87f';

    static bool IsKatakana(char c) => c is >= '\u30a1' and <= '\u30fa' or 'ー';

    public static bool IsInvisible(Rune rune) =>
        Rune.GetUnicodeCategory(rune) == UnicodeCategory.Format || rune.Value is >= 0xfe00 and <= 0xfe0f;

    /// <summary>Whether a line may end between the two.</summary>
    public static bool CanBreakBetween(char before, char after)
    {
        if (IsSpace(after) || char.IsLowSurrogate(after))
            return false;
        if (IsSpace(before))
            return true;
        if (before is '-' or '/')
            return char.IsLetter(after);
        if (IsKatakana(before) && IsKatakana(after))
            return false; // a foreign word
        return (IsIdeographic(before) || IsIdeographic(after))
            && !NeverStartsLine.Contains(after)
            && !NeverEndsLine.Contains(before)
            && before != '\u00a0'
            && after != '\u00a0';
    }

    /// <summary>Chinese and Japanese punctuation at which a reader takes breath.</summary>
    public static bool IsIdeographicPause(char c) => c is '、' or '。' or '，' or '！' or '？';

    public static bool EndsSentence(char c) => c is '.' or '?' or '!' or '。' or '？' or '！' or '؟' or '।';

    /// <summary>The end of the word that begins there. All of it is set in one face.</summary>
    public static int WordEnd(string text, int start)
    {
        var end = start + 1;
        while (
            end < text.Length
            && !IsSpace(text[end])
            && (char.IsLowSurrogate(text[end]) || IsIdeographic(text[end]) == IsIdeographic(text[start]))
        )
            end++;
        return end;
    }
}
