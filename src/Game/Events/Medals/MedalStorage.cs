namespace Game.Events.Medals;

/// <summary>Every medal that the player has earned, as it is saved.</summary>
public sealed class MedalStorage
{
    public int VersionCode;

    /// <summary>Newest first.</summary>
    public List<ActivityMedal> ActivityMedals = [];

    /// <summary>Whether a medal was added since the collection was last opened.</summary>
    public bool HasNewMedal;

    /// <summary>An older form of the groups, which is kept in the file and not used.</summary>
    public List<ActItem> ActItems = [];

    /// <summary>Creates the event's group with its first medal. A medal is held once.</summary>
    public void Add(int activityId, EActivityType type, string titleKey, int medalId, string date)
    {
        var group = ActivityMedals.Find(known => known.Id == activityId);
        if (group == null)
        {
            group = new()
            {
                Id = activityId,
                TitleKey = titleKey,
                TitleDefault = App.Current.Terms[titleKey],
                GottenTimeMs = App.Current.Clock.Now.TimestampMs(),
                ActivityType = type,
            };
            ActivityMedals.Insert(0, group);
        }
        if (!group.Medals.Exists(medal => medal.Id == medalId))
            group.Medals.Add(new() { Id = medalId, GotTime = date });
    }
}

/// <summary>The medals of one event.</summary>
public sealed record ActivityMedal
{
    public int Id;
    public string TitleKey = "";

    /// <summary>The title as it read when the group was created; its term may have left with the pack.</summary>
    public string TitleDefault = "";
    public long GottenTimeMs;
    public EActivityType ActivityType;
    public List<Medal> Medals = [];
}

public sealed record Medal
{
    public int Id;

    /// <summary>The date as it is shown.</summary>
    public string GotTime = "";

    /// <summary>The event whose pack has the picture, if it is not the group's own; else 0.</summary>
    public int ResRoot;
}

public sealed class ActItem
{
    public string Id = "";
    public bool Ended;
    public long EndTime;
    public Dictionary<int, string> Rewards = [];
}
