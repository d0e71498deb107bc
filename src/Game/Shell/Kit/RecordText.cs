namespace Game.Shell.Kit;

/// <summary>A record score in large figures with a colour gradient.</summary>
public sealed class RecordText : Text
{
    static readonly Gradient colors = Gradient.Horizontal(
        new(0xffe07a2e),
        new(0xffdb5a50),
        new(0xffbf4474),
        new(0xff8450a8),
        new(0xff4a6ac0),
        new(0xff2384a8)
    );

    public RecordText(string text, float fontSize = Theme.RecordFont)
        : base(text, fontSize)
    {
        Gradient = colors;
        Wrap = false;
    }
}
