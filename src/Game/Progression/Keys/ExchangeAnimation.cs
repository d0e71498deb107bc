/*
 * Plays a chest scene over a screen and then announces the new number of rotate items. Init stores
 * the numbers and starts the coroutine Play, which runs DropChest, OpenChest and FlyTo in turn and
 * waits a fixed time after each while their tweens run on their own. The waits and the tween
 * lengths must therefore be changed together. After the flight it broadcasts the count, fades out,
 * switches itself off and calls back. The items themselves are not added here.
 */
using Game.Props.Rotate;

namespace Game.Progression.Keys;

/// <summary>
/// Presents rotate items that the player has already been given: a chest opens and they fly to a counter. Add it last
/// to a screen; it is hidden until <see cref="Init"/>, and covers the screen while it plays.
/// </summary>
public sealed class ExchangeAnimation : Curtain
{
    /// <summary>
    /// Has to outlast the tweens of DropChest, which take .35 + .3 + .2 + 6 × .12 + .12 = 1.69
    /// seconds.
    /// </summary>
    const float ClosedSeconds = 1.75f;
    const float OpenSeconds = 2.25f;
    const float EndScale = .6f;

    static readonly Vector2 prizePosition = new(0, 230);

    readonly Image rays = Picture(Sprites.Rays, 2.2f, prizePosition);
    readonly Image chest = Picture(Sprites.ChestClosed, 1.6f, new(0, -220));
    readonly Image prize = Picture(Sprites.MarkRotate, 2, prizePosition);
    readonly Image counterIcon = Picture(Sprites.MarkRotate, 1.2f, new(-72, 0));
    readonly PageText gain = new("", Theme.ScoreFont) { Position = new(0, 430) };
    readonly PageText total = new("", Theme.TitleFont) { Position = new(56, 0), Size = new(150, 90) };
    readonly Particles sparkles = new(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles)
    {
        Position = prizePosition,
        Size = new(420),
    };
    int count;
    int rotateAll;
    Action? playCallBack;

    public ExchangeAnimation()
    {
        IgnoresLayout = true;
        Active = false;
        // With the pivot at the bottom edge, the chest squashes and rocks on its base instead of
        // around its middle.
        chest.Pivot = new(.5f, 0);
        Target = counterIcon;
        var counter = new Box(Theme.Lake, 48) { Position = new(0, -400), Size = new(300, 132) };
        this.With(
            new WaterRings { Scale = new(1.5f), Alpha = .4f },
            rays,
            chest,
            counter.With(counterIcon, total),
            sparkles,
            prize,
            gain
        );
    }

    /// <summary>Where the items fly: the animation's own counter unless it is set. With null they do not fly.</summary>
    public Node? Target { get; set; }
    public bool IsPlaying { get; private set; }

    /// <summary>Makes an animation that covers the screen to which the widget belongs.</summary>
    public static ExchangeAnimation AddToScreenOf(Node widget) =>
        (widget.FindInParents<BaseUI>()?.Node ?? UIManager.Instance.UICanvas).Add(new ExchangeAnimation());

    static Image Picture(Sprite sprite, float scale, Vector2 position) =>
        new(sprite)
        {
            Position = position,
            Size = sprite.Size * scale,
            BlocksPointer = false,
        };

    /// <summary>While it plays, this only replaces the numbers and the callback.</summary>
    /// <param name="rotateAll">The player's rotate items, including the <paramref name="count"/> new ones.</param>
    public void Init(int count, int rotateAll, Action? playCallBack = null)
    {
        // Stored before the check for a running animation, since Play reads these fields only when
        // it needs them. A second call midway thus changes the final total, the broadcast count
        // and the callback.
        this.count = count;
        this.rotateAll = rotateAll;
        this.playCallBack = playCallBack;
        gain.Value = $"+{count}";
        // Starts at the total without the new items: for 9 new ones of 25 it shows 16, and 25 once
        // they have landed.
        total.Value = $"{rotateAll - count:N0}";
        if (IsPlaying)
            return;
        IsPlaying = true;
        Active = true;
        Run(Play());
    }

    /// <summary>
    /// Clears the flag both when Play ends and when the animation is switched off midway. If it
    /// stayed set, later calls of Init would replace the numbers but start nothing.
    /// </summary>
    protected override void OnDisable() => IsPlaying = false;

    IEnumerator<Wait> Play()
    {
        DropChest();
        yield return Wait.Seconds(ClosedSeconds);
        AudioPlayer.PlayAudio(GameAudioType.AudioBoxOpen);
        OpenChest();
        yield return Wait.Seconds(OpenSeconds);
        gain.FadeTo(0, .16f);
        // Looked up only now, so Target may still be changed while the chest is opening. With null
        // the counter also keeps its old total.
        if (Target != null)
        {
            FlyTo(Target);
            AudioPlayer.PlayAudio(GameAudioType.AudioRotateAdd);
            // Longer than the flight, which takes .5 seconds to arrive and .2 to fade, so the
            // total changes after the prize is gone.
            yield return Wait.Seconds(1);
            total.Value = $"{rotateAll:N0}";
            total.ScaleTo(1, .24f, Ease.OutBack, from: 1.3f);
        }
        // Sent with or without a flight, and held back until here so that listeners hear of the
        // new items after they have landed.
        RotateManager.Instance.BroadcastCountChangeEvent(RotateSourceType.KeyExchange, count);
        this.FadeTo(0, .2f, Ease.InQuad).After(.3f);
        // Covers the fade of .2 seconds that begins after .3.
        yield return Wait.Seconds(.5f);
        Active = false;
        playCallBack?.Invoke();
    }

    void DropChest()
    {
        chest.Sprite = Sprites.ChestClosed;
        // Clears what an earlier run left visible, as the same node can be played again.
        rays.Alpha = prize.Alpha = gain.Alpha = 0;
        sparkles.Rate = 0;
        this.FadeTo(1, .18f, from: 0);
        var drop = new Sequence(this)
            .Append(chest.MoveYTo(-220, .35f, Ease.InQuad, from: 200))
            .Append(chest.ScaleTo(Vector2.One, .3f, Ease.OutBack, from: new(1.15f, .85f)))
            .AppendDelay(.2f);
        foreach (var degrees in (ReadOnlySpan<float>)[3, -4, 5, -6, 6, 0])
            drop.Append(chest.RotateTo(degrees, .12f, Ease.InOutSine));
        // The chest stays squashed, as if gathering force, until OpenChest springs it back to full
        // size.
        drop.Append(chest.ScaleTo(new Vector2(1.12f, .86f), .12f));
    }

    void OpenChest()
    {
        chest.Sprite = Sprites.ChestOpen;
        chest.ScaleTo(1, .3f, Ease.OutBack);
        // Starts from the origin and at a small scale, so that the prize seems to rise out of the
        // chest. This also undoes the position and scale left by an earlier flight.
        prize.MoveTo(prizePosition, .3f, Ease.OutBack, from: Vector2.Zero);
        prize.ScaleTo(1, .3f, Ease.OutBack, from: .4f);
        prize.FadeTo(1, .12f);
        gain.FadeTo(1, .3f);
        rays.FadeTo(1, .3f);
        rays.RotateTo(-24, 4, Ease.Linear, from: 0);
        sparkles.Rate = 20;
    }

    void FlyTo(Node target)
    {
        chest.Sprite = Sprites.ChestEmpty;
        sparkles.Rate = 0;
        rays.FadeTo(0, .3f);
        // Moves in world space because Target may sit under another parent. Each Join runs beside
        // the Append before it: the prize shrinks while it flies, then swells and fades on
        // arrival.
        new Sequence(this)
            .Append(prize.MoveTo(target.WorldCenter, .5f, Ease.OutCirc, world: true))
            .Join(prize.ScaleTo(EndScale, .5f))
            .Append(prize.ScaleTo(1, .2f))
            .Join(prize.FadeTo(0, .2f));
    }
}
