/*
 * Drives a shop card that gives rotate items away: the first grant, and later ones outside the
 * cooldown, are free, while a grant during the cooldown costs a video. OnShow must run first,
 * since it opens the widget and resets its state. OnUpdate then polls once a second for the
 * cooldown's end and for a ready video, and OnClick picks the free grant, the video or the failure
 * dialog. Grants are booked with RotateManager before anything is animated, so closing the widget
 * interrupts only the counting.
 */
using Game.Ads.Sdk;
using Game.Analytics.Actions;
using Game.Analytics.Senders;
using Game.Props.Rotate;

namespace Game.Ads.Offers;

/// <summary>
/// Hands out free rotate items a few times a day. A cooldown follows each grant, and a video skips it. The dialog that
/// holds the widget passes on <see cref="OnShow"/>, <see cref="OnClose"/> and <see cref="OnBackClicked"/>.
/// </summary>
public sealed class RotateItemFetchByAD : Node
{
    const string Placement = GameAdsDefine.PlacementId.RotateVideo;
    const string AdPosition = GameAdsDefine.Position.ItemShopRv;
    const string MultipliedAdPosition = GameAdsDefine.Position.ItemShopX3Rv;
    const string ScreenName = "shop_scr";
    const string ButtonName = "free_rotate_btn";
    const string FirstFreeKey = "first_free_reward";

    // Analytics know the sources of a grant by these codes.
    const string ForFree = "4";
    const string ForVideo = "5";
    const string Multiplied = "6";

    public readonly FreeRotateCard Card = new();

    bool isClosed = true;
    bool isPlayingAnimation;
    /// <summary>
    /// True from an advance grant until the next grant, click or animation-only call settles it.
    /// While it is true, Grant leaves the base amount out.
    /// </summary>
    bool isBaseGranted;
    bool hasVideo;
    /// <summary>
    /// Set once a check has been answered since the last ForgetVideo. It decides which of two load
    /// events OnVideoChecked sends.
    /// </summary>
    bool hasReportedLoad;
    /// <summary>
    /// The cooldown state as last drawn. OnUpdate compares it with the live state to notice that a
    /// cooldown has run out.
    /// </summary>
    bool showsCooldown;
    double nextCheck;
    Tween? flight;

    public RotateItemFetchByAD()
    {
        Size = Add(Card).Size;
        Card.freeButton.actionClick = Card.videoButton.actionClick = OnClick;
    }

    /// <summary>
    /// True once the first grant has been taken: OnClick stores the granted amount here, which must
    /// be above zero for this to hold.
    /// </summary>
    public bool FirstFree => App.Prefs.GetInt(FirstFreeKey) > 0;

    static RotateManager Rotate => RotateManager.Instance;
    static GameAdManager Ads => GameAdManager.Instance;
    static int BaseAmount => ConstantsConfig.Instance.free_rotate_num;
    bool IsInCooldown => FirstFree && TimeUtils.GetLeftTimeToTimeStampMs(Rotate.NextFreeAdTimeStamp) > 0;
    bool OffersVideo => IsInCooldown && !Rotate.IsFreeRotateLimited();
    /// <summary>
    /// Does not ask for a cooldown, so a video is sought in advance. It is tested before a check
    /// and again when the answer arrives.
    /// </summary>
    bool WantsVideo => !isClosed && !hasVideo && !Rotate.IsFreeRotateLimited();

    public void OnShow()
    {
        // The flag must be cleared before ForgetVideo, because Refresh draws nothing while the
        // widget is closed.
        isClosed = isPlayingAnimation = false;
        nextCheck = 0;
        Card.freeNum.Value = $"x{BaseAmount}";
        Card.totalNum.Value = $"{Rotate.ItemCount:N0}";
        ForgetVideo();
        ReportOffer();
    }

    public void OnClose()
    {
        // Set first, so that nothing set off by finishing the flight can redraw the card. A
        // stopped RollCount leaves isPlayingAnimation true, which OnShow resets.
        isClosed = true;
        StopRoutines();
        flight?.Finish();
    }

    /// <summary>Returns true to consume the back key, which must wait for a grant's animation.</summary>
    public bool OnBackClicked() => isPlayingAnimation;

    protected override void OnUpdate()
    {
        if (isClosed || App.Clock.RealTime < nextCheck)
            return;
        nextCheck = App.Clock.RealTime + 1;
        // When the cooldown has just ended, the card returns to its free state and load reporting
        // starts afresh. Otherwise a redraw is needed only while the countdown is visible.
        if (showsCooldown && !IsInCooldown)
            ForgetVideo();
        else if (Card.cdTime.Active)
            Refresh();
        if (WantsVideo)
            OskaroAd.Get().IsValid(Placement, Placement, OnVideoChecked);
    }

    void Refresh()
    {
        if (isClosed)
            return;
        showsCooldown = IsInCooldown;
        Card.ShowState(showsCooldown, Rotate.GetFreeRotateTimesLimit(), hasVideo);
        var end = Rotate.NextFreeAdTimeStamp;
        // At the daily limit the later of the two times counts: with 5 minutes of cooldown left
        // and 3 hours until the limit resets, the card shows 3 hours.
        if (Rotate.IsFreeRotateLimited())
            end = Math.Max(end, Rotate.GetFreeRotateRefreshTimeStampMs());
        Card.cdTime.Value = TimeUtils.MillisecondsToString(TimeUtils.GetLeftTimeToTimeStampMs(end));
    }

    void ForgetVideo()
    {
        hasVideo = hasReportedLoad = false;
        Refresh();
    }

    void OnVideoChecked(bool isReady)
    {
        // The answer may come after the widget has closed, a video has been found or the limit has
        // been reached.
        if (!WantsVideo)
            return;
        if (isReady)
            ReportFill();
        // The first answer is reported either way, later ones only if ready. Answers of no, no,
        // yes send a load event with false, then nothing, then the after-load event.
        if (!hasReportedLoad)
            AnalyticsRv.SendRvTimeLoad(ScreenName, isReady);
        else if (isReady)
            AnalyticsRv.SendRvAfterTimeLoad(ScreenName);
        hasReportedLoad = true;
        hasVideo = isReady;
        Refresh();
    }

    void ReportOffer()
    {
        if (!OffersVideo)
            return;
        // The new id must exist before the reports below, and the later fill and click reports
        // reuse it.
        Ads.CreateAdShowId();
        Analyze.Get<ActionAdVideo>().Show(Placement, AdPosition, Ads.AdShowID);
        if (hasVideo)
            ReportFill();
    }

    void ReportFill()
    {
        if (OffersVideo)
            Analyze.Get<ActionAdVideo>().Fill(Placement, AdPosition, Ads.AdShowID);
    }

    void OnClick()
    {
        if (isPlayingAnimation || Rotate.IsFreeRotateLimited())
            return;
        // A plain click pays the full base amount, even if an advance grant was never settled.
        isBaseGranted = false;
        if (!FirstFree)
        {
            // Stored before the grant, because IsInCooldown is false until this key is set and the
            // grant redraws the card.
            App.Prefs.SetInt(FirstFreeKey, BaseAmount);
            GrantForFree();
            AnalyticsBtnClick.Click(ButtonName, ScreenName);
        }
        else if (!IsInCooldown)
        {
            AnalyticsBtnClick.Click(ButtonName, ScreenName);
            GrantForFree();
        }
        else
        {
            AnalyticsBtnClick.RvClick(
                new()
                {
                    btnName = ButtonName,
                    source = ScreenName,
                    placementId = Placement,
                    positionId = AdPosition,
                    placementType = AnalyticsRvParam.PlacementReward,
                    adShowId = Ads.AdShowID,
                }
            );
            if (hasVideo)
                ShowVideo(AdPosition, () => GrantAndFly(ForVideo));
            else
                RewardADFailLogic.Open();
        }
    }

    void GrantForFree()
    {
        GrantAndFly(ForFree);
        ReportOffer();
    }

    void GrantAndFly(string receiveType)
    {
        // Comes before the closed check, so a reward that arrives after closing is still booked
        // and only its animation is skipped.
        Grant(BaseAmount, receiveType);
        if (isClosed)
            return;
        flight = Card.FlyPrize();
        Run(RollCount(after: flight, BaseAmount));
    }

    void Grant(int amount, string receiveType)
    {
        // With a base of 2 and a multiplier of 3, amount is 6. After an advance grant this adds
        // the missing 4 and counts no further use; without one it adds all 6 and counts a use.
        Rotate.AddFromShopFree(isBaseGranted ? amount - BaseAmount : amount, receiveType, !isBaseGranted);
        isBaseGranted = false;
        Refresh();
    }

    void ShowVideo(string position, Action reward, Action? noFill = null) =>
        Ads.ShowRewardAd(
            Placement,
            position,
            isValid =>
            {
                if (isValid)
                    return;
                noFill?.Invoke();
                RewardADFailLogic.Open();
                ForgetVideo();
            },
            _ =>
            {
                reward();
                ForgetVideo();
            },
            _ => ForgetVideo()
        );

    /// <summary>
    /// Reads the total after the wait and counts up to it: a total of 12 and an amount of 2 show
    /// 10, 11 and 12. Clicks and the back key are blocked meanwhile.
    /// </summary>
    IEnumerator<Wait> RollCount(Wait after, int amount)
    {
        isPlayingAnimation = true;
        yield return after;
        var total = Rotate.ItemCount;
        for (var shown = total - amount; shown <= total; shown++)
        {
            Card.totalNum.Value = $"{shown:N0}";
            yield return Wait.Seconds(.04f);
        }
        isPlayingAnimation = false;
    }

    public void ShowMultiReward() => Analyze.Get<ScreenFreeRotateItem>().Show();

    /// <summary>Offers several times the usual grant for a video.</summary>
    public void MultiButtonClickHandler()
    {
        if (!isPlayingAnimation)
            ShowVideo(MultipliedAdPosition, GrantMultiplied, Analyze.Get<ScreenFreeRotateItem>().ClickVideoNoFill);
    }

    void GrantMultiplied()
    {
        // The whole amount goes to the count as well, so that it starts from the total before any
        // advance grant.
        var amount = BaseAmount * ConstantsConfig.Instance.free_rotate_multi;
        Grant(amount, Multiplied);
        RollCountSlowly(amount);
        Analyze.Get<ScreenFreeRotateItem>().ClickVideoSuccess();
    }

    /// <summary>Grants the usual amount in advance, so that an interrupted video loses only the surplus.</summary>
    public void AddRotateToProtectInterrupt(string receiveType)
    {
        Rotate.AddFromShopFree(BaseAmount, receiveType, addFreeRotateTimes: true);
        isBaseGranted = true;
    }

    /// <summary>Shows a grant that was made in advance.</summary>
    public void AddRoteItemOnlyAnim()
    {
        isBaseGranted = false;
        Refresh();
        RollCountSlowly(BaseAmount);
    }

    void RollCountSlowly(int amount)
    {
        if (!isClosed && ActiveInTree)
            Run(RollCount(after: Wait.Seconds(2), amount));
    }
}
