using static Game.Events.EActivityType;

namespace Game.Events.Medals;

/// <summary>The save file of one of the first events, which had a file each.</summary>
public sealed class ActivityData
{
    public bool End;
    public long EndTime;

    /// <summary>The date of each medal, by its id.</summary>
    public Dictionary<int, string> Rewards = [];
}

/// <summary>Brings a medal file of an earlier version up to date.</summary>
public static class MedalUpgrades
{
    const int CurrentVersion = 3;

    static readonly (int Id, string File, string TitleKey)[] OlderEvents =
    [
        (1, "AC_Orrivane.bat", nameof(TextString.ui_event_name_orrivane)),
        (2, "AC_New_Year.bat", nameof(TextString.ui_event_name_newyear)),
        (3, "AC_Crop_Flower.bat", nameof(TextString.ui_plant_event_collections)),
        (4, "AC_Valentine.bat", nameof(TextString.ui_valentine_event_title)),
        (5, "AC_Zarelune.bat", nameof(TextString.ui_event_name_zarelune)),
    ];

    public static EActivityType GetTypeByActivityId(int id) =>
        id is 1 or 2 or 5 or 99 or 101 or 103 or 105 or 107 or 110 or 111 or 113 ? Climbing : Plating;

    /// <summary>Returns whether the record has changed.</summary>
    public static bool Apply(MedalStorage storage)
    {
        if (storage.VersionCode is not (0 or 100 or 1 or 2))
            return false;
        ImportOlderEvents(storage);
        if (storage.VersionCode != 2)
            foreach (var group in storage.ActivityMedals)
                group.ActivityType = GetTypeByActivityId(group.Id);
        storage.VersionCode = CurrentVersion;
        return true;
    }

    static void ImportOlderEvents(MedalStorage storage)
    {
        foreach (var (id, file, titleKey) in OlderEvents)
        foreach (var (medalId, date) in Json.Load<ActivityData>(file)?.Rewards ?? [])
            storage.Add(id, GetTypeByActivityId(id), titleKey, medalId, date);
    }
}
