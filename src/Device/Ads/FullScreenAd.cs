/*
 * Shows one ad over the whole screen for five seconds and tells the game what became of it through
 * the placement. The constructor builds the layout, and OnUpdate moves the bar and the countdown
 * until the time is up. Then a rewarded ad sends its reward message and stays, while an
 * interstitial closes. The close button, the back key and the interstitial's end all go through
 * Leave.
 */
using Device.Kit;
using Engine.Platform;

namespace Device.Ads;

/// <summary>
/// An interstitial or a rewarded video, which pauses the game. The player may close it at any time. A video pays the
/// moment its countdown ends and then waits to be closed; an interstitial leaves by itself.
/// </summary>
public sealed class FullScreenAd : SystemPanel
{
    const float Seconds = 5;
    const float Width = 960;
    const float BarY = 868;

    readonly Placement placement;
    /// <summary>
    /// Starts with no width; OnUpdate stretches it by moving its right anchor, so it fits any
    /// screen width.
    /// </summary>
    readonly Box progress = new(PlainLook.Ink)
    {
        Anchor = new(Vector2.UnitY, Vector2.UnitY),
        Pivot = new(0, 1),
        Size = new(0, 8),
    };
    readonly PlainText countdown = new("")
    {
        Pivot = new(0, .5f),
        Size = new(600, 56),
        Align = TextAlign.Left,
    };
    readonly PlainButton learnMore;
    float elapsed;
    /// <summary>
    /// Starts at 0, which the countdown never shows, so the first call of ShowCountdown always
    /// writes its text.
    /// </summary>
    int secondsShown;

    internal FullScreenAd(Placement placement, Creative creative, string details)
        : base(PlainLook.Ground)
    {
        this.placement = placement;
        var mark = new AdMark { Pivot = new(0, .5f), Position = new(-Width / 2, BarY) };
        // Placed after the mark's right end, whose width depends on the language.
        countdown.Position = mark.Position + new Vector2(mark.Size.X + 28, 0);
        Close = new("×", Leave, primary: false)
        {
            Size = new(112),
            Radius = 56,
            Position = new(Width / 2 - 56, BarY),
        };
        Close.Caption.FontSize = 72;
        learnMore = new(Terms["device_ad_learn_more"], OnLearnMore);
        var card = new PlainCard(Width, gap: 20, padding: 48)
        {
            new PlainText(creative.Title, 64) { Align = TextAlign.Start },
            new PlainText(creative.Text) { Align = TextAlign.Start, Color = PlainLook.FaintInk },
            learnMore,
        };
        card.Pivot = new(.5f, 1);
        // The picture, 720 high around y = 240, ends at -120. The card begins one corner radius
        // higher, so the two overlap by that much.
        card.Position = new(0, -120 + PlainLook.Radius);
        this.With(
            progress,
            mark,
            countdown,
            Close,
            card,
            new Image(creative.Picture) { Size = new(Width, 720), Position = new(0, 240) },
            Footnote(Terms["device_ad_placeholder"], size: 32, y: -800),
            Footnote(details, size: 24, y: -860)
        );
        ShowCountdown();
    }

    public PlainButton Close { get; }

    /// <summary>True once the countdown has ended.</summary>
    public bool Watched => elapsed >= Seconds;

    static Terms Terms => App.Current.Terms;
    bool IsRewarded => placement.Kind == AdKind.Rewarded;

    static PlainText Footnote(string text, float size, float y) =>
        new(text, size)
        {
            Color = PlainLook.FaintInk,
            Position = new(0, y),
            Size = new(Width, 50),
            MinFontSize = 18,
        };

    protected override void OnUpdate()
    {
        // Once the countdown is over nothing more happens here, so the reward is sent only once.
        if (Watched)
            return;
        // Real time is used because the game is paused meanwhile. The cap makes Watched true at
        // exactly Seconds and keeps the bar from growing past the edge.
        elapsed = Math.Min(elapsed + App.Clock.RealDelta, Seconds);
        progress.Anchor = new(Vector2.UnitY, new(elapsed / Seconds, 1));
        if (!Watched)
            ShowCountdown();
        else if (IsRewarded)
            Reward();
        else
            Leave();
    }

    void ShowCountdown()
    {
        // Rounds up, so 0.8 seconds left still read as 1. The text is rewritten only when the
        // whole number changes.
        var seconds = (int)MathF.Ceiling(Seconds - elapsed);
        if (seconds == secondsShown)
            return;
        secondsShown = seconds;
        countdown.Value = string.Format(Terms[IsRewarded ? "device_ad_reward_in" : "device_ad_ends_in"], seconds);
    }

    /// <summary>
    /// Sent when the countdown ends, not on closing. A player who leaves earlier gives the game
    /// just OnADClose, which is how it tells the two apart.
    /// </summary>
    void Reward()
    {
        countdown.Value = Terms["device_ad_rewarded"];
        Close.Color = PlainLook.Accent;
        placement.Send("OnRewardedVideoCompleted");
    }

    /// <summary>
    /// Opens nothing: the button changes its caption and colour, and the game is told of the click.
    /// </summary>
    void OnLearnMore()
    {
        learnMore.Caption.Value = Terms["device_ad_placeholder"];
        learnMore.Color = PlainLook.Quiet;
        placement.Send("OnADClick");
    }

    protected override void OnBack() => Leave();

    void Leave()
    {
        placement.Send("OnADClose");
        // Show emptied the placement, so the next ad starts loading as soon as this one closes.
        placement.Load();
        Destroy();
    }
}
