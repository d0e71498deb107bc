/*
 * Shows the rotate count, mode and lock on a button and passes clicks to the manager, which
 * answers through the mode and count events. The handlers for those events turn the arrow, float
 * the change beside the button and update the number. Subscribing replays nothing, so the owner
 * sets the first lock, count and toggle state through the chainable setters.
 */
namespace Game.Props.Rotate;

/// <summary>
/// The rotate button of an event level. Between <see cref="Apply"/> and <see cref="DisApply"/> it follows
/// <see cref="RotateManager"/> by itself.
/// </summary>
public sealed class RotateWidget : Node
{
    const float TurnSeconds = .5f;
    const float SinkSeconds = .3f;

    public readonly PropButton Button = new(Sprites.RotateArrow);
    readonly Image padlock = PropButton.CreatePadlock();
    readonly FloatingCounts floatingCounts = new();
    bool on;

    public RotateWidget()
    {
        Size = Button.Size;
        this.With(Button, padlock, floatingCounts);
        Button.actionClick = static () => Rotate.ToggleRotateMode();
        Button.actionEnter = () => Button.MoveYTo(-3, SinkSeconds);
        Button.actionExit = () => Button.MoveYTo(0, SinkSeconds);
    }

    static RotateManager Rotate => RotateManager.Instance;

    /// <summary>
    /// Pair each call with DisApply: a second Apply without it registers the handlers twice, and
    /// each change would then be shown twice.
    /// </summary>
    public void Apply()
    {
        Rotate.AddRotateModeListener(OnRotateModeChanged);
        Rotate.AddRotateCountListener(OnRotateItemCountChanged);
    }

    public void DisApply()
    {
        Rotate.RemoveRotateModeListener(OnRotateModeChanged);
        Rotate.RemoveRotateCountListener(OnRotateItemCountChanged);
    }

    public RotateWidget SetState() => SetState(Rotate.IsRotateUnlocked);

    public RotateWidget SetState(bool isUnLocked)
    {
        Button.Interactable = Button.Picture.Active = Button.Count.Active = isUnLocked;
        padlock.Active = !isUnLocked;
        return this;
    }

    public RotateWidget SetUnlockState() => SetState(true);

    public RotateWidget SetLockedState() => SetState(false);

    public RotateWidget SetCount(int count)
    {
        Button.ShowCount(count);
        return this;
    }

    public RotateWidget SetToggleSate(bool on)
    {
        Button.On = this.on = on;
        return this;
    }

    /// <inheritdoc cref="PropButton.ShownCount"/>
    public int GetDisplayRotateCount() => Button.ShownCount;

    void OnRotateModeChanged(bool on)
    {
        this.on = on;
        // The callback reads the field and not the parameter, so a mode change during the
        // half-second turn ends in the latest choice.
        Button.Picture.RotateTo(-360, TurnSeconds, Ease.OutQuad, from: 0).Then(() => SetToggleSate(this.on));
    }

    void OnRotateItemCountChanged(RotateSourceType source, int change)
    {
        // Items from these sources fly to the button and are counted when they arrive.
        if (source is RotateSourceType.Question or RotateSourceType.RotateItemStar or RotateSourceType.RotateItem)
            return;
        // A use of 2 items arrives as -2 and floats as a cost. A gift of 3 floats as 3 added. A
        // change of -1 from another source is not shown as such; the button works out the amount
        // from the current total.
        if (source == RotateSourceType.UseRotate && change < 0)
            floatingCounts.ShowCost(change);
        else
            floatingCounts.ShowAdded(change == -1 ? Button.CountNotShown(Rotate.ItemCount) : change);
        // Comes after the floating text, because CountNotShown has to be asked before the button
        // takes the new total.
        SetCount(Rotate.ItemCount);
    }
}
