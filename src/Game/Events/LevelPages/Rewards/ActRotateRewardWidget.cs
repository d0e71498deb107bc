/*
 * Plays a gift that shakes, opens and sends one coin per item to a counter, in a routine that Show
 * starts on Content. The last coin carries End, which fades the scene out and reports through the
 * base class's Finish. Content starts inactive and Show leaves it so; SetActive switches it on.
 */
using Game.Props.Rotate;
using Game.Shell.Widgets.Flights;

namespace Game.Events.LevelPages.Rewards;

/// <summary>Rotate items fly out of a gift to their counter.</summary>
public sealed class ActRotateRewardWidget : ActRewardWidget
{
    const float FadeSeconds = .5f;
    const float OpenSeconds = 1.25f;
    const float Scatter = 3;

    public readonly PageText Gain = new("", Theme.ScoreFont) { Position = new(0, 340) };
    public readonly PageText Total = new("", Theme.TitleFont) { Position = new(56, 0), Size = new(150, 90) };

    readonly Node panel = new();
    readonly Image gift = new(null) { Position = new(0, 80) };
    readonly Scenery counterIcon = new(static () => Sprites.MarkRotate, new(-72, 0), 1.2f);
    readonly FlyAnimWidget flights = new(static () => new FlyRotateCoin());

    public ActRotateRewardWidget()
    {
        var counter = new Box(Theme.Lake, 48) { Position = new(0, -320), Size = new(300, 132) };
        Content.With(panel.With(gift, Gain, counter.With(counterIcon, Total)), flights);
    }

    protected override void OnWake() => flights.PreLoad(5);

    public override void Show(Param param)
    {
        Reward = param;
        Gain.Value = $"+{param.Count}";
        // The gain is already part of ItemCount, so it is taken off again: 12 owned after a gain
        // of 5 reads 7 beside "+5".
        Total.Value = $"{RotateManager.Instance.ItemCount - param.Count:N0}";
        // Otherwise a second Show during the opening would leave two routines running, each with
        // its own coins and End.
        Content.StopRoutines();
        Content.Run(Open(param.Count));
    }

    public void Close()
    {
        Scrim.FadeTo(0, FadeSeconds, Ease.InCubic);
        panel.FadeTo(0, FadeSeconds, Ease.InCubic);
    }

    IEnumerator<Wait> Open(int count)
    {
        gift.Show(Sprites.GiftClosed, 2);
        Scrim.FadeTo(ScrimAlpha, FadeSeconds, Ease.InCubic, from: 0);
        // Close leaves the panel faded out, so the next show has to make it opaque again.
        panel.FadeTo(1, 0);
        yield return panel.ScaleTo(1, FadeSeconds, Ease.InCubic, from: 0);
        yield return gift.Shake(new(10, 0), OpenSeconds, times: 6);
        gift.Show(Sprites.GiftOpen, 2);
        // The coins are launched together, and only the last one gets End, so the reward finishes
        // once and not once per coin.
        for (var coin = 1; coin <= count; coin++)
            flights.Fly(CoinFlight(), coin == count ? End : null);
        // Without a coin nothing would call End, and the caller would never hear that the show is
        // over.
        if (count <= 0)
            End();
    }

    FlyParam CoinFlight()
    {
        var random = App.CosmeticRandom;
        // Maps each sample from 0..1 to -3..3, so that coins do not start on one point: .75
        // becomes .5 and then 1.5.
        var offset = (new Vector2(random.NextSingle(), random.NextSingle()) * 2 - Vector2.One) * Scatter;
        return new(gift.WorldPosition + offset, counterIcon.WorldPosition, Duration: 1.01f)
        {
            Ease = Ease.InQuad,
            Type = FlyType.Jump,
        };
    }

    void End()
    {
        Close();
        Finish();
    }
}

/// <summary>A rotate item on its way.</summary>
public sealed class FlyRotateCoin : FlyThing
{
    public FlyRotateCoin() => Add(new Scenery(static () => Sprites.MarkRotate, scale: 1.2f));
}
