namespace Game.Props.Rotate;

/// <summary>The button that toggles rotate mode. It is only a view: its owner sets its state.</summary>
public sealed class RotatePropPanel : Node
{
    const int CountDisplayLimit = 100_000_000;
    const float TurnSeconds = .5f;

    readonly PropButton button = new(Sprites.RotateArrow);
    readonly Image rotateLock = new(Sprites.Lock)
    {
        Size = new(84),
        Position = new(0, 4),
        BlocksPointer = false,
        Active = false,
    };
    readonly PageText costLabel = CreateFloatingLabel();
    readonly PageText addedLabel = CreateFloatingLabel();

    /// <summary>These labels float beside the button, because the tray would cover them above it.</summary>
    readonly Node floatingLabels = new() { Position = new(-120, -56) };
    Tween? turnAnimation;
    Tween? unlockAnimation;
    Sequence? costAnimation;
    Sequence? addAnimation;
    bool on;

    public RotatePropPanel()
    {
        Size = button.Size;
        this.With(button, rotateLock, floatingLabels.With(costLabel, addedLabel));
    }

    public Node Icon => button.Picture;

    static PageText CreateFloatingLabel() => new("", Theme.ButtonFont) { Alpha = 0 };

    public void AddRotateStateBtnClick(Action action) => button.actionClick += action;

    public void RemoveRotateStateBtnClick(Action action) => button.actionClick -= action;

    public void SetRotateActive(bool active) => Active = active;

    public void SetCountTextActive(bool active) => button.Count.Active = active;

    public void UpdateRotateItemCount(int count) =>
        button.Count.Value = count < CountDisplayLimit ? $"{count}" : "99999999+";

    /// <summary>Returns -1 when the count is above the display limit.</summary>
    public int GetDisplayRotateCount() => int.TryParse(button.Count.Value, out var count) ? count : -1;

    public void Lock() => ShowLock(true);

    public void UnLock() => ShowLock(false);

    void ShowLock(bool locked)
    {
        rotateLock.Active = locked;
        button.Count.Active = button.Picture.Active = !locked;
    }

    public void ShowRotateButtonStateOn() => ShowState(true);

    public void ShowRotateButtonStateOff() => ShowState(false);

    // The arrow spins once before the look changes, and the latest requested state is applied when it stops.
    void ShowState(bool on)
    {
        this.on = on;
        if (turnAnimation is { Over: false } || button.On == on)
            return;
        if (button.Picture.Active)
            turnAnimation = button.Picture.RotateTo(-360, TurnSeconds, Ease.OutQuad, from: 0).Then(ApplyState);
        else
            ApplyState();
    }

    void ApplyState() => button.On = on;

    public void PlayRotateCostAnimation(int change)
    {
        if (change >= 0)
            return;
        costAnimation?.Finish();
        costLabel.Value = $"{change}";
        costLabel.Position = default;
        costAnimation = new Sequence(this)
            .Insert(0, costLabel.FadeTo(1, .25f, from: 0))
            .Insert(0, costLabel.MoveTo(new(0, 86), .25f))
            .Insert(.75f, costLabel.FadeTo(0, .25f))
            .Insert(1.5f, costLabel.MoveTo(new(0, 106), .25f));
    }

    public void PlayRotateAddAnimation(int count)
    {
        addAnimation?.Finish();
        addedLabel.Value = $"+ {count}";
        addedLabel.Position = default;
        addAnimation = new Sequence(this)
            .Insert(0, addedLabel.FadeTo(1, .5f, from: 0))
            .Insert(0, addedLabel.MoveYTo(106, 2))
            .Insert(2.5f, addedLabel.FadeTo(0, .5f));
    }

    public void PlayRotateUnlockAnim(Action? callback)
    {
        unlockAnimation?.Kill();
        unlockAnimation = rotateLock
            .ScaleTo(0, .4f, Ease.InBack, from: 1)
            .Then(() =>
            {
                callback?.Invoke();
                rotateLock.Scale = Vector2.One;
            });
    }

    public void PlayRotateUnlockAnimInNewGuide() => PlayRotateUnlockAnim(UnLock);

    public void PlayRotateUnlockAnimInBieNewGuide() => PlayRotateUnlockAnim(UnLock);

    /// <summary>Returns the node that flying rotate items land on.</summary>
    public Node GetRotateFallTarget(bool isRotateUnlocked) => button.On || isRotateUnlocked ? button : rotateLock;

    public void StartRotateTutorial() { }

    public void StopRotateTutorial(bool isRotateUnlock) { }

    public Tween PlayFlowRotateAnimation() => button.Count.ScaleTo(1.5f, .5f).Loop(2, yoyo: true);

    public Node? GetExportUiItem(UIExposeTransType type) =>
        type switch
        {
            UIExposeTransType.BlockBoard_ROTATE_BTN => this,
            UIExposeTransType.BlockBoard_ROTATE_STATE_BTN => button,
            UIExposeTransType.BlockBoard_ROTATE_LOCK => rotateLock,
            _ => null,
        };
}
