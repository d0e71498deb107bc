/*
 * Shows the player's key count and the padlock, and plays the animations for won keys and for
 * unlocking. The count on show can lag behind HolderManager's: the key event skips added keys, and
 * a later call such as OnScoreUIGetKey takes them over. Unlock ends in Shine, and Shine ends by
 * clearing the animating flag and refreshing the padlock. Key changes reach the view between
 * AddEvents and RemoveEvents.
 */
using Game.Analytics.Experiments;
using Game.Modes.Tray;
using Game.Props.Effects;
using Game.Tutorials;

namespace Game.Props.Holder;

/// <summary>The holder's view: a dish with a padlock, a highlight for drops and the player's key count.</summary>
public sealed class HolderUI : ZoneUI
{
    const float DishRadius = 34;

    /// <summary>The distance from the sprite's edge to the inside of the dish.</summary>
    static readonly Vector2 dishInset = new(14, 21);

    readonly Image padlock = new(Sprites.Lock)
    {
        Size = new(120),
        BlocksPointer = false,
        Active = false,
    };
    /// <summary>
    /// The two highlights look alike but are separate boxes, so that ending a guide's hint does not
    /// switch off the drop highlight, or the other way round.
    /// </summary>
    readonly Box hint = CreateHighlight();
    readonly Box canPut = CreateHighlight();
    readonly Node titleBar = new() { Anchor = Anchor.Bottom, Position = new(0, 6) };
    readonly Node keyCounter = new();
    readonly Badge count = new("", Theme.Ink) { Position = new(24, 0) };
    readonly ImageFlowlight shine = new(SKColors.White.WithAlpha(220));
    /// <summary>
    /// The count on show, not necessarily the count owned. OnScoreUIGetKey compares the two to find
    /// out whether a gift held keys.
    /// </summary>
    int curKeyCount;
    /// <summary>
    /// Set by Unlock and ForceUnlockHolder and cleared when Shine's tween ends. Until then
    /// RefreshTitle returns early, so that it cannot put the moving padlock back in its place.
    /// </summary>
    bool animating;

    public HolderUI()
        : base(Sprites.Holder)
    {
        var dish = new Node
        {
            Anchor = Anchor.Fill,
            OffsetMin = dishInset,
            OffsetMax = -dishInset,
        };
        // The padlock is a child of the masked dish, so it is clipped at the dish's edge when the
        // unlock animation moves it out.
        Add(dish.With(new Mask(DishRadius), hint, canPut, padlock));
        dish.Index = 0;

        var keyIcon = new Image(Sprites.Key)
        {
            Position = new(-34, 2),
            Size = new(64),
            Rotation = 20,
            BlocksPointer = false,
        };
        Add(titleBar.With(keyCounter.With(count, keyIcon.With(shine))));
    }

    /// <summary>Where won keys land.</summary>
    public Node KeyCounter => keyCounter;

    static Box CreateHighlight() =>
        new(Theme.Honey)
        {
            Anchor = Anchor.Fill,
            BlocksPointer = false,
            Active = false,
        };

    public void Init(int curKey, bool isLock)
    {
        SetTitleBarActive(true);
        Refresh(curKey, isLock);
    }

    public void OnNewGameEnd(int curKey, bool isHolderEmpty, bool isLock) => OnPutHolder(curKey, isHolderEmpty, isLock);

    public void OnPutHolder(int curKey, bool isHolderEmpty, bool isLock)
    {
        // Refresh runs second, so isLock has the last word on whether the padlock shows.
        ProcessHolderState(isHolderEmpty);
        Refresh(curKey, isLock);
    }

    /// <summary>Shows or hides the key count.</summary>
    public void SetTitleBarActive(bool active) => titleBar.Active = active;

    public Node GetLockTransform() => padlock;

    void Refresh(int keyCount, bool isLocked)
    {
        curKeyCount = keyCount;
        RefreshTitle(isLocked);
    }

    /// <summary>Does nothing while the unlock or shine animation plays.</summary>
    public void RefreshTitle(bool locked)
    {
        if (animating)
            return;
        padlock.Active = locked && !GameABTest.IsForbidHolder();
        // Unlock leaves the padlock at a scale of .9 and a Y of 259. Without these resets it would
        // be out of place the next time it is shown.
        padlock.Position = default;
        padlock.Scale = Vector2.One;
        padlock.Alpha = 1;
        ShowCount();
    }

    void ShowCount()
    {
        count.Value = $"{curKeyCount}";
        // With 0 keys the whole counter is hidden, icon included.
        keyCounter.Active = curKeyCount != 0;
    }

    /// <summary>Pulses the highlight while a guide points at the holder.</summary>
    public void SetHintActive(bool active)
    {
        hint.Active = active;
        // The pulse loops forever, so it must be killed when the hint goes off, and before a new
        // one starts on a repeated call.
        App.Tweens.Kill(hint);
        if (active)
            hint.ColorTo(Theme.Mix(Theme.Honey, Theme.Porcelain, .5f), .6f, Ease.InOutSine, from: Theme.Honey)
                .Loop(-1, yoyo: true);
    }

    /// <summary>A holder with a piece in it is neither locked nor a drop target.</summary>
    public void ProcessHolderState(bool isHolderEmpty)
    {
        if (isHolderEmpty)
            return;
        padlock.Active = false;
        ShowCanPutHolder(false);
    }

    public void ShowCanPutHolder(bool flag) => canPut.Active = flag;

    public void SetHolderRootOrderRaise(int raise) => TutorialUI.Instance.ShowHighLight(this, raise);

    public void ResetHolderRootOrderRaise() => TutorialUI.Instance.CancelHighLight(this);

    public void AddEvents()
    {
        EventBus.Register(this, EventDef.OnKeyExchange, change => OnKeyExchange((KeyChangedEvent)change!));
        // Redraws the stored curKeyCount without asking HolderManager for a newer one.
        EventBus.Register(this, EventDef.OnProcessUpdateGetKeyNum, _ => ShowCount());
    }

    public void RemoveEvents() => EventBus.Unregister(this);

    // Keys that were won are shown when their gift opens.
    void OnKeyExchange(KeyChangedEvent change)
    {
        // Spent and restored keys come with an empty type and show at once, without the padlock.
        if (change.ChangeType != KeyChangedType.Add)
            Refresh(change.Current, isLocked: false);
    }

    /// <summary>Called when a gift opens on the score bar. Its reward may be something other than keys.</summary>
    public void OnScoreUIGetKey(TodayScoreConfig gift)
    {
        var owned = HolderManager.Instance.GetKeyCount();
        // Takes reward_name as a number of keys. With 5 keys on show and a gift of 10, owning 15
        // means that the keys came from the gift; owning 5 means that the reward was something
        // else, and the title is just refreshed.
        var hasKeys = owned >= curKeyCount + gift.reward_name;
        curKeyCount = owned;
        if (!hasKeys)
            RefreshTitle(locked: false);
        else if (padlock.Active)
            Unlock();
        else
            Shine();
    }

    public void ForceUnlockHolder()
    {
        curKeyCount = HolderManager.Instance.GetKeyCount();
        // Set before the tweens start. The padlock moves for .4 seconds while Shine runs for 1, so
        // it has left before Shine's end resets it.
        animating = true;
        padlock.MoveYTo(259, .4f, Ease.InBack);
        Shine();
    }

    public void OnStartUIGetKey(object? arg) => Unlock();

    public void PlayKeyUsedAnimation() => keyCounter.ScaleTo(1, .4f, Ease.OutBack, from: .7f);

    void Unlock()
    {
        animating = true;
        // The padlock may be hidden at this point, and the animation needs it visible.
        padlock.Active = true;
        // The steps take .1 + .2 + .6 = .9 seconds and Shine another second, so RefreshTitle is
        // blocked for about 1.9 seconds.
        new Sequence(this)
            .Append(padlock.ScaleTo(1.02f, .1f))
            .Append(padlock.ScaleTo(.9f, .2f))
            .Append(padlock.MoveYTo(259, .6f, Ease.InExpo))
            .Then(Shine);
    }

    void Shine()
    {
        AudioPlayer.PlayAudio(GameAudioType.AudioKeyAdd);
        ShowCount();
        keyCounter.ScaleTo(1, .4f, Ease.OutBack, from: 1.3f);
        this.TweenFloat(0, 1, 1, at => shine.moveTime = at, Ease.Linear)
            .Then(() =>
            {
                // Must be cleared first, or RefreshTitle would return without hiding the padlock.
                animating = false;
                RefreshTitle(locked: false);
            });
    }
}
