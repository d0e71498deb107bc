/*
 * Offers a video for a magnet in a dialog and plays it when the player agrees. OnShow asks whether
 * a video is ready. A click on the watch button then plays it, or shows the loading mark and
 * listens until one is reported ready. Closing ends the wait, and the action that came with the
 * dialog's Arg is handed on to MagnetVideo.
 */
using Game.Ads;
using Game.Ads.Offers;
using Game.Ads.Videos;
using Game.Analytics.Senders;

namespace Game.Props.Magnet;

/// <param name="RvAdSuccessAction">Runs when the video's magnet has been added.</param>
public sealed record MagnetRvAdSuccess(Action? RvAdSuccessAction);

public sealed class MagnetPropAdTipUI : Dialog
{
    public readonly UIButton refuseBtn = new(TextString.scr_notnow_button, ButtonStyle.Secondary) { Grows = true };
    public readonly RewardAdButton watchBtn = RewardAdButton.BeforeCaption(
        new(TextString.continue_button_watch, ButtonStyle.Primary) { Grows = true }
    );

    public MagnetPropAdTipUI()
        : base(TextString.ui_magnet_name, Sprites.Magnet) =>
        AddRows(
            new Label($"{TextString.ui_magnet_desc}\n{TextString.ui_magnet_offer}"),
            new Column(Theme.Gap).With(new ButtonRow(watchBtn.button), new ButtonRow(refuseBtn))
        );
}

/// <summary>Explains, once, that a video earns a magnet.</summary>
public sealed class MagnetPropAdTipLogic : DialogLogic<MagnetPropAdTipUI>
{
    const string DialogName = "magnet_item_rv_dlg";

    /// <summary>
    /// Filled in by the query in OnShow. Until the first answer arrives it is false, and a click
    /// waits for a video.
    /// </summary>
    bool hasVideo;

    static GameAdManager Ads => GameAdManager.Instance;

    protected override void OnCreate()
    {
        UI.refuseBtn.actionClick = Dismiss;
        UI.watchBtn.button.actionClick = OnWatchClick;
    }

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        // Noted on showing, not on watching, so the button in its Video state skips this dialog
        // next time even if the player refuses now.
        PropManager.Instance.IsMagnetAdVideoTip = true;
        Ads.IsRewardAdValid(MagnetVideo.Placement, MagnetVideo.InDialog, isReady => hasVideo = isReady);
        var shown = new AnalyticsRvDlgParam
        {
            name = DialogName,
            activeType = UIActiveType.UserClick,
            sourceType = UISourceType.MainScr,
        };
        AnalyticsCommon.SendRvDlgShow(shown.WithRewardOffer(MagnetVideo.Placement, MagnetVideo.InDialog));
    }

    /// <summary>
    /// Also ends the wait when the dialog is closed by a way other than Close.
    /// </summary>
    protected override void OnClose() => StopWaiting();

    protected override void Dismiss()
    {
        Close();
        AnalyticsBtnClick.Click("no_btn", DialogName);
    }

    public void Close()
    {
        // Comes before the closing animation, so that a video that gets ready meanwhile does not
        // start after a refusal.
        StopWaiting();
        PlayOutAnimation();
    }

    void OnWatchClick()
    {
        // A click while loading starts nothing, but it is still reported below.
        if (UI.watchBtn.CurState != RewardAdButton.State.Loading)
        {
            if (hasVideo)
                ShowVideo();
            else
                WaitForVideo();
        }
        var click = new AnalyticsRvBtnParam { btnName = "rv_btn", source = DialogName };
        AnalyticsBtnClick.RvClick(click.WithRewardOffer(MagnetVideo.Placement, MagnetVideo.InDialog));
    }

    void WaitForVideo()
    {
        UI.watchBtn.SetState(RewardAdButton.State.Loading);
        // Assigned rather than added, so repeated waits do not pile up handlers.
        UI.watchBtn.LoadFailAction = StopWaiting;
        Ads.AddVideoStateListener(OnVideoStateChange);
    }

    void StopWaiting()
    {
        UI.watchBtn.SetState(RewardAdButton.State.Video);
        Ads.RemoveVideoStateListener(OnVideoStateChange);
    }

    void OnVideoStateChange(string placement, string position, bool isReady)
    {
        // The position is ignored: a video that is ready for the magnet's placement will do,
        // wherever it was asked for.
        if (isReady && placement == MagnetVideo.Placement)
            ShowVideo();
    }

    void ShowVideo()
    {
        // Closing first removes the listener, so a second ready report cannot start another video.
        // An Arg of another type, or null, just means that no action follows.
        Close();
        MagnetVideo.Show(MagnetVideo.InDialog, (Arg as MagnetRvAdSuccess)?.RvAdSuccessAction);
    }
}
