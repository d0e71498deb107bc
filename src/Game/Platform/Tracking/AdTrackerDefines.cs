namespace Game.Platform.Tracking;

public enum EGuideType
{
    None,

    /// <summary>Leads to the system's tracking prompt.</summary>
    AgreeWith,

    /// <summary>Leads to the phone's tracking switch for all apps.</summary>
    OpenPhoneSetting,

    /// <summary>Leads to the game's own page in the phone's settings.</summary>
    OpenAppSetting,
}

/// <summary>The saved state of the tracking guides.</summary>
public sealed class AdTrackerData
{
    /// <summary>The guide that was shown last.</summary>
    public EGuideType Type;

    /// <summary>When it was shown, in seconds.</summary>
    public long LastShowTime;

    /// <summary>Whether tracking was denied before the game had ever asked.</summary>
    public bool FirstPhoneSetting = true;

    /// <summary>The tracking status at the first start.</summary>
    public int FirstCode;
    public bool FakeGuideFinished;
}

public delegate void GuideCallback(bool success, EGuideType type);
