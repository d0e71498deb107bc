/*
 * Drives the rotate button panel from the rotate state that RotateManager holds. A click asks the
 * manager to enter or leave the mode, and the panel switches its look when OnRotateModeChange is
 * called with the new state. Item counts are read from the manager at each use, while the panel
 * keeps the number it shows, so an arrival can animate the gap between the two.
 */
using Game.Analytics.Senders;
using Game.Props.Rotate;

namespace Game.Modes.Hud;

// The key that lets pieces be turned.
public partial class BlockBoardNormal
{
    readonly Sheen rotateFlow = new(SKColors.White.WithAlpha(200));

    public void OnRotateModeChange(bool state)
    {
        if (state)
            rotatePropPanel.ShowRotateButtonStateOn();
        else
            rotatePropPanel.ShowRotateButtonStateOff();
    }

    void OnClickRotateState()
    {
        var rotate = RotateManager.Instance;
        // && binds before ||, so a click is dropped when rotating is still locked outside its
        // tutorial, and also whenever IsRotateStateCanClick is false, even if rotating is
        // unlocked.
        if (!rotate.IsRotateUnlocked && !rotate.IsInTutorial || !IsRotateStateCanClick)
            return;
        var on = !rotate.InRotateMode;
        // Only entering needs items. Leaving must work with none, or a player without items could
        // not get out of the mode.
        if (on && !rotate.IsItemEnoughToRotate)
            return;
        if (on)
            rotate.EnterRotateMode();
        else
            rotate.ExitRotateMode();
        AnalyticsCommon.SendSwClick("rotate_sw", on, "main_scr");
    }

    void OnRotateCountChange(RotateSourceType source, int change)
    {
        // These fly in, and count when they have landed.
        if (source is RotateSourceType.Question or RotateSourceType.RotateItemStar or RotateSourceType.RotateItem)
            return;
        if (source == RotateSourceType.UseRotate)
            rotatePropPanel.PlayRotateCostAnimation(change);
        rotatePropPanel.UpdateRotateItemCount(RotateManager.Instance.ItemCount);
    }

    void OnRotateAdded(int added)
    {
        UnlockRotate();
        var count = RotateManager.Instance.ItemCount;
        var shown = rotatePropPanel.GetDisplayRotateCount();
        // An added of -1 asks for the gap instead: 5 owned and 3 shown gives 2. If the shown count
        // is itself -1, the result is 0 and no animation plays.
        if (added == -1)
            added = shown == -1 ? 0 : count - shown;
        if (added > 0)
            rotatePropPanel.PlayRotateAddAnimation(added);
        rotatePropPanel.UpdateRotateItemCount(count);
        AudioPlayer.PlayAudio(GameAudioType.AudioRotateAdd);
    }

    void UpdateRotateFunctionState(bool tutorial)
    {
        var rotate = RotateManager.Instance;
        // Outside the tutorial the button also appears before the unlock if the function is on,
        // and is then put into its locked state below.
        rotatePropPanel.SetRotateActive(!tutorial && (rotate.IsRotateUnlocked || rotate.IsRotateFunctionOn));
        if (tutorial)
            return;
        if (rotate.IsRotateUnlocked)
            UnlockRotate();
        else
            LockRotate();
    }

    /// <summary>Light runs over the key while its number swells.</summary>
    public IEnumerator<Wait> PlayFlowRotateAnimation(Action? endAction)
    {
        AudioPlayer.PlayAudio(GameAudioType.AudioKeyAdd);
        var swelling = rotatePropPanel.PlayFlowRotateAnimation();
        // Progress grows by the frame's delta, so the sweep lasts about one second at any frame
        // rate.
        for (rotateFlow.Progress = 0; rotateFlow.Progress < 1; rotateFlow.Progress += App.Clock.Delta)
            yield return Wait.Frame;
        yield return swelling;
        endAction?.Invoke();
    }

    public int GetDisplayRotateCount() => rotatePropPanel.GetDisplayRotateCount();

    public void LockRotate() => rotatePropPanel.Lock();

    public void UnlockRotate() => rotatePropPanel.UnLock();

    public Node GetRotateFallTarget() => rotatePropPanel.GetRotateFallTarget(RotateManager.Instance.IsRotateUnlocked);

    public void PlayRotateUnlockAnim() => rotatePropPanel.PlayRotateUnlockAnim(UnlockRotate);

    public void PlayRotateUnlockAnimInNewGuide() => rotatePropPanel.PlayRotateUnlockAnimInNewGuide();

    public void PlayRotateUnlockAnimInBieNewGuide() => PlayRotateUnlockAnim();

    public void ShowRotateButtonStateOff() => rotatePropPanel.ShowRotateButtonStateOff();

    public void StartRotateTutorial() => rotatePropPanel.StartRotateTutorial();

    public void StopRotateTutorial() => rotatePropPanel.StopRotateTutorial(RotateManager.Instance.IsRotateUnlocked);
}
