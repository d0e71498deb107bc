namespace Game.Platform.Tracking;

public interface IAdTracker
{
    void Init();

    /// <summary>Shows the system's tracking prompt.</summary>
    void ShowATT();

    /// <param name="response">Told whether the guide was shown.</param>
    /// <param name="finished">Called when the guide has ended, also when it could not be shown.</param>
    void ShowGuideDialog(EGuideType type, AdTrackerData data, GuideCallback? response, GuideCallback? finished);
}

/// <summary>Android has no tracking prompt, so no guide is ever shown.</summary>
public sealed class AndroidAdTracker : IAdTracker
{
    public void Init() { }

    public void ShowATT() { }

    public void ShowGuideDialog(EGuideType type, AdTrackerData data, GuideCallback? response, GuideCallback? finished)
    {
        response?.Invoke(false, type);
        finished?.Invoke(false, type);
    }
}
