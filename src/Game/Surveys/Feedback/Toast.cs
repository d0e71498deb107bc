namespace Game.Surveys.Feedback;

/// <summary>The strip that says what the form lacks. A new message replaces the one that shows.</summary>
public sealed class Toast : Graphic
{
    const float ShowTime = 2;

    public readonly PageText Message = new("") { Size = new(660, 0) };

    public Toast()
    {
        Active = false;
        BlocksPointer = false;
        Add(Message);
    }

    public void ShowMessage(string text)
    {
        Active = true;
        Message.Value = text;
        StopRoutines();
        Run(ShowAndFade());
    }

    IEnumerator<Wait> ShowAndFade()
    {
        this.ScaleTo(1, .24f, Ease.OutBack, from: .9f);
        yield return this.FadeTo(1, .18f, from: 0);
        yield return Wait.Seconds(ShowTime);
        yield return this.FadeTo(0, .3f);
        Active = false;
    }

    protected override void Draw(Painter on, SKRect r)
    {
        var strip = SKRect.Create(r.MidX, r.MidY, 0, 0);
        strip.Inflate(Message.Extent.X / 2 + Theme.Margin, Message.Extent.Y / 2 + Theme.Gap);
        on.Box(strip, 36, Theme.Ink);
    }
}
