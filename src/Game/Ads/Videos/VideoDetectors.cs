using Game.Ads.Offers;
using Game.Analytics.Experiments;
using Game.Board.Grid;
using Game.Props;
using static Game.Ads.GameAdsDefine;

namespace Game.Ads.Videos;

/// <summary>
/// Knows which offers have a video ready. It runs one detector for each offer, lets only one of them ask at a time, and
/// rests them while a video is under way.
/// </summary>
public sealed class VideoDetectors
{
    /// <summary>Real seconds after which the detectors go on, should the SDK never tell how a video ended.</summary>
    public const float VideoConsumeLimited = 50;

    const float CheckSeconds = 1;
    const int Revival = 102;
    const int StarPot = 103;
    const int DailyChallenge = 104;
    const int FloatWindow = 105;
    const int Magnet = 106;

    readonly OrderedDictionary<int, VideoStateDetector> detectors = [];
    readonly HashSet<int> toRemove = [];
    double restUntil;

    public event Action<string, string, bool>? VideoStateChange;

    static double Now => App.Current.Clock.RealTime;

    public void AddRevivalVideoDetector() =>
        AddIf(GameABTest.IsNewRevival() || GameABTest.IsRevival(), Revival, Position.RevivalRv);

    public void AddStarPotRewardVideoDetector() => AddIf(GameABTest.IsStarPot(), StarPot, Position.StarPotRv);

    public void AddDcRewardVideoDetector() =>
        AddVideoDetector(DailyChallenge, PlacementId.RotateVideo, Position.DcStartRv);

    public void AddFloatWindowRewardVideoDetector() =>
        AddIf(FloatWindowRewardManager.Instance.IsUnlocked(), FloatWindow, Position.FloatWindowRv);

    public void AddMagnetRewardVideoDetector() =>
        AddIf(PropManager.Instance.IsUnLocked(PropType.Magnet), Magnet, Position.MagnetRv);

    public void RemoveStarPotRewardVideoDetector() => RemoveVideoDetector(StarPot);

    public void RemoveDcRewardVideoDetector() => RemoveVideoDetector(DailyChallenge);

    public void RemoveFloatWindowRewardVideoDetector() => RemoveVideoDetector(FloatWindow);

    public void RemoveMagnetRewardVideoDetector() => RemoveVideoDetector(Magnet);

    void AddIf(bool offered, int id, string position)
    {
        if (offered)
            AddVideoDetector(id, PlacementId.RotateVideo, position);
    }

    public void AddVideoDetector(int id, string placementId, string position)
    {
        toRemove.Remove(id);
        detectors.TryAdd(id, new(OnVideoStateChanged, placementId, position, CheckSeconds));
    }

    /// <summary>Takes effect at the next update, so a detector that is added again before then keeps its state.</summary>
    public void RemoveVideoDetector(int id) => toRemove.Add(id);

    public void UpdateVideoDetector()
    {
        foreach (var id in toRemove)
            detectors.Remove(id);
        toRemove.Clear();
        if (Now < restUntil)
            return;
        var oneIsAsking = false;
        foreach (var (_, detector) in detectors)
            if (oneIsAsking)
                detector.ResetUpdateTime();
            else
                oneIsAsking = detector.Update();
    }

    public bool IsVideoValid(string placementId)
    {
        foreach (var (_, detector) in detectors)
            if (detector.VideoState && detector.Placement == placementId)
                return true;
        return false;
    }

    /// <summary>The placement's video is about to be used: its detectors report none, and all of them rest.</summary>
    public void ConsumeVideo(string placementId)
    {
        restUntil = Now + VideoConsumeLimited;
        foreach (var detector in detectors.Values.ToArray()) // a copy, because a listener may add a detector
            detector.VideoConsumed(placementId);
    }

    public void ConsumeVideoInDebug(string placementId, string position)
    {
        ConsumeVideo(placementId);
        VideoStateChange?.Invoke(placementId, position, false);
    }

    /// <summary>The video is over, one way or another: the detectors go on.</summary>
    public void VideoConsumed() => restUntil = 0;

    void OnVideoStateChanged(string placementId, string position, bool state)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(VideoStateChange))
            try
            {
                listener(placementId, position, state);
            }
            catch (Exception e)
            {
                D.Error("GameAdManager:{0}", e);
            }
    }
}
