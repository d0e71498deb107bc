namespace Device.Kit;

/// <summary>
/// A notice at the top of the window that does not pause the game. It leaves when it is clicked, or after it has been
/// in sight for some seconds.
/// </summary>
public sealed class PlainBanner : PlainCard, IClick
{
    const float Margin = 32;

    public PlainBanner(string title, string text = "")
        : base(width: 1000, gap: 8, padding: 36)
    {
        Anchor = Anchor.Top;
        Pivot = new(.5f, 1);
        Position = new(0, -Margin - App.Device.SafeArea.Top);
        Add(new PlainText(title) { Align = TextAlign.Start });
        Add(
            new PlainText(text, 34)
            {
                Align = TextAlign.Start,
                Color = PlainLook.FaintInk,
                Active = text != "",
            }
        );
    }

    public float SecondsLeft { get; set; } = 3;
    public Action? Clicked { get; init; }

    public void OnClick(Pointer pointer)
    {
        Destroy();
        Clicked?.Invoke();
    }

    protected override void OnUpdate()
    {
        SecondsLeft -= App.Clock.RealDelta;
        if (SecondsLeft <= 0)
            Destroy();
    }
}
