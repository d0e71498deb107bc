using Game.Props.Effects;
using Game.Props.Rotate;

namespace Game.Modes.Hud;

/// <summary>
/// Connects the rotate button to <see cref="RotateManager"/>: clicks switch rotate mode, and the count follows the
/// items.
/// </summary>
sealed class HudRotateToggle
{
    readonly ImageFlowlight rotateFlow = new(Theme.Honey);

    public HudRotateToggle() => Panel.Icon.Add(rotateFlow);

    public RotatePropPanel Panel { get; } = new();

    /// <summary>False from the moment that no piece fits until a revival or the next game.</summary>
    public bool Clickable { get; set; } = true;

    static RotateManager Rotate => RotateManager.Instance;

    public void AddEvents()
    {
        Rotate.AddRotateCountListener(OnCountChanged);
        Panel.AddRotateStateBtnClick(OnClick);
        EventBus.Register(this, EventDef.RotateAdded, added => OnItemsArrived((int)added!));
    }

    public void RemoveEvents()
    {
        Rotate.RemoveRotateCountListener(OnCountChanged);
        Panel.RemoveRotateStateBtnClick(OnClick);
        EventBus.Unregister(this);
    }

    public void ShowMode(bool on)
    {
        if (on)
            Panel.ShowRotateButtonStateOn();
        else
            Panel.ShowRotateButtonStateOff();
    }

    public void ShowCount() => Panel.UpdateRotateItemCount(Rotate.ItemCount);

    public void UnlockWithoutCount()
    {
        Panel.UnLock();
        Panel.SetCountTextActive(false);
    }

    public void UpdateRotateFunctionState(bool tutorial)
    {
        Panel.SetRotateActive(!tutorial && (Rotate.IsRotateUnlocked || Rotate.IsRotateFunctionOn));
        if (tutorial)
            return;
        if (Rotate.IsRotateUnlocked)
            Panel.UnLock();
        else
            Panel.Lock();
    }

    void OnClick()
    {
        if (Clickable)
            Rotate.ToggleRotateMode();
    }

    void OnCountChanged(RotateSourceType source, int change)
    {
        // Items from these sources fly to the button and are counted when they arrive.
        if (source is RotateSourceType.Question or RotateSourceType.RotateItemStar or RotateSourceType.RotateItem)
            return;
        if (source == RotateSourceType.UseRotate)
            Panel.PlayRotateCostAnimation(change);
        ShowCount();
    }

    /// <param name="added">How many arrived, or -1 for all that the button does not show yet.</param>
    public void OnItemsArrived(int added)
    {
        Panel.UnLock();
        var shown = Panel.GetDisplayRotateCount();
        if (added == -1)
            added = shown == -1 ? 0 : Rotate.ItemCount - shown;
        if (added > 0)
            Panel.PlayRotateAddAnimation(added);
        ShowCount();
        AudioPlayer.PlayAudio(GameAudioType.AudioRotateAdd);
    }

    /// <summary>Sweeps a highlight over the button while its count pulses.</summary>
    public IEnumerator<Wait> PlayHighlight(Action? onEnd)
    {
        AudioPlayer.PlayAudio(GameAudioType.AudioKeyAdd);
        var pulse = Panel.PlayFlowRotateAnimation();
        for (rotateFlow.moveTime = 0; rotateFlow.moveTime < 1; rotateFlow.moveTime += Panel.App.Clock.Delta)
            yield return Wait.Frame;
        yield return pulse;
        onEnd?.Invoke();
    }
}
