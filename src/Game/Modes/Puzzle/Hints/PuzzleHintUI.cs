/*
 * Shows the hint button of the puzzle page, whose look follows the state in PuzzleHintManager.
 * Events for changed puzzle data or changed video availability lead to Refresh, which redraws
 * everything from the manager. A click takes one of three ways: a paid hint starts the tutorial at
 * once, an available video is shown first, and without a video RewardADFailLogic opens. The video
 * callbacks report to the same manager, so the button keeps no hint state of its own.
 */
using Game.Ads;
using Game.Ads.Offers;
using Game.Analytics.Senders;
using Game.Props;
using static Game.Ads.GameAdsDefine;
using static Game.Analytics.Catalogue.PuzzleTipsBtnClick;

namespace Game.Modes.Puzzle.Hints;

/// <summary>The hint button. It carries a video seal until it is paid for, and is grey while there is no video.</summary>
public sealed class PuzzleHintUI : Node
{
    public readonly PropButton Button = new(Sprites.HintBulb) { Active = false };
    readonly RewardAdButton seal;

    public PuzzleHintUI()
    {
        Add(Button);
        Button.Count.Active = false;
        Button.actionClick = OnClick;
        seal = RewardAdButton.InCorner(Button);
    }

    /// <summary>The button's place on the open puzzle page, or null without one.</summary>
    public static PuzzleHintUI? ObjectInScene =>
        (UIManager.Instance.GetBaseUI(UIType.PuzzlePlayPage)?.Node as PuzzlePlayPageUI)?.Hint;

    static PuzzleHintManager Hints => PuzzleHintManager.Instance;

    protected override void OnWake()
    {
        EventBus.Register(this, EventDef.OnPuzzleDataChange, _ => Refresh());
        EventBus.Register(this, EventDef.OnPuzzleRewardVideoChange, _ => Refresh());
    }

    protected override void OnDestroy() => EventBus.Unregister(this);

    void Refresh()
    {
        Button.Active = Hints.UIData != null;
        var isPaid = Hints.UIData is { has_rv_reward: true };
        seal.SetState(isPaid ? RewardAdButton.State.NoAd : RewardAdButton.State.Video);
        // A paid hint needs no video, so it stays in colour even when none is ready. Without
        // payment or video only the picture turns grey, and OnClick still answers.
        Button.Picture.Grey = isPaid || Hints.RewardVideo ? 0 : 1;
        seal.Alpha = Hints.RewardVideo ? 1 : .6f;
    }

    static void OnClick()
    {
        if (Hints.UIData is not { } puzzle)
            return;
        if (puzzle.has_rv_reward)
        {
            Hints.StartTutorial();
            AnalyticsPuzzle.ClickTipBtn(puzzle.cfg_file_name, ResultEnum.ResultTips);
            return;
        }
        var ads = GameAdManager.Instance;
        // Read once before the ad is requested, so the analytics below report what the click met,
        // whatever the request changes.
        var hasVideo = Hints.RewardVideo;
        if (hasVideo)
            ads.ShowRewardAd(
                PlacementId.RotateVideo,
                GameAdsDefine.Position.PuzzleTips,
                OnVideoChecked,
                _ => OnVideoWatched()
            );
        else
            RewardADFailLogic.Open();
        AnalyticsPuzzle.ClickRvTipBtn(
            puzzle.cfg_file_name,
            hasVideo ? ResultEnum.ResultRv : ResultEnum.ResultNoNetwork,
            PlacementId.RotateVideo,
            GameAdsDefine.Position.PuzzleTips,
            ads.AdShowID
        );
    }

    // Another offer may have used the video since it was last checked.
    static void OnVideoChecked(bool ready)
    {
        if (ready)
            return;
        Hints.CheckRewardVideo();
        RewardADFailLogic.Open();
    }

    static void OnVideoWatched()
    {
        Hints.OnRewardReceived();
        // The tutorial follows at once, so the player need not click again after the video.
        Hints.StartTutorial();
    }
}
