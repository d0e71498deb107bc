/*
 * Shows a message on a box fitted to its text and removes itself when its time is up. Waking
 * starts a coroutine that rises 60 units into place while fading in, waits for Seconds, fades out
 * and then destroys the node.
 */
namespace Game.Shell.Dialogs;

/// <summary>A short message that fades out by itself. Several may show at once.</summary>
public sealed class ToastWidget : Graphic
{
    const int InFrontOfGuides = 2000;

    readonly PageText text = new("") { Size = new(880, 0), MinFontSize = 0 };

    public ToastWidget()
    {
        BlocksPointer = false;
        Position = new(0, 320);
        this.With(new Layer { Order = InFrontOfGuides }, text);
    }

    public float Seconds { get; init; } = 2;

    public void SetText(string message) => text.Value = message;

    public void DestroyMe() => Destroy();

    protected override void OnWake() => Run(ShowAndFade());

    IEnumerator<Wait> ShowAndFade()
    {
        this.MoveTo(Position, .24f, Ease.OutBack, from: Position - new Vector2(0, 60));
        yield return this.FadeTo(1, .18f, from: 0);
        yield return Wait.Seconds(Seconds);
        yield return this.FadeTo(0, .3f);
        DestroyMe();
    }

    protected override void Draw(Painter on, SKRect r)
    {
        // Only the centre of the given rect is used: the box takes the text's measured extent,
        // then grows by 48 at each side and 24 above and below.
        var width = text.Extent.X;
        var height = text.Extent.Y;
        r = SKRect.Create(r.MidX - width / 2, r.MidY - height / 2, width, height);
        r.Inflate(48, 24);
        on.Box(r, 36, Theme.Scrim.WithAlpha(220));
    }
}
