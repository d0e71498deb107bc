namespace Game.BrickBoard;

/// <summary>An event level in progress, as it is saved.</summary>
[Unbuilt]
public sealed class ActivityGameData
{
    /// <summary>Since the level was last won.</summary>
    public int FailTimes;
    public List<Collection> Collections = [];
}
