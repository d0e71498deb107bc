/*
 * Drives the revival dialog from its opening to the one callback it makes. A click on the video
 * button starts the video, whose reward leads to Decide with Success, while the close button leads
 * there with Failure. If the video cannot be had, the button is disabled and OnUpdate starts loads
 * until one succeeds. Decide also plays the closing animation, whose end closes the dialog and
 * cancels running tasks.
 */
using Game.Ads;
using Game.Ads.Offers;
using Game.Analytics.Senders;

namespace Game.Modes.Revival;

/// <summary>
/// Offers a stuck game one video to go on. The player must decide, so the back key does nothing, and only the first
/// decision counts.
/// </summary>
public sealed class RevivalLogic : BaseUI<RevivalUI>
{
    const string DialogName = "revive_rv_dlg";
    const float VideoCheckGap = 1;
    const float SecondsUntilToast = 7;

    RevivalAdHandler.Task? loadTask;
    RevivalAdHandler.Task? showTask;
    bool isDecided;
    /// <summary>
    /// Starts out true, so OnUpdate stays idle until a video has failed.
    /// </summary>
    bool isVideoReady = true;
    bool isToasted;
    float secondsWaited;
    float untilCheck = VideoCheckGap;

    RevivalUIArgs Offer => (RevivalUIArgs)Arg!;

    protected override void OnCreate()
    {
        UI.VideoButton.actionClick = OnVideoClick;
        UI.Close.actionClick = OnCloseClick;
    }

    protected override void OnShow(bool reshow)
    {
        UI.ShowPieces(Offer.Slots);
        UI.ShowPointsToBest(Offer.PointsToBest);
        GameAdManager.Instance.CreateAdShowId();
        AnalyticsCommon.SendDlgShow(DialogName, UIActiveType.Auto, UISourceType.MainScr);
    }

    void OnVideoClick()
    {
        // A click during a running video is ignored; once that task has completed, the button may
        // start another.
        if (showTask is { IsCompleted: false })
            return;
        AnalyticsRv.SendRvTimeLoad(DialogName, GameAdManager.Instance.IsRevivalVideoValid());
        AnalyticsBtnClick.Click("rv_btn", DialogName);
        RevivalRequest.Save();
        showTask = RevivalAdHandler.ShowRewardVideo(_ => Decide(Offer.Success), () => SetVideoReady(false));
    }

    void OnCloseClick()
    {
        Decide(Offer.Failure);
        AnalyticsBtnClick.Click("close_btn", DialogName);
    }

    /// <summary>Ends the game, but leaves the dialog open.</summary>
    public void RevivalFail()
    {
        if (TryDecide())
            Offer.Failure();
    }

    void Decide(Action outcome)
    {
        if (TryDecide())
            outcome();
        // Runs even if the outcome was decided before, since RevivalFail decides without closing
        // and the player must still be able to leave.
        PlayOutAnimation();
    }

    bool TryDecide()
    {
        if (isDecided)
            return false;
        isDecided = true;
        return true;
    }

    void SetVideoReady(bool isReady)
    {
        isVideoReady = isReady;
        UI.ShowVideoReady(isReady);
    }

    protected override void OnUpdate()
    {
        if (isVideoReady || isDecided)
            return;
        // Never reset, so the seconds of several failures add up to the 7 that bring the single
        // toast, and time spent loading counts too.
        secondsWaited += App.Clock.Delta;
        if (secondsWaited >= SecondsUntilToast && !isToasted)
        {
            isToasted = true;
            UIManager.Instance.Toast(TextString.ad_load_fail_desc);
        }
        if (loadTask is { IsCompleted: false })
            return;
        // Counts only between loads: the next one starts a second after the last has completed,
        // not a second after it began.
        untilCheck -= App.Clock.Delta;
        if (untilCheck > 0)
            return;
        untilCheck = VideoCheckGap;
        loadTask = RevivalAdHandler.LoadRewardVideo(OnLoaded);
    }

    void OnLoaded(bool isValid)
    {
        SetVideoReady(isValid);
        if (isValid)
            AnalyticsRv.SendRvAfterTimeLoad(DialogName);
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);

    protected override void OnClose()
    {
        showTask?.Cancel();
        loadTask?.Cancel();
    }
}
