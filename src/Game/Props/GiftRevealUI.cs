using Game.Progression.Today;
using Game.Props.Rotate;
using Game.Tutorials.Overlay;

namespace Game.Props;

/// <summary>The view of a first gift: a large box in front of turning rays, and then a tip about what it held.</summary>
public abstract class GiftRevealUI : Box
{
    public readonly BoxItemUI GiftBox;
    public readonly GuideTip Message = new();
    readonly Node gift = new() { Position = Page.At(540, 876), Active = false };

    protected GiftRevealUI(Sprite content)
        : base(Theme.Scrim)
    {
        Anchor = Anchor.Fill;
        GiftBox = new(content) { Scale = new(2.4f), flyScaleRate = .3f };
        var rays = new Image(Sprites.Rays) { Size = new(900), BlocksPointer = false };
        this.With(
            new Motion("in", static n => n.FadeTo(1, .3f, from: 0)),
            new Motion("out", static n => n.FadeTo(0, .16f, Ease.InQuad, from: 1)),
            gift.With(rays.With(new StarRotateAnim()), GiftBox),
            Message
        );
    }

    /// <summary>Pops the box up and opens it. The routine ends when its content has landed.</summary>
    /// <param name="target">Where the content flies; to the tray when null.</param>
    public IEnumerator<Wait> Reveal(Node? target)
    {
        gift.Active = true;
        AudioPlayer.PlayAudio(GameAudioType.FirstOpenGift);
        GiftBox.SetFlyTarget(target ?? Add(new Node { Position = Page.At(540, 1544) }));
        yield return gift.ScaleTo(1, .32f, Ease.OutBack, from: 0);
        GiftBox.PlayShakeAni();
        yield return Wait.Seconds(.5f);
        yield return GiftBox.PlayOpenAnim();
    }

    public Tween HideGift() => gift.FadeTo(0, .25f).Then(() => gift.Active = false);
}
