namespace Game.Events.Manifest;

/// <summary>What is saved about all events together.</summary>
public sealed class ActivityManifestStorage
{
    public int Version = ActivityDefine.Version;

    /// <summary>The last event that analytics was told of.</summary>
    public int LastRunningActivityId;
    public Dictionary<int, ActivityOverview> Activities = [];
    public ActivitySetData Set = new();

    /// <summary>The content ids that have progress in the first layout.</summary>
    public List<int> Version1LastActivity = [];
}

public sealed class ActivityOverview
{
    public int ActivityId;

    /// <summary>Whether its card has been on the home page.</summary>
    public bool IsSeen;
    public bool IsGuideShowed;
    public bool IsTimeOverShowed;
    public bool HasPlayed;

    /// <summary>Whether the data of earlier events has been taken over.</summary>
    public bool HasUpgrade;
}

public sealed class ActivitySetData
{
    /// <summary>How often each level index was won, over all events.</summary>
    public Dictionary<int, int> LevelCounts = [];
}
