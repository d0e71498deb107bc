/*
 * Offers a video for the next magnet and chooses what a click does. Until the offer has been
 * explained, a click opens the dialog; after that it plays the video, or goes to Load if none is
 * ready. A magnet won while the danger hint is on is used at once, and otherwise it is left for
 * the player to use.
 */
using Game.Board.Grid;

namespace Game.Props.Magnet;

/// <summary>A click plays a video for a magnet. The very first one opens a dialog that explains the offer.</summary>
sealed class MagnetButtonStateVideo : MagnetButtonState
{
    public override void Enter()
    {
        View.VideoStateEnter();
        var wasExplained = Props.IsMagnetAdVideoTip;
        var position = wasExplained ? MagnetVideo.OnButton : MagnetVideo.InDialog;
        MagnetVideo.ReportOffer(position);
        if (Props.IsGuided(PropType.Magnet))
            MagnetVideo.ReportButtonShow(Host.ScreenName, position, wasExplained ? "normal" : "second");
        // If the game is in danger, the host sends a DangerHintCmd back, which ends up in
        // OnDangerHint below.
        Host.TryShowDangerHint();
    }

    public override void Leave() => Host.TryShowDangerHint();

    protected override void OnUpdate(bool hasVideo)
    {
        // Goes to Idle rather than straight to Click; Idle makes that step on its next update.
        if (MagnetCount > 0)
            ChangeState(EMagnetBtnState.Idle);
    }

    protected override void OnClick(bool hasVideo)
    {
        // Taken at the click, because the follow-up runs only after the video, when the hint may
        // be gone.
        var inDanger = Host.HintBubbleShowing;
        if (!Props.IsMagnetAdVideoTip)
        {
            MagnetVideo.ReportButtonClick(Host.ScreenName, "second");
            var followUp = new MagnetRvAdSuccess(inDanger ? Host.UseWonMagnet : Host.OfferWonMagnet);
            UIManager.Instance.Show(UIType.MagnetAdTip, followUp, audioType: GameAudioType.AudioDlgShow);
        }
        else if (!hasVideo)
            ChangeState(EMagnetBtnState.Load);
        else if (inDanger)
        {
            MagnetVideo.Show(MagnetVideo.OnButton, Host.UseWonMagnet);
            MagnetVideo.ReportButtonClick(Host.ScreenName, "hint_rv");
            Host.CloseDangerHint();
        }
        else
        {
            Host.ShowRewardAd();
            MagnetVideo.ReportButtonClick(Host.ScreenName, "normal");
        }
    }

    protected override void OnDangerHint()
    {
        Host.ShowDangerHint();
        MagnetVideo.ReportButtonShow(Host.ScreenName, MagnetVideo.OnButton, "hint_rv");
    }
}
