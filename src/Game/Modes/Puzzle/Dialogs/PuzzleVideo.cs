using Game.Ads;
using Game.Ads.Offers;

namespace Game.Modes.Puzzle.Dialogs;

/// <summary>The rewarded video of the puzzle dialogs.</summary>
static class PuzzleVideo
{
    public const string Placement = GameAdsDefine.PlacementId.RotateVideo;

    /// <summary>Shows a video, or tells the player that there is none.</summary>
    public static void Show(string position, Action watched) =>
        GameAdManager.Instance.ShowRewardAd(Placement, position, TellIfMissing, _ => watched());

    static void TellIfMissing(bool ready)
    {
        if (!ready)
            RewardADFailLogic.Open();
    }
}
