/*
 * Offers hints for the running puzzle in return for a video. The button's look follows
 * PuzzleHintManager, read once on showing and then kept up by an event, while a click checks the
 * manager again. A watched video gives the reward through OnWatched. Dismissing folds the dialog
 * into the hint button if there is one in the scene, and otherwise plays the normal out animation.
 */
using Game.Ads;
using Game.Ads.Offers;
using Game.Analytics.Senders;
using Game.Modes.Puzzle.Hints;

namespace Game.Modes.Puzzle.Dialogs;

public sealed class PuzzleHintGuideUI : FoldingDialog
{
    public readonly UIButton OpenRv = new(TextString.continue_button_watch, ButtonStyle.Primary, Sprites.IconVideo);

    readonly Greyscale grey = new(amount: 0);

    public PuzzleHintGuideUI()
        : base(TextString.ui_challenge_tip_tittle, Sprites.PictureHint) =>
        AddRows(new Label(TextString.ui_challenge_tip_des), new ButtonRow(OpenRv.With(grey)));

    /// <summary>Without a video the button is grey, but still answers.</summary>
    public bool VideoReady
    {
        // The grey effect itself holds the state, so look and value cannot drift apart.
        get => grey.Amount == 0;
        set => grey.Amount = value ? 0 : 1;
    }
}

/// <summary>Offers the running puzzle's hints for a video.</summary>
public sealed class PuzzleHintGuideLogic : DialogLogic<PuzzleHintGuideUI>
{
    const string AdPosition = GameAdsDefine.Position.PuzzleTipsDialog;
    const float FoldDegrees = -30;

    static PuzzleHintManager Hints => PuzzleHintManager.Instance;

    protected override void OnCreate() => UI.OpenRv.actionClick = Watch;

    /// <summary>
    /// Anything but a true bool, null included, counts as not ready.
    /// </summary>
    protected override void AddEvents() =>
        EventBus.Register(this, EventDef.OnPuzzleRewardVideoChange, ready => ShowVideoState(ready is true));

    protected override void RemoveEvents() => EventBus.Unregister(this);

    protected override void OnShow(bool reshow)
    {
        // The event tells of changes only, so the state at opening has to be fetched.
        ShowVideoState(Hints.RewardVideo);
        AnalyticsCommon.SendRvDlgShow(
            new()
            {
                name = "puzzle_tips_dlg",
                activeType = ActiveType,
                sourceType = Source,
                placementId = PuzzleVideo.Placement,
                placementType = AnalyticsRvParam.PlacementReward,
                adShowId = GameAdManager.Instance.AdShowID,
                positionId = AdPosition,
            }
        );
    }

    void ShowVideoState(bool ready)
    {
        UI.VideoReady = ready;
        AnalyticsRv.SendRvTimeLoad("puzzle_tips_dlg", ready);
    }

    void Watch()
    {
        AnalyticsBtnClick.RvClick(
            new()
            {
                btnName = "rv_btn",
                source = "puzzle_tips_dlg",
                placementId = PuzzleVideo.Placement,
                placementType = AnalyticsRvParam.PlacementReward,
                adShowId = GameAdManager.Instance.AdShowID,
                positionId = AdPosition,
            }
        );
        // A grey button can be clicked as well, and then explains that there is no video instead
        // of doing nothing.
        if (Hints.RewardVideo)
            PuzzleVideo.Show(AdPosition, OnWatched);
        else
            RewardADFailLogic.Open();
    }

    void OnWatched()
    {
        // The reward comes first and does not depend on the dialog, which may have closed while
        // the video ran; only the animation needs it open.
        Hints.OnRewardReceived();
        if (IsActive)
            PlayOutAnimation();
    }

    protected override void Dismiss()
    {
        // Keeps a second dismissal from starting another fold on top of the running one.
        if (UI.IsFolding)
            return;
        if (PuzzleHintUI.ObjectInScene is { } button)
            UI.FoldInto(button, FoldDegrees, () => UIManager.Instance.Close(Type));
        else
            PlayOutAnimation();
    }
}
