using Game.BrickBoard.Control;
using Game.BrickBoard.Saves;

namespace Game.Events;

public static class ActivityDefine
{
    /// <summary>The layout of the events' files, and the first digit of a current event's id.</summary>
    public const int Version = 3;
    public const int SlotCount = ActivityGameData.SlotCount;
    public const int BoardX = GameController.BoardSize;
    public const int BoardY = GameController.BoardSize;
    public const int Reward_None = 0;

    /// <summary>Every higher reward type is the id of a medal.</summary>
    public const int Reward_Rotate = 1;
    public const float ClearLevelTypeProcess = .3f;
}

/// <summary>Numbers that the level tables use.</summary>
public static class ActivityDefines
{
    public const int Level_Score = 0;
    public const int Level_Collect = 1;
    public const int Level_Dynamic_Collect = 2;

    public const int Reward_Totem1 = 2;
    public const int Reward_Totem2 = 3;
    public const int Reward_Totem3 = 4;
    public const int Reward_Totem4 = 5;
    public const int Reward_Totem5 = 6;
    public const int Reward_Totem6 = 7;
    public const int Reward_Totem7 = 8;
    public const int Reward_Totem8 = 9;
    public const int Reward_Totem9 = 10;
    public const int Reward_Totem10 = 11;
    public const int Reward_Totem11 = 12;

    public const int Collect_Item1 = 3;
    public const int Collect_Item2 = 4;
    public const int Collect_Item3 = 5;
    public const int Collect_Item4 = 6;
    public const int Collect_Item5 = 7;
    public const int Collect_Item6 = 8;
}
