using Game.Analytics.Actions;

namespace Game.Events.Progress;

/// <summary>A crop as the garden page shows it.</summary>
public sealed record CropInfo(int Id, string Name, int UnlockLevel, bool IsUnlocked, bool IsRipe = false);

/// <summary>The crops of a garden, which unlock as levels are won, and the state of its watering tutorial.</summary>
public sealed class CropHandler
{
    List<ActivityCropConfig> crops = [];

    public Crop CropInfo { get; private set; } = new();

    public void Init(Crop crop, string path, string? variant)
    {
        CropInfo = crop;
        var rows = ActivityHelper.LoadDataFromBundle<List<ActivityCropConfig>>(path, variant) ?? [];
        crops = [.. rows.OfType<ActivityCropConfig>().OrderBy(static row => row.id)];
    }

    public int GetCropLevelIndex(int curLevel) => Math.Max(0, crops.FindLastIndex(row => row.unlock_level <= curLevel));

    public ActivityCropConfig? GetCropConfig(int index) => crops.ElementAtOrDefault(index);

    public CropInfo? GetCropInfo(int curLevel) =>
        GetCropConfig(GetCropLevelIndex(curLevel)) is { } row ? InfoOf(row, isUnlocked: true) : null;

    public List<CropInfo> GetCropInfos()
    {
        var current = GetCropLevelIndex(CropInfo.CurLevel);
        return [.. crops.Select((row, index) => InfoOf(row, index <= current))];
    }

    static CropInfo InfoOf(ActivityCropConfig row, bool isUnlocked) =>
        new(row.id, row.name, row.unlock_level, isUnlocked);

    /// <summary>Notes the reward of the crop that the last win reached. Returns whether the plant is to grow.</summary>
    public bool TrySetReward()
    {
        foreach (var row in crops.Where(row => row.unlock_level == CropInfo.CurLevel))
        {
            SetRewardId(row.reward_id);
            if (row.reward_id != ActivityDefine.Reward_Rotate)
                return true;
        }
        return false;
    }

    public int GetRewardId() => CropInfo.RewardId;

    public void SetRewardId(int id) => CropInfo.RewardId = id;

    public bool HasSunFlowerTaught() => CropInfo.IsTaught;

    public int GetSunFlowerTeachStep() => CropInfo.GuideStep;

    /// <summary>The caller saves the progress.</summary>
    public void StartSunFlowerStep(int step)
    {
        CropInfo.GuideStep = step;
        Analyze.Get<AnalyticsForActivities>().SendSunFlowerGuide(step);
    }

    /// <summary>The caller saves the progress.</summary>
    public void FinishSunFlowerTeach() => CropInfo.IsTaught = true;
}
