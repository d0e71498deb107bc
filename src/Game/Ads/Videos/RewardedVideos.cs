using Game.Ads.Counters;
using Game.Ads.Sdk;
using Game.Analytics.Actions;
using Game.Analytics.Counters;

namespace Game.Ads.Videos;

/// <summary>Takes a request for a video from the tap to the reward. One reward is pending at a time: the newest.</summary>
public sealed class RewardedVideos(GameAdManager ads)
{
    enum Stage
    {
        Idle,
        Announced,
        Playing,
    }

    sealed record Request(string PlacementId, Action<string>? Success, Action<string>? Fail);

    Request? pending;
    Stage stage;

    static OskaroAd Sdk => OskaroAd.Get();

    /// <summary>Shows a video. Call <see cref="GameAdManager.CreateAdShowId"/> first, when the offer appears.</summary>
    /// <param name="isValidCallback">Told whether a video was ready. After false, nothing more is heard.</param>
    /// <param name="success">
    /// Pays the reward, once, and is given the network's name. The game may still be paused under the ad.
    /// </param>
    /// <param name="fail">
    /// Given the placement if a video was ready but paid nothing: it was closed early, or never came.
    /// </param>
    public void ShowRewardAd(
        string placementId,
        string position,
        Action<bool>? isValidCallback,
        Action<string>? success,
        Action<string>? fail
    )
    {
        ads.Loader.LoadRewardAds();
        var showId = ads.RequireAdShowId(placementId, position);
        StaticsDataManager.Instance.ReportVideo(position);
        pending = new(placementId, success, fail);
        Analyze.Get<ActionAdtryRewardVideo>().Send(placementId, position);
        Sdk.IsReady(placementId, position, showId, OnAnswer);
        ads.Detectors.ConsumeVideo(placementId);

        void OnAnswer(bool ready)
        {
            if (!ready)
            {
                isValidCallback?.Invoke(false);
                Sdk.Load(placementId);
                ads.Detectors.VideoConsumed();
                return;
            }
            GameStatistics.Instance.Report(DataKind.WATCH_VIDEO, 1);
            if (PreAdLoadLogic.Announce(new(Play, placementId, Dropped: Fail)))
                stage = Stage.Announced;
            isValidCallback?.Invoke(true);
            if (stage == Stage.Idle)
                Fail(); // the notice belongs to an interstitial
        }

        void Play()
        {
            stage = Stage.Playing;
            ads.Pacing.NoteAd();
            GameAdManager.BeforeShowVideOrInter(placementId);
            Analyze.Get<ActionAdtryRewardVideoUnite>().Send(placementId, position);
            Sdk.Show(placementId, position, showId);
        }
    }

    /// <summary>Tries a video, and otherwise an interstitial that pays when it is closed.</summary>
    /// <param name="isValid">Told only about the interstitial.</param>
    /// <param name="showInter">Called when the interstitial is tried.</param>
    public void ShowRewardVideoAndInter(
        string videoPlacement,
        string interPlacement,
        string position,
        Action<bool>? isValid,
        Action<string>? success,
        Action? showInter
    )
    {
        ShowRewardAd(videoPlacement, position, OnAnswer, success, fail: null);

        void OnAnswer(bool ready)
        {
            if (ready)
                return;
            showInter?.Invoke();
            ads.Interstitials.ShowInter(interPlacement, position, isValid, success);
        }
    }

    internal void OnRewardAdSuccess(string platform)
    {
        ads.Pacing.NoteAd();
        if (stage != Stage.Playing)
            return; // a repeated message must not pay a request that was made since
        Finish();
        PayPendingReward(platform);
    }

    internal void OnVideoEnded()
    {
        if (stage == Stage.Playing)
            Fail();
    }

    internal void PayPendingReward(string platform)
    {
        try
        {
            TakePending()?.Success?.Invoke(platform);
        }
        catch (Exception e)
        {
            D.Error("GameAdManager OnRewardAdSuccess:{0}", e);
        }
        // The game's own saving stands still for as long as the ad stays open.
        if (GameManager.Exists)
            GameManager.Instance.SaveData();
    }

    void Fail()
    {
        Finish();
        if (TakePending() is { } request)
            request.Fail?.Invoke(request.PlacementId);
    }

    void Finish()
    {
        stage = Stage.Idle;
        ads.Detectors.VideoConsumed();
    }

    // Taken before its callback runs, which may make the next request.
    Request? TakePending()
    {
        var request = pending;
        pending = null;
        return request;
    }
}
