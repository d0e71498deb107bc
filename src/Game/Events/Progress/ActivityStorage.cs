using Game.BrickBoard.Saves;

namespace Game.Events.Progress;

/// <summary>The player's progress in one event, as it is saved.</summary>
public sealed class ActivityStorage : ICheckedRecord
{
    public const int NoSet = -1;
    public const int NoReward = -1;

    public int ActivityId;
    public int SetId = NoSet;

    /// <summary>The level to play next, counted from 0.</summary>
    public int CurrentLevelIndex;
    public bool IsComplete;

    /// <summary>The won level whose reward has not been handed out yet.</summary>
    public int MissRewardIndex = NoReward;

    /// <summary>The attempt that won that level.</summary>
    public string? RewardGameId;
    public ActivityGameData GameData = new();
    public Crop CropInfo = new();

    public bool IsValid() => CurrentLevelIndex >= 0 && MissRewardIndex >= NoReward;
}

/// <summary>The state of a garden.</summary>
public sealed class Crop
{
    public bool IsTaught;

    /// <summary>The number of levels won.</summary>
    public int CurLevel;

    /// <summary>The reward of the last crop reached.</summary>
    public int RewardId;

    /// <summary>The step of the watering tutorial; 0 before it starts.</summary>
    public int GuideStep;
    public bool IsFirstSuccess = true;
}
