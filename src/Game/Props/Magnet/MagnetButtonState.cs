/*
 * Decides how the magnet button reacts to commands while it is idle, usable or loading.
 * MagnetPropUI, the host, sends each command to the current state; DoCommand passes it to a
 * handler that the state may override, and the handler changes the state or calls back into the
 * host. Enter sets the matching look through View. The magnet count is read afresh from
 * PropManager each time.
 */
using Game.Analytics.Senders;
using Game.Board.Grid;
using Game.Foundation.States;

namespace Game.Props.Magnet;

public enum EMagnetBtnState
{
    Idle,
    Video,
    Load,
    Click,
    Cd,
}

/// <summary>A state of the magnet button. Unless it says otherwise, it offers nothing and has no danger hint.</summary>
abstract class MagnetButtonState : State<MagnetPropUI, EMagnetBtnState, MagnetButtonCmd>
{
    protected static PropManager Props => PropManager.Instance;
    protected static int MagnetCount => Props.GetPropCount(PropType.Magnet);
    protected MagnetPropButton View => Host.View;

    public sealed override ECommandRet DoCommand(MagnetButtonCmd command)
    {
        switch (command)
        {
            case UpdateCmd update:
                OnUpdate(update.HasVideo);
                break;
            case ClickCmd { Clickable: true } click:
                OnClick(click.HasVideo);
                break;
            // Catches the clicks that the case above did not take, so the order of the two
            // matters. They change nothing and are reported as "cd" during the cool-down and as
            // "void" otherwise.
            case ClickCmd:
                AnalyticsBtnClick.MagnetClick(Host.ScreenName, Type == EMagnetBtnState.Cd ? "cd" : "void");
                break;
            case DangerHintCmd:
                OnDangerHint();
                break;
        }
        return ECommandRet.Used;
    }

    protected virtual void OnUpdate(bool hasVideo) { }

    protected virtual void OnClick(bool hasVideo) { }

    /// <summary>
    /// States without a hint of their own turn off one that an earlier state left on.
    /// </summary>
    protected virtual void OnDangerHint() => Host.CloseDangerHint();
}

/// <summary>There is neither a magnet to use nor a video to watch.</summary>
sealed class MagnetButtonStateIdle : MagnetButtonState
{
    public override void Enter() => View.IdleStateEnter(MagnetCount);

    protected override void OnUpdate(bool hasVideo)
    {
        // Owned magnets come before videos: with 1 magnet and a video ready, the button goes to
        // Click.
        if (MagnetCount > 0)
            ChangeState(EMagnetBtnState.Click);
        else if (hasVideo)
            ChangeState(EMagnetBtnState.Video);
    }
}

/// <summary>A click uses a magnet.</summary>
sealed class MagnetButtonStateClick : MagnetButtonState
{
    public override void Enter() => View.ClickStateEnter(MagnetCount);

    protected override void OnClick(bool hasVideo)
    {
        // The source is worked out before UseMagnet runs, which closes the hint and clears
        // HintBubbleShowing. If the magnet would move nothing, the state stays Click and no
        // cool-down starts.
        if (!IsComplete && Host.UseMagnet(Host.HintBubbleShowing ? "hint" : null))
            ChangeState(EMagnetBtnState.Cd);
    }

    protected override void OnDangerHint()
    {
        Host.ShowDangerHint();
        MagnetVideo.ReportButtonShow(Host.ScreenName, MagnetVideo.OnButton, "hint");
    }
}

/// <summary>The player has asked for a video that is not ready yet.</summary>
sealed class MagnetButtonStateLoad : MagnetButtonState
{
    public override void Enter()
    {
        // Added before the loading look is set, so that a failure reported at once is heard.
        // LoadFail returns the button to Video.
        View.AddLoadFailAction(Host.LoadFail);
        View.LoadStateEnter();
    }

    /// <summary>
    /// Without this, each visit to Load would add one more call of LoadFail.
    /// </summary>
    public override void Leave() => View.RemoveLoadFailAction(Host.LoadFail);
}
