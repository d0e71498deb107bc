/*
 * Drives the climb's path from the player's progress. A first show builds the path, and every show
 * goes through ShowContent, which presents a reward if TryObtainReward hands one over and
 * otherwise shows plain progress. The reward widget ends a presentation by calling
 * OnRewardPresented, which marks the level won and moves on to the next level or the completion
 * dialog.
 */
using Game.Props.Rotate;

namespace Game.Events.LevelPages.Climb;

/// <summary>The level page of a climb: shows how far the player has come, and presents the last win's reward.</summary>
public sealed class ClimbLevelPage : ActivityLevelPage
{
    ClimbLevelPageUI UI => (ClimbLevelPageUI)Node;
    IReadOnlyList<ActivityLevelConfig> Levels => Player.GetAllLevelConfigs();

    public void SetButtonLClick(bool enable) => UI.collectButton.Interactable = enable;

    protected override void OnCreate()
    {
        base.OnCreate();
        UI.backButton.actionClick = GoHome;
        UI.collectButton.actionClick = GoToCollect;
    }

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        // ClimbPath.Build adds groups without removing earlier ones, so a second call on the same
        // page would double the path. reshow is false when the page has just been loaded.
        if (!reshow)
            BuildPath();
        ShowContent();
    }

    protected override void OnClose()
    {
        base.OnClose();
        HideRewards();
    }

    protected override bool OnBackClicked()
    {
        GoHome();
        return true;
    }

    public void ShowContent()
    {
        HideRewards();
        UI.Path.ScrollTo(Player.GetCurrentLevelIndex() / LevelItemGroup.LevelCount);
        if (Player.TryObtainReward(out var reward))
            PresentReward(reward.LevelIndex, reward.RewardType, reward.RewardCount);
        else
            ShowLevels();
    }

    void BuildPath()
    {
        var pack = Player.GetActivitySwitch();
        var sprites = ActivityHelper.LoadScriptObject<OrrivaneLevelSprites>(
            pack.ResRoot + "Prefabs/LevelSprites",
            pack.Variant
        );
        // If the pack yields no LevelSprites object, an empty set gives every reward type the
        // default sprites.
        UI.Path.Build(UI.Art, sprites ?? new(), Player.ActivityId, Levels.Count);
    }

    void ShowLevels()
    {
        var current = Player.GetCurrentLevelIndex();
        foreach (var (row, group) in UI.Path.Groups.Index())
            group.UpdateLevelItem(row, Levels, current, Player.IsComplete());
        if (Player.IsComplete())
            UI.Path.HideBee();
        else
            UI.Path.PlaceBee(current);
    }

    void PresentReward(int index, int type, int count)
    {
        // Levels before index show as complete, but the won one still as locked, so that the win
        // appears on the path only after the reward has been presented.
        foreach (var (row, group) in UI.Path.Groups.Index())
            group.UpdateLevelItemWithReward(row, Levels, index);
        UI.Path.HideBee();
        SetButtonLClick(false);
        var finished = () => OnRewardPresented(index);
        if (type == ActivityDefine.Reward_Rotate)
            UI.rotateRewardWidget.Init(count, RotateManager.Instance.ItemCount, finished);
        else
        {
            var isLast = index == Levels.Count - 1;
            AudioPlayer.PlayAudio(isLast ? GameAudioType.AudioEventComplete : GameAudioType.AudioLevelBadgeGet);
            var target = UI.Path.GroupOf(index).GetVisualArch(index);
            UI.totemRewardWidget.SetActive(true).Show(new(Player.ActivityId, type, count, target, finished));
        }
        ShowNewMedalTag();
    }

    void OnRewardPresented(int index)
    {
        HideRewards();
        UI.Path.GroupOf(index).OnRewardAniComplete(index, Levels);
        // When index is the last level the path is already right without ShowLevels: PresentReward
        // marked the levels before it, and OnRewardAniComplete has just marked index itself.
        if (Player.IsComplete())
        {
            ShowComplete();
            return;
        }
        ShowLevels();
        UI.Path.ItemOf(index + 1).Hop();
        UI.Path.FlyBeeTo(index + 1);
    }

    /// <summary>
    /// Also resets a page that is closed or shown again in mid-presentation. It enables the
    /// collection button, so PresentReward must disable that button after this call.
    /// </summary>
    void HideRewards()
    {
        UI.totemRewardWidget.SetActive(false);
        UI.rotateRewardWidget.Active = false;
        SetButtonLClick(true);
    }
}
