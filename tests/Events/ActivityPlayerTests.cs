/*
 * Skips the players of the climb and the garden through their level tables and compares rewards,
 * texts and crops with what the tables say. KillAndStart between the steps shows which results
 * outlast a restart.
 */
using Game.BrickBoard.Control;
using Game.Events;
using Game.Events.Medals;
using Game.Props.Rotate;

namespace Tests.Events;

public sealed class ClimbPlayerTests() : EventGame("climb")
{
    [Fact]
    public void Wins_in_a_row_lose_no_reward_and_pay_none_twice()
    {
        var levels = Player.GetAllLevelConfigs();
        // Taken before the skip: what the player owns plus each reward of type 1, which pays
        // rotations. A lost or doubled payment would miss this sum.
        var rotates = RotateManager.Instance.ItemCount + levels.Where(l => l.reward_type == 1).Sum(l => l.reward_count);
        Player.SkipToLevel(int.MaxValue);
        game.Run(seconds: .1f);
        KillAndStart();

        Assert.True(Player.IsComplete());
        Assert.True(Player.TryObtainReward(out var last));
        Assert.Equal(levels.Count - 1, last.LevelIndex);
        Assert.False(Player.TryObtainReward(out _));
        game.Run(seconds: .1f);
        KillAndStart();

        Assert.False(Player.TryObtainReward(out _));
        Assert.Equal(rotates, RotateManager.Instance.ItemCount);
        var group = Assert.Single(MedalManager.Instance.GetCollectedMedals(EActivityType.Climbing));
        // Types above 1 are themselves medal ids, so the table yields the expected list, in level
        // order.
        Assert.Equal(levels.Select(l => l.reward_type).Where(type => type > 1), group.Medals.Select(m => m.Id));
        Assert.All(group.Medals, medal => Assert.Equal("2026.05.14", medal.GotTime));
        Assert.All(group.Medals, medal => MedalManager.Instance.LoadMedalSprite(group.Id, medal.Id));
    }

    [Fact]
    public void A_pack_s_texts_follow_the_language()
    {
        Assert.Equal("Waterfall climb", game.App.Terms[Player.Info.EventTitle]);
        game.App.SetLanguage("zh-Hant");
        Assert.Equal("瀑布登山", game.App.Terms[Player.Info.EventTitle]);
    }
}

public sealed class GardenPlayerTests() : EventGame("garden")
{
    [Fact]
    public void The_plant_grows_exactly_at_the_levels_with_a_medal()
    {
        // One crop is unlocked before the first medal, and each medal level adds one: after two
        // such levels the handler must count 3.
        var grown = 1;
        foreach (var level in Player.GetAllLevelConfigs())
        {
            Assert.Null(LevelCheck.FindFault(level, Player.LoadLevelMap(level)));
            Player.SkipToLevel(level.id);
            Assert.Equal(level.reward_type > 1, Player.NeedPlayCropAnimation);
            grown += Player.NeedPlayCropAnimation ? 1 : 0;
            Assert.Equal(grown, Player.CropHandler!.GetCropInfos().Count(crop => crop.IsUnlocked));
        }
    }
}
