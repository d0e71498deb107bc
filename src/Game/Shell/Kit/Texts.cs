namespace Game.Shell.Kit;

/// <summary>Text on a page: porcelain with a shadow, so that it reads on the brightest spot of the sky.</summary>
public sealed class PageText : Text
{
    public PageText(string text, float letters = Theme.BodyFont)
        : base(text, letters)
    {
        Color = Theme.Porcelain;
        Shadow = Theme.Ink.Faded(.6f);
        MinFontSize = Theme.MinFont;
    }
}

/// <summary>Running text on a panel.</summary>
public sealed class Label : Text
{
    public Label(string text, float letters = Theme.BodyFont)
        : base(text, letters)
    {
        Color = Theme.Ink;
        Light = letters <= Theme.BodyFont;
    }
}

/// <summary>A second line, smaller and softer.</summary>
public sealed class Caption : Text
{
    public Caption(string text, float letters = Theme.CaptionFont)
        : base(text, letters)
    {
        Color = Theme.InkSoft;
        MinFontSize = Theme.MinFont;
        Light = true;
    }
}

/// <summary>A record, in the colours of the sky.</summary>
public sealed class RecordText : Text
{
    static readonly Gradient sky = Gradient.Horizontal(
        new(0xffe07a2e),
        new(0xffdb5a50),
        new(0xffbf4474),
        new(0xff8450a8),
        new(0xff4a6ac0),
        new(0xff2384a8)
    );

    public RecordText(string text, float letters = Theme.RecordFont)
        : base(text, letters)
    {
        Gradient = sky;
        Wrap = false;
    }
}
