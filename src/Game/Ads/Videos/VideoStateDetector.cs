using Game.Ads.Sdk;

namespace Game.Ads.Videos;

/// <summary>Keeps asking whether a placement has a video, until it has one.</summary>
/// <param name="changed">Given the placement, the position and the new state.</param>
public sealed class VideoStateDetector(
    Action<string, string, bool> changed,
    string placement,
    string position,
    float checkDuration
)
{
    bool checking;
    bool consumedSinceAsked;
    double nextCheckTime;

    public string Placement => placement;
    public string Position => position;
    public bool VideoState { get; private set; }

    static double Now => App.Current.Clock.RealTime;

    /// <summary>Asks if it is time to. Returns whether a question of this detector is unanswered.</summary>
    public bool Update()
    {
        if (VideoState)
            return false;
        if (checking || Now < nextCheckTime)
            return checking;
        if (!App.Current.Network.IsReachable)
        {
            ResetUpdateTime(); // finding that out is too slow for every frame
            return false;
        }
        checking = true;
        consumedSinceAsked = false;
        OskaroAd.Get().IsValid(placement, position, OnUpdateVideoState);
        return true;
    }

    public void ResetUpdateTime() => nextCheckTime = Now + checkDuration;

    public void VideoConsumed(string consumedPlacement)
    {
        if (consumedPlacement != placement)
            return;
        consumedSinceAsked = true;
        SetState(false);
    }

    void OnUpdateVideoState(bool valid)
    {
        SetState(valid && !consumedSinceAsked);
        checking = false;
        ResetUpdateTime();
    }

    void SetState(bool ready)
    {
        if (ready != VideoState)
            changed(placement, position, ready);
        VideoState = ready;
    }
}
