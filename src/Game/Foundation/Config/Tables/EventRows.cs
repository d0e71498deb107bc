namespace Game.Foundation.Config.Tables;

/// <summary>A crop of the timed events. It comes as JSON with the event's pack.</summary>
[ConfigBin]
public sealed class ActivityCropConfig : TableVO
{
    public int total;
    public string name = "";
    public int reward_id;
    public int unlock_level;
}

/// <summary>A level of the timed events. It comes as JSON with the event's pack.</summary>
[ConfigBin]
public sealed class ActivityLevelConfig : TableVO
{
    public int type;
    public string score = "";
    public int difficult;
    public string levelId = "";
    public int reward_type;
    public int reward_count;
    public string collection = "";
}
