using System.Globalization;
using System.Text;

namespace Engine.Drawing.Typography;

/// <summary>Character classes and rules for choosing fonts and breaking lines.</summary>
static class WritingSystem
{
    const string NeverStartsLine =
        "、。，．・：；？！」』）】》〉〕］｝”’…‥ーゝゞ々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ!?),.:;%";
    const string NeverEndsLine = "「『（【《〈〔［｛“‘($#～";

    /// <summary>Japanese prefixes and endings after which the same word mostly goes on with a kanji.</summary>
    const string LeadsIntoKanji = "おごきぎしちびみりえけげせねべめれ";

    public static bool IsSpace(char c) => c is ' ' or '\u200b';

    /// <summary>True for Chinese and Japanese characters, which have no spaces between words.</summary>
    public static bool IsIdeographic(char c) =>
        char.IsBetween(c, '\u2e80', '\u9fff')
        || char.IsBetween(c, '\uf900', '\ufaff')
        || char.IsBetween(c, '\uff00', '\uffef')
        || char.IsBetween(c, '\ud840', '\ud87f');

    static bool IsKatakana(char c) => c is >= '\u30a1' and <= '\u30fa' or 'ー';

    static bool IsHiragana(char c) => char.IsBetween(c, '\u3041', '\u3096');

    static bool IsKanji(char c) => char.IsBetween(c, '\u3400', '\u9fff');

    static bool IsThai(char c) => char.IsBetween(c, '\u0e01', '\u0e5b');

    public static bool IsInvisible(Rune rune) =>
        Rune.GetUnicodeCategory(rune) == UnicodeCategory.Format || rune.Value is >= 0xfe00 and <= 0xfe0f;

    public static bool CanBreakBetween(char before, char after, string language)
    {
        if (IsSpace(after) || char.IsLowSurrogate(after))
            return false;
        if (IsSpace(before))
            return after != '*'; // the mark of a required answer stays with its question
        if (before is '-' or '/')
            return char.IsLetter(after);
        if (IsKatakana(before) && IsKatakana(after))
            return false; // a loan word stays in one piece
        if (IsHiragana(after) && char.IsLetter(before) && before is not ('を' or 'は'))
            return false; // endings and particles stay with their word
        if (language == "ja" && IsKanji(after) && (IsKanji(before) || LeadsIntoKanji.Contains(before)))
            return false; // 終了, お知らせ and 読み込む are one word each
        if (char.IsAsciiDigit(before))
            return false; // a number stays with what it counts
        return (IsIdeographic(before) || IsIdeographic(after))
            && !NeverStartsLine.Contains(after)
            && !NeverEndsLine.Contains(before)
            && before != '\u00a0'
            && after != '\u00a0';
    }

    /// <summary>Chinese and Japanese punctuation after which a line break reads best.</summary>
    public static bool IsIdeographicPause(char c) => c is '、' or '。' or '，' or '！' or '？';

    /// <summary>Whether a sentence ends before the index. Thai has no full stop, only a space.</summary>
    public static bool EndsSentence(string text, int end) =>
        text[end - 1] is '.' or '?' or '!' or '。' or '？' or '！' or '؟' or '।'
        || end + 1 < text.Length && text[end] == ' ' && IsThai(text[end - 1]) && IsThai(text[end + 1]);

    /// <summary>The end of the word at <paramref name="start"/>; a word is set in one font.</summary>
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
