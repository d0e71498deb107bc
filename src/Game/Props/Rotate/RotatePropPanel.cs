/*
 * Shows the rotate button with its count, its padlock and the numbers that float beside it. The
 * owner calls in with every change and receives clicks through the registered actions. The Set
 * methods change the on state at once, while the Show methods first turn the arrow and then apply
 * the state requested last. The padlock and the button's picture take turns: ShowLock shows one
 * and hides the other.
 */
namespace Game.Props.Rotate;

/// <summary>The button that toggles rotate mode. It is only a view: its owner sets its state.</summary>
public sealed class RotatePropPanel : Node
{
    const float TurnSeconds = .5f;

    readonly PropButton button = new(Sprites.RotateArrow);
    readonly Image rotateLock = PropButton.CreatePadlock();
    readonly FloatingCounts floatingCounts = new();
    Tween? turnAnimation;
    Tween? unlockAnimation;
    /// <summary>
    /// The state requested last. It can differ from button.On while the arrow is still turning.
    /// </summary>
    bool on;

    public RotatePropPanel()
    {
        Size = button.Size;
        this.With(button, rotateLock, floatingCounts);
    }

    public Node Icon => button.Picture;

    public void AddRotateStateBtnClick(Action action) => button.actionClick += action;

    public void RemoveRotateStateBtnClick(Action action) => button.actionClick -= action;

    public void SetRotateActive(bool active) => Active = active;

    public void SetCountTextActive(bool active) => button.Count.Active = active;

    public void UpdateRotateItemCount(int count) => button.ShowCount(count);

    /// <inheritdoc cref="PropButton.ShownCount"/>
    public int GetDisplayRotateCount() => button.ShownCount;

    public void Lock() => ShowLock(true);

    public void UnLock()
    {
        // Stops a running unlock animation, so that its end cannot act on the panel later.
        unlockAnimation?.Kill();
        ShowLock(false);
    }

    void ShowLock(bool locked)
    {
        rotateLock.Active = locked;
        button.Count.Active = button.Picture.Active = !locked;
    }

    /// <summary>
    /// Sets the field as well as the button, so a turn still in progress ends by applying this
    /// state and not an older one.
    /// </summary>
    public void SetRotateButtonStateOn() => button.On = on = true;

    public void SetRotateButtonStateOff() => button.On = on = false;

    public void ShowRotateButtonStateOn() => ShowState(true);

    public void ShowRotateButtonStateOff() => ShowState(false);

    // The arrow spins once before the look changes, and the latest requested state is applied when it stops.
    void ShowState(bool on)
    {
        // Stored before the early return, so a request made during a turn is not lost. If on is
        // requested and then off 0.2 s later, the one turn runs to its end and ApplyState leaves
        // the button off.
        this.on = on;
        if (turnAnimation is { Over: false } || button.On == on)
            return;
        // While locked, the picture is hidden and there is no turn to see, so the state is applied
        // directly.
        if (button.Picture.Active)
            turnAnimation = button.Picture.RotateTo(-360, TurnSeconds, Ease.OutQuad, from: 0).Then(ApplyState);
        else
            ApplyState();
    }

    void ApplyState() => button.On = on;

    public void PlayRotateCostAnimation(int change) => floatingCounts.ShowCost(change);

    public void PlayRotateAddAnimation(int count) => floatingCounts.ShowAdded(count);

    public void PlayRotateUnlockAnim(Action? callback)
    {
        unlockAnimation?.Kill();
        unlockAnimation = rotateLock
            .ScaleTo(0, .4f, Ease.InBack, from: 1)
            .Then(() =>
            {
                // The callback runs before the scale is restored. UnLock hides the padlock there,
                // so it does not flash back at full size, and the next Lock shows it unshrunk.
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

    /// <summary>
    /// The first pass grows the count to 1.5 and the second brings it back.
    /// </summary>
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
