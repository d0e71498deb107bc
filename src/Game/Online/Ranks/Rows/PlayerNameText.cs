using System.Globalization;
using System.Text;

namespace Game.Online.Ranks.Rows;

/// <summary>A name that somebody else has chosen, on one line and inside its box whatever it holds.</summary>
public sealed class PlayerNameText : Text
{
    const int MaxLetters = 64;

    public PlayerNameText()
        : base("", Theme.RowFont)
    {
        Color = Theme.Ink;
        Align = TextAlign.Start;
        MinFontSize = Theme.CaptionFont;
        Rich = false;
        Wrap = false;
    }

    /// <summary>A name that is too long shrinks, and then ends in an ellipsis.</summary>
    public void Show(string? name)
    {
        var line = new StringInfo(string.Concat((name ?? "").EnumerateRunes().Take(MaxLetters).Select(OnOneLine)));
        Value = line.String;
        for (var kept = line.LengthInTextElements - 1; kept > 0 && !Fits; kept--)
            Value = line.SubstringByTextElements(0, kept) + "…";
    }

    bool Fits => PreferredWidth * MinFontSize / FontSize <= Rect.Size.X;

    static Rune OnOneLine(Rune letter) => Rune.IsControl(letter) || Rune.IsWhiteSpace(letter) ? new(' ') : letter;
}
