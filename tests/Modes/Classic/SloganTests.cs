/*
 * Checks the choice of a slogan by the hour, and the overlay that shows it during a classic game.
 * The overlay must let moves through, close by itself, and also close with the back key.
 */
using Game.Modes.Classic;

namespace Tests.Modes.Classic;

public sealed class SloganTests : PlayedGame
{
    [Fact]
    public void A_slogan_suits_the_hour_also_across_midnight()
    {
        (int hour, string time)[] cases = [(4, "night"), (5, "morning"), (21, "evening"), (22, "night"), (0, "night")];
        // These hours are the limits: night lasts from 22 through 4, morning starts at 5, and 21
        // is still evening.
        foreach (var (hour, time) in cases)
        {
            var (key, id) = SloganHandler.Pick(hour)!.Value;
            Assert.StartsWith(time, id);
            Assert.Equal("slogan_" + id, key);
        }
    }

    [Fact]
    public void A_slogan_lets_the_player_play_and_leaves_after_three_seconds_or_with_the_back_key()
    {
        static void Show() => UIManager.Instance.Show(UIType.GameSlogan, new StartGameSloganArgs("slogan_day_1"));
        Show();
        game.Player.Play(1);
        Assert.True(Score > 0 && UIManager.Instance.IsUIOpened(UIType.GameSlogan));
        game.Run(seconds: 2.6f);
        Assert.False(UIManager.Instance.IsUIOpened(UIType.GameSlogan));

        Show();
        game.Back();
        Assert.False(UIManager.Instance.IsUIOpened(UIType.GameSlogan));
        // The single press of the back key also leads on to the home page.
        game.RunUntil(static () => UIManager.Instance.IsUIOpened(UIType.HomePage), seconds: 2);
    }
}
