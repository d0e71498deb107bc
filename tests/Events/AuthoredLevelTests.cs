/*
 * Proves that each level of a pack can be won: the map must pass LevelCheck, then a seeded bot
 * plays it with no rotate items. Any stops at the first win, so a level fails only after 20 games
 * without one.
 */
using Dev.Balance;
using Game.BrickBoard.Control;
using Game.Props.Rotate;

namespace Tests.Events;

public abstract class AuthoredLevelTests(string pack) : EventGame(pack)
{
    const int Attempts = 20;

    [Fact]
    public void A_bot_wins_every_level_without_rotating()
    {
        RotateManager.Instance.SetItemCount(0);
        var bot = new LevelBot(PlayerSkill.Good, seed: 1);
        foreach (var level in Player.GetAllLevelConfigs())
        {
            var map = Player.LoadLevelMap(level);
            Assert.Null(LevelCheck.FindFault(level, map));
            Assert.True(
                Enumerable.Range(0, Attempts).Any(_ => bot.Play(level, map) > 0),
                $"{level.levelId} was never won."
            );
        }
    }
}

public sealed class ClimbLevelTests() : AuthoredLevelTests("climb");

public sealed class GardenLevelTests() : AuthoredLevelTests("garden");
