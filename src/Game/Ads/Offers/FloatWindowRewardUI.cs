/*
 * Runs one floating offer from the purse's flight to the reward or the time-out. Show resets the
 * window, listens for screens that open and close, and starts StartAni, which lands the ticket and
 * begins the countdown. A click passes through ClickState to ShowState when a video is ready, or
 * else to LoadState, which waits for one. Showing the video, running out of time or a blocking
 * dialog at the start all lead to Close. Close and DisApply both go through EndOffer, which stops
 * the routines, the event listeners and the states.
 */
using Game.Analytics.Actions;
using Game.Analytics.Senders;
using Game.Foundation.States;
using Game.Modes.ScoreGame;

namespace Game.Ads.Offers;

/// <summary>
/// After a big clear, a purse flies to the board's corner and offers rotate items for a video for twenty seconds.
/// </summary>
public sealed class FloatWindowRewardUI : Node
{
    sealed class FloatWindowStateData
    {
        /// <summary>
        /// Read afresh by each Show and set to true when a video arrives during the wait; it
        /// decides where a click leads.
        /// </summary>
        public bool HasVideo;
    }

    const long CountDownTimeMs = 20_000;
    const int CollectNum = 2;
    const string Placement = GameAdsDefine.PlacementId.RotateVideo;
    const string AdPosition = GameAdsDefine.Position.FloatWindowRv;
    const string DialogName = "award_rotate_rv_dlg";

    const string VideoState = "VideoState";
    const string ShowState = "ShowVideoState";
    const string ClickState = "ClickState";
    const string LoadState = "LoadState";

    static readonly Vector2 showPosition = Page.At(116, 232);
    static readonly Vector2 hidePosition = showPosition - new Vector2(400, 0);

    readonly PurseTicket ticket = new(CollectNum) { Position = showPosition };
    readonly Image flyingPurse = new(Sprites.Purse) { Size = new(160), BlocksPointer = false };
    readonly FloatWindowStateData data = new();
    readonly StateMachine<FloatWindowStateData> states;
    Node? rotateFallTarget;
    Routine? countDown;
    long leftTimeMs;

    public FloatWindowRewardUI()
    {
        this.With(ticket, flyingPurse);
        ticket.actionClick = OnClick;
        states = new(data);
        states.AddState(VideoState, (_, _) => ticket.VideoMark.SetState(RewardAdButton.State.Video), null);
        // A state to pass through: entering it moves straight on to ShowState or LoadState.
        states.AddState(ClickState, (_, _) => states.State = data.HasVideo ? ShowState : LoadState, null);
        states.AddState(ShowState, (_, _) => ShowVideo(), null);
        // The exit action removes the listener, so leaving LoadState by any transition ends the
        // wait.
        states.AddState(LoadState, (_, _) => StartWaiting(), (_, _) => StopWaiting());
    }

    static FloatWindowRewardManager Rules => FloatWindowRewardManager.Instance;
    static GameAdManager Ads => GameAdManager.Instance;

    static bool IsPlayPageOpen =>
        UIManager.Instance.IsUIOpened(UIType.NormalPlayPage) || UIManager.Instance.IsUIOpened(UIType.HellPlayPage);

    public void Apply() => Active = false;

    /// <summary>
    /// Ends the offer at once, where Close slides the ticket out first.
    /// </summary>
    public void DisApply()
    {
        EndOffer();
        Active = false;
    }

    /// <param name="rotateFallTarget">The node that the won rotate items fly to.</param>
    public void Show(Node? rotateFallTarget)
    {
        this.rotateFallTarget = rotateFallTarget;
        StopRoutines();
        // The slide-out in Close ends by switching the window off, so one that is still running
        // must not outlive this call.
        App.Tweens.Kill(ticket);
        Active = Touchable = true;
        ticket.Active = flyingPurse.Active = false;
        ticket.Position = showPosition;
        ticket.Alpha = 1;
        SetTimeLeft(CountDownTimeMs);
        states.State = VideoState;
        data.HasVideo = Ads.IsFloatWindowVideoValid();
        EventBus.Register(this, EventDef.UI_OPEN, type => OnScreenChanged((UIType)type!, isOpen: true));
        EventBus.Register(this, EventDef.UI_CLOSE, type => OnScreenChanged((UIType)type!, isOpen: false));

        // Must precede the two reports below, which send this id.
        Ads.CreateAdShowId();
        Analyze.Get<ActionAdVideo>().Show(Placement, AdPosition, Ads.AdShowID);
        Run(StartAni());
        AnalyticsCommon.SendRvDlgShow(
            new()
            {
                name = DialogName,
                activeType = UIActiveType.Auto,
                sourceType = UISourceType.MainScr,
                placementId = Placement,
                placementType = AnalyticsRvParam.PlacementReward,
                adShowId = Ads.AdShowID,
                positionId = AdPosition,
            }
        );
    }

    /// <summary>Withdraws the offer and slides the window out.</summary>
    public void Close()
    {
        EndOffer();
        if (!Active)
            return;
        // Stops clicks while the ticket is still sliding out.
        Touchable = flyingPurse.Active = false;
        ticket.MoveTo(hidePosition, 1).Then(() => Active = false);
        // A wide window has no edge to hide behind.
        ticket.FadeTo(0, .5f);
    }

    public void ShowFloatWindowAnimation() => ticket.MoveTo(showPosition, 1, from: hidePosition);

    IEnumerator<Wait> StartAni()
    {
        yield return Wait.Seconds(1.5f); // Lets the clear play first.
        if (Rules.HasAboveUI())
        {
            Close();
            yield break;
        }
        // The long pause starts only here, so an offer withdrawn by the check above does not use
        // it up.
        Rules.UpdateCdTime();
        flyingPurse.Active = true;
        flyingPurse.Position = Vector2.Zero;
        // Takes .3 + .7 = 1 second, the same as the wait below. The purse ends at the place and
        // scale of the purse on the ticket, so the swap does not show.
        new Sequence(flyingPurse)
            .Append(flyingPurse.ScaleTo(1.2f, .3f, Ease.OutBack, from: 0))
            .Append(flyingPurse.MoveTo(showPosition + ticket.Purse.Position, .7f, Ease.InOutQuad))
            .Join(flyingPurse.ScaleTo(PurseTicket.PurseScale, .7f));
        yield return Wait.Seconds(1);
        flyingPurse.Active = false;
        ticket.Active = true;
        ticket.PlayLanding();
        // If a dialog opened during the flight, the countdown is left to OnScreenChanged, which
        // starts it when the dialog closes.
        if (!Rules.HasAboveUI())
            StartCountDown(CountDownTimeMs);
    }

    void OnScreenChanged(UIType type, bool isOpen)
    {
        if (!FloatWindowRewardManager.DialogsInBlockBoard.Contains(type))
            return;
        // A pause keeps leftTimeMs. If a dialog opens with 12,300 ms left, the countdown gets a
        // new end 12,300 ms after the dialog closes.
        if (isOpen)
            countDown?.Stop();
        else
            StartCountDown(leftTimeMs);
    }

    void StartCountDown(long milliseconds)
    {
        // Two countdowns at once would both write the time and both close the window.
        countDown?.Stop();
        countDown = Run(CountDown(App.Clock.Now.TimestampMs() + milliseconds));
    }

    IEnumerator<Wait> CountDown(long closeTime)
    {
        // The time left is taken from a fixed end rather than summed up from the waits, so late
        // frames do not lengthen the offer.
        while (TimeUtils.GetLeftTimeToTimeStampMs(closeTime) is >= 0 and var left)
        {
            SetTimeLeft(left);
            yield return Wait.Seconds(.1f);
        }
        SetTimeLeft(0);
        Close();
    }

    void SetTimeLeft(long milliseconds)
    {
        leftTimeMs = milliseconds;
        ticket.ShowTimeLeft(milliseconds);
    }

    void OnClick()
    {
        // A click during loading or outside play changes no state, but it is still reported below.
        if (states.State != LoadState && ScoreGameController.IsInPlay)
            states.State = ClickState;
        AnalyticsBtnClick.RvClick(
            new()
            {
                btnName = "collect_1",
                source = DialogName,
                positionId = AdPosition,
                placementId = Placement,
                placementType = AnalyticsRvParam.PlacementReward,
                adShowId = Ads.AdShowID,
            }
        );
    }

    void StartWaiting()
    {
        ticket.VideoMark.SetState(RewardAdButton.State.Loading);
        Ads.AddVideoStateListener(OnVideoStateChanged);
    }

    void StopWaiting()
    {
        ticket.VideoMark.StopLoading();
        Ads.RemoveVideoStateListener(OnVideoStateChanged);
    }

    void OnVideoStateChanged(string placement, string position, bool isReady)
    {
        // Only the placement is compared, so a video reported for another position of the same
        // placement also ends the wait.
        if (!isReady || placement != Placement)
            return;
        data.HasVideo = true;
        // Outside play the video is not forced on the player; the ticket shows its video mark
        // again and waits for another click.
        states.State = ScoreGameController.IsInPlay ? ShowState : VideoState;
    }

    void ShowVideo()
    {
        Ads.ShowRewardAd(
            Placement,
            AdPosition,
            static isValid =>
            {
                if (!isValid)
                    RewardADFailLogic.Open();
            },
            _ => Rules.CollectRotateProp(CollectNum, rotateFallTarget),
            fail: null
        );
        Close();
    }

    void EndOffer()
    {
        StopRoutines();
        // The offer is ending while the player still waits for a video. Leaving LoadState removes
        // the listener, and the toast appears only if a play page is open to show it on.
        if (states.State == LoadState && IsPlayPageOpen)
        {
            states.State = VideoState;
            UIManager.Instance.Toast(TextString.ad_load_fail_desc);
        }
        EventBus.Unregister(this);
        states.ExitStateMachine();
    }
}
