/*
 * Draws a gift box that can shake, stretch, open and send a picture of its content to a target
 * node. Init or SetItem chooses what it holds. PlayOpenAnim stores the callback and runs
 * StartFlyAnimation, which opens the box if it is still closed, moves a copy of the item to the
 * target and then calls the stored callbacks. DelayToComplete leads to the same flight after a
 * pause.
 */
namespace Game.Progression.Today;

/// <summary>The small chest of the score bar, the gift dialogs and the guides. Scale it to change its size.</summary>
public sealed class BoxItemUI : AbstractGiftItem
{
    public const string TemplatePath = "Prefab/UI/BoxItemUI/BoxItemUI";
    public const int PuzzleCode = 2;

    const float RiseHeight = 80;
    const float RiseSeconds = .3f;

    readonly Image box = new(Sprites.GiftClosed)
    {
        Size = Sprites.GiftClosed.Size,
        Pivot = new(.5f, 0),
        Anchor = Anchor.Bottom,
        BlocksPointer = false,
    };
    readonly Image puzzleGlow = new(Sprites.Glow)
    {
        Size = new(320),
        BlocksPointer = false,
        Active = false,
    };
    readonly Node content = new();
    readonly Image item = new(null) { Size = new(96), BlocksPointer = false };
    readonly Badge count = new("x", Theme.Ink) { Position = new(64, -24) };
    readonly Image fallingItem = new(null)
    {
        Size = new(96),
        BlocksPointer = false,
        Active = false,
    };
    readonly Particles sparkles = new(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles);
    Node? flyTarget;
    Action? finishActions;
    /// <summary>
    /// Shared by the shake and the stretch, so that neither starts while the other still plays.
    /// </summary>
    Tween? idleMotion;

    /// <param name="picture">What the box holds; keys when omitted.</param>
    public BoxItemUI(Sprite? picture = null)
    {
        Size = box.Size;
        item.Sprite = picture ?? Sprites.Key;
        this.With(puzzleGlow, box, content.With(item, count), sparkles, fallingItem.With(new Layer { Order = 10 }));
        SetOpened(false);
    }

    /// <summary>The factor by which the content's size changes in flight.</summary>
    public float flyScaleRate { get; set; } = 1;
    public float flyDuration { get; set; } = .7f;
    public bool IsPuzzle { get; private set; }
    public bool IsOpen { get; private set; }

    public override void Init(TodayScoreConfig gift, Node? keyFlyTarget)
    {
        // Must be set before ShowCount, which reads the number from this row.
        giftConfig = gift;
        flyTarget = keyFlyTarget;
        item.Active = true;
        if (TodayScoreHandler.IsRotateType(gift.type))
            item.Sprite = Sprites.MarkRotate;
        ShowCount();
    }

    /// <summary>Takes the count from the row that the box already holds.</summary>
    public void Init(int giftType, Node? keyFlyTarget)
    {
        flyTarget = keyFlyTarget;
        SetItem(giftType);
    }

    public void SetFlyTarget(Node? target) => flyTarget = target;

    /// <param name="code">0 or 1 for keys or rotate items, or <see cref="PuzzleCode"/>.</param>
    public void SetItem(int code)
    {
        // Must be set before SetOpened at the end, which picks the chest or the gift sprites by
        // it.
        IsPuzzle = code == PuzzleCode;
        puzzleGlow.Active = IsPuzzle;
        if (IsPuzzle)
            item.Sprite = Sprites.MarkRotate;
        else
            ShowCount();
        count.Active = !IsPuzzle;
        SetOpened(IsOpen);
    }

    /// <summary>For a box that only shows what boxes can hold.</summary>
    public void ShowWithoutCount(Sprite picture)
    {
        item.Sprite = picture;
        count.Active = false;
    }

    void ShowCount() => count.Value = $"x{giftConfig?.reward_name}";

    public override void SetOpened(bool state)
    {
        IsOpen = state;
        box.Sprite = IsPuzzle
            ? (state ? Sprites.ChestOpen : Sprites.ChestClosed)
            : (state ? Sprites.GiftOpen : Sprites.GiftClosed);
        content.Active = state;
        content.Position = new(0, RiseHeight);
    }

    public void SetStartPosition(Node? pos)
    {
        if (pos != null)
            item.WorldPosition = pos.WorldPosition;
    }

    public void PlayShakeAni()
    {
        // The last step turns back to 0, so the box stands upright when the shake ends.
        if (idleMotion is not { Playing: true })
            idleMotion = new Sequence(this)
                .Append(box.RotateTo(6, .08f))
                .Append(box.RotateTo(-6, .14f, Ease.InOutSine))
                .Append(box.RotateTo(4, .14f, Ease.InOutSine))
                .Append(box.RotateTo(0, .1f));
    }

    /// <summary>Stretches the box, as if its content tried to look out.</summary>
    public void PlayLookAni()
    {
        if (idleMotion is not { Playing: true })
            idleMotion = box.ScaleTo(new Vector2(.95f, 1.12f), .25f, Ease.InOutSine).Loop(2, yoyo: true);
    }

    public override Routine PlayOpenAnim(Action? finshedCallback = null)
    {
        // Joins callbacks that still wait instead of replacing them, so one flight can report to
        // several callers; null adds nothing.
        finishActions += finshedCallback;
        AudioPlayer.PlayAudio(GameAudioType.AudioBoxOpen);
        return Run(StartFlyAnimation());
    }

    /// <summary>Waits, then sends the content off without the box's sound.</summary>
    public IEnumerator<Wait> DelayToComplete(float delay)
    {
        yield return Wait.Seconds(delay);
        sparkles.Burst(8, content.Position);
        yield return Run(StartFlyAnimation());
    }

    public IEnumerator<Wait> StartFlyAnimation()
    {
        // With no target the routine ends here, before the box opens, and finishActions keeps its
        // callbacks for a later flight.
        if (flyTarget is not { } target)
            yield break;
        if (!IsOpen)
            yield return Open();

        // The copy takes over the item's picture, place and scale before the item is hidden, so
        // that the swap does not show.
        fallingItem.Sprite = item.Sprite;
        fallingItem.WorldPosition = item.WorldPosition;
        fallingItem.Scale = item.Scale;
        fallingItem.Active = true;
        item.Active = false;
        // Not waited for, since it lasts as long as the move that follows and both end together.
        // With a flyScaleRate of 1.6, an item of scale 1 arrives at 1.6.
        fallingItem.ScaleTo(item.Scale.X * flyScaleRate, flyDuration);
        yield return fallingItem.MoveTo(target.WorldCenter, flyDuration, Ease.InOutCubic, world: true);

        fallingItem.Active = content.Active = false;
        // The field is emptied before the call, so that a callback which queues another one does
        // not have it wiped, and none runs twice.
        var finished = finishActions;
        finishActions = null;
        finished?.Invoke();
    }

    Sequence Open()
    {
        // Comes first because it activates the content, which the tween then lifts from 16 to 80.
        // The rise takes .3 seconds and the pause .2, so the flight starts after about half a
        // second.
        SetOpened(true);
        sparkles.Burst(8, content.Position);
        return new Sequence(this)
            .Append(box.ScaleTo(Vector2.One, RiseSeconds, Ease.OutBack, from: new(1.15f, .85f)))
            .Join(content.MoveYTo(RiseHeight, RiseSeconds, Ease.OutBack, from: 16))
            .AppendDelay(.2f);
    }
}
