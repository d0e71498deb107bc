using Game.Events;

namespace Tests.Events.LevelPages;

public abstract class LevelPageGame(string pack) : EventGame(pack)
{
    protected static bool IsOpen(UIType type) => UIManager.Instance.IsUIOpened(type);

    /// <summary>Wins levels up to and including the first one whose reward type fits. Returns its index.</summary>
    protected static int WinUpTo(Func<int, bool> rewardType)
    {
        var index = Player.GetAllLevelConfigs().ToList().FindIndex(level => rewardType(level.reward_type));
        Player.SkipToLevel(index + 1);
        return index;
    }

    protected static bool IsMedal(int rewardType) => rewardType > ActivityDefine.Reward_Rotate;

    protected void OpenPage()
    {
        UIManager.Instance.Show(UIType.ActivityLevelPage, new ActivityLevelPageArgs(Player));
        game.Run(seconds: .1f);
    }
}
