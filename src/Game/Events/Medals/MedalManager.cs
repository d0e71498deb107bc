using Game.Events.Packs;

namespace Game.Events.Medals;

/// <summary>Keeps the medals that the player has earned, in a group for each event.</summary>
public sealed class MedalManager : Manager<MedalManager>
{
    public const string FileName = "act_manefest.dat";

    MedalStorage storage = new();

    List<ActivityMedal> Groups => storage.ActivityMedals;

    public void Init()
    {
        storage = Json.Load<MedalStorage>(FileName) ?? new();
        if (MedalUpgrades.Apply(storage))
            Save();
        storage.ActivityMedals = [.. Groups.OrderByDescending(static group => (group.GottenTimeMs, group.Id))];
    }

    public void Save() => Json.Save(FileName, storage);

    /// <param name="activityTitle">The term of the group's title.</param>
    /// <param name="medalTime">The date as it is shown.</param>
    public void AddMedal(
        int activityId,
        EActivityType activityType,
        string activityTitle,
        int medalId,
        string medalTime
    )
    {
        storage.Add(activityId, activityType, activityTitle, medalId, medalTime);
        storage.HasNewMedal = true;
        Save();
    }

    public bool HasNewMedal() => storage.HasNewMedal;

    /// <summary>Whether this is the latest medal, and the collection has not shown it yet.</summary>
    public bool IsNew(Medal medal) =>
        storage.HasNewMedal && Groups is [{ Medals: [.., var latest] }, ..] && ReferenceEquals(medal, latest);

    public void ClearNewMedalTag()
    {
        storage.HasNewMedal = false;
        Save();
        EventBus.Call(EventDef.MedalUpdate);
    }

    /// <summary>Newest first.</summary>
    public IReadOnlyList<ActivityMedal> GetCollectedMedals() => Groups;

    /// <summary>The groups of one type that hold a medal, newest first.</summary>
    public List<ActivityMedal> GetCollectedMedals(EActivityType type) =>
        Groups.FindAll(group => group.ActivityType == type && group.Medals.Count > 0);

    /// <param name="activityId">The medal's <see cref="Medal.ResRoot"/> if it has one, else its group's id.</param>
    public Sprite LoadMedalSprite(int activityId, int medalId) => MedalPictures.Load(activityId, medalId);

    public void CopyMedalBundleFile(int activityId, string filePath) => MedalPictures.Copy(activityId, filePath);

    /// <summary>The caller saves.</summary>
    public void CopyActivity(int oldId, int newId)
    {
        if (oldId == newId || Groups.Find(group => group.Id == oldId) is not { } old)
            return;
        var hasOwnPictures = File.Exists(ActivityResPath.GetMedalBundlePath(newId));
        var medals = old.Medals.ConvertAll(medal =>
            medal with
            {
                ResRoot =
                    hasOwnPictures ? 0
                    : medal.ResRoot > 0 ? medal.ResRoot
                    : oldId,
            }
        );
        Groups.Add(old with { Id = newId, Medals = medals });
    }

    /// <summary>The caller saves.</summary>
    public void DeleteActivity(int id) => Groups.RemoveAll(group => group.Id == id);

    public void DebugAddMedal()
    {
        Add(20100001, EActivityType.Climbing, 93, 94, 95);
        Add(20100002, EActivityType.Plating, 88, 89, 90, 91, 92);
        Add(20100003, EActivityType.Climbing, 101, 102, 103);
        Add(20100004, EActivityType.Plating, 96, 97, 98, 99, 100);

        void Add(int activityId, EActivityType type, params int[] medalIds) =>
            Array.ForEach(medalIds, id => AddMedal(activityId, type, "test", id, "2022.1.1"));
    }
}
