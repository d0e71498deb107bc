using Game.Ads;
using Game.Analytics.Catalogue;
using Game.Analytics.Senders;
using Game.Progression.RewardAnims;
using Game.Props.Rotate;
using static Game.Progression.Wheel.DailyRewardDefine;

namespace Game.Progression.Wheel;

/// <summary>One free spin, then up to three for a video each. The back key does nothing.</summary>
public sealed class DailyRewardPopupLogic : BaseUI<DailyRewardPopupUI>
{
    const float ButtonFadeSeconds = .3f;

    readonly DailyRewardAnimManager anims = new();
    BaseAnimation showPrize = null!;
    BaseAnimation changeWheel = null!;
    BaseAnimation[] payOut = [];
    Tween? closeButtonTimer;
    bool isBtnClicked;
    bool isRvPrizeWheel;
    bool isClosing;
    int resultPrizeIndex;
    int videoSpins;

    static DailyRewardHandler Rewards => DailyRewardHandler.Instance;
    WheelOffer Offer => WheelOffer.After(videoSpins);

    protected override void OnCreate()
    {
        Node[] sectors = [.. UI.prizeWheel.prizeInfos.Select(static label => label.rotateImg)];
        showPrize = UI.Add(new FadeInAndOutAnim(UI.tipMask, fadeInTime: .3f, stayTime: 1.1f, fadeOutTime: .3f));
        changeWheel = UI.Add(new ChangePrizeWheelAnim(UI));
        payOut =
        [
            UI.Add(new FlyMultipleCoinAnim(UI, UI.CounterIcon, sectors)),
            UI.Add(new AddRotateTextAnim(UI.rotateAddedText, UI.rotateCountText)),
            UI.Add(new AnimInterval()),
        ];
    }

    protected override void AddEvents()
    {
        UI.prizeWheel.SpinAnimCompleteCallback = RecordPlayTime;
        UI.prizeWheel.SpinAnimCompleteCallback += ReceivePrize;
        UI.spinBtn.actionClick = OnFreeBtnClicked;
        UI.videoBtn.actionClick = OnRvBtnClicked;
        UI.closeBtn.actionClick = OnCloseBtnClicked;
        EventBus.Register(this, EventDef.OnPrizeReceived, _ => PlayAnimSequenceAfterSpin());
    }

    protected override void RemoveEvents()
    {
        UI.prizeWheel.SpinAnimCompleteCallback = null;
        UI.spinBtn.actionClick = UI.videoBtn.actionClick = UI.closeBtn.actionClick = null;
        EventBus.Unregister(this);
    }

    protected override void OnShow(bool reshow)
    {
        AnalyticsCommon.SendScrShow(ScrShow.ScrNameEnum.ScrNameTurntable1Scr, UISourceType.HomeScr);
        UI.prizeWheel.Init();
        UpdateDisplay();
        UI.prizeWheel.PlayLightAllBulbAnim(stayTime: 1.7f);
    }

    // Something else may close the dialog while the wheel turns.
    protected override void OnClose()
    {
        isClosing = true;
        Rewards.ClaimReservedPrize();
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(UIType.DailyRewardPopup);

    void UpdateDisplay()
    {
        UI.rotateCountText.Value = $"{RotateManager.Instance.ItemCount:N0}";
        ShowBtns();
    }

    void UpdateTip() => UI.tipMask.SetPrize(Rewards.GetLastReceivedRotateCount());

    void ShowBtns()
    {
        isBtnClicked = false;
        UI.spinBtn.Active = !isRvPrizeWheel;
        UI.videoBtn.Active = isRvPrizeWheel;
        UI.Buttons.FadeTo(1, ButtonFadeSeconds);
        HideCloseButton();
        closeButtonTimer = new Sequence(this).AppendDelay(1).Then(ShowCloseButton);
    }

    void HideBtns()
    {
        HideCloseButton();
        UI.Buttons.FadeTo(0, ButtonFadeSeconds).Then(() => UI.spinBtn.Active = UI.videoBtn.Active = false);
    }

    void ShowCloseButton()
    {
        UI.closeBtn.Active = true;
        UI.closeBtn.FadeTo(1, .6f, from: 0);
    }

    void HideCloseButton()
    {
        closeButtonTimer?.Kill();
        UI.closeBtn.Active = false;
    }

    public void OnFreeBtnClicked()
    {
        if (isBtnClicked)
            return;
        isBtnClicked = true;
        AnalyticsBtnClick.Click(BtnClick.BtnNameEnum.BtnNameYesBtn, BtnClick.SourceEnum.SourceTurntable1Scr);
        Spin();
        Rewards.ChangeToRvPrizeList();
    }

    public void OnRvBtnClicked()
    {
        if (isBtnClicked)
            return;
        isBtnClicked = true;
        GameAdManager.Instance.ShowRewardAd(
            WheelOffer.Placement,
            Offer.Position,
            IsAdValidCallback,
            success: _ => OnFinishAd(),
            fail: _ => OnNotFinishAd()
        );
    }

    void IsAdValidCallback(bool isValid)
    {
        if (isValid)
        {
            Offer.ReportAccepted();
            videoSpins++;
        }
        else if (!isClosing)
        {
            UIManager.Instance.Show(UIType.RewardADFail);
            ShowBtns();
        }
    }

    void OnFinishAd()
    {
        if (isClosing) // a watched video pays even without a wheel to show it
            Rewards.ReceivePrizeByIndex(Rewards.CalculateResultPrizeIndex(), isVideoReward: true, videoSpins);
        else
            Spin();
    }

    void OnNotFinishAd() => Leave();

    public void OnCloseBtnClicked()
    {
        if (isClosing)
            return;
        var source = isRvPrizeWheel ? Offer.Source : BtnClick.SourceEnum.SourceTurntable1Scr;
        AnalyticsBtnClick.Click(BtnClick.BtnNameEnum.BtnNameNoBtn, source);
        RecordPlayTime();
        Leave();
    }

    void Leave()
    {
        if (isClosing)
            return;
        isClosing = true;
        PlayOutAnimation();
    }

    void Spin()
    {
        HideBtns();
        resultPrizeIndex = Rewards.CalculateResultPrizeIndex();
        Rewards.ReservePrize(resultPrizeIndex, isRvPrizeWheel, videoSpins);
        UI.prizeWheel.StartSpinAnim(
            resultPrizeIndex,
            DefaultRotateTime,
            DefaultRotateRound,
            RotateDirection.Clockwise,
            Ease.OutQuad
        );
    }

    static void RecordPlayTime() => Rewards.SetPlayTime();

    void ReceivePrize() => Rewards.ReceivePrizeByIndex(resultPrizeIndex, isRvPrizeWheel, videoSpins);

    void PlayAnimSequenceAfterSpin()
    {
        if (isClosing)
            return;
        AudioPlayer.PlayAudio(GameAudioType.AudioBoxOpen);
        if (videoSpins < TotalRewardSpinCount)
            Offer.Begin();
        if (!isRvPrizeWheel)
            UpdateTip();
        GameAdManager.Instance.IsRewardAdValid(WheelOffer.Placement, Offer.Position, Celebrate);
    }

    void Celebrate(bool hasVideo)
    {
        if (isClosing)
            return;
        if (!hasVideo || videoSpins == TotalRewardSpinCount)
            Play(isRvPrizeWheel ? payOut : [showPrize, .. payOut], then: Leave);
        else if (isRvPrizeWheel)
            Play(payOut, then: OnRvPrizeWheelFinished);
        else
            Play([changeWheel], then: OnFreePrizeWheelFinished);
    }

    void Play(BaseAnimation[] steps, Action then)
    {
        anims.ClearSequence();
        foreach (var step in steps)
            anims.AppendAnimToSequence(step);
        anims.SetSequenceCompleteCallback(then);
        anims.PlayAnimSequence();
    }

    void OnFreePrizeWheelFinished()
    {
        isRvPrizeWheel = true;
        OnRvPrizeWheelFinished();
    }

    void OnRvPrizeWheelFinished()
    {
        Offer.ReportShown();
        ShowBtns();
    }

    sealed class DailyRewardAnimManager
        : BaseAnimManager,
            IFlyMultipleCoinParameter,
            IAddRotateTextParameter,
            IAnimIntervalParameter,
            IFadeInAndOutParameter
    {
        public int GetCoinSpawnPointIndex() => Rewards.GetLastReceivedPrizeIndex();

        public int GetSpawnCoinCount() => Rewards.GetLastReceivedRotateCount();

        public int GetReceivedRotateCount() => Rewards.GetLastReceivedRotateCount();

        public float GetInterval() => 1;
    }
}
