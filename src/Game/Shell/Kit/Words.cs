namespace Game.Shell.Kit;

/// <summary>Text on a page: porcelain with a shadow, so that it reads on the brightest spot of the sky.</summary>
public sealed class PageText : Text
{
    public PageText(string text, float letters = Look.Body) : base(text, letters) {
Color = Look.Porcelain;
Shadow = Look.Ink.Clear(.6f);
Fit = Look.Smallest;
}
}

/// <summary>Running text on a panel.</summary>
public sealed class Label : Text
{
    public Label(string text, float letters = Look.Body) : base(text, letters) {
Color = Look.Ink;
Light = letters <= Look.Body;
}
}

/// <summary>A second line, smaller and softer.</summary>
public sealed class Caption : Text
{
    public Caption(string text, float letters = Look.Caption) : base(text, letters) {
Color = Look.InkSoft;
Fit = Look.Smallest;
Light = true;
}
}

/// <summary>A record, in the colours of the sky.</summary>
public sealed class SkyText : Text
{
    static readonly Gradient sky = Gradient.Across(new(0xffe07a2e), new(0xffdb5a50), new(0xffbf4474), new(0xff8450a8), new(0xff4a6ac0), new(0xff2384a8));

    public SkyText(string text, float letters = Look.Record) : base(text, letters) {
Gradient = sky;
Wrap = false;
}
}
