/*
 * Plays four games in a row and compares each with the best so far: whether a banner celebrates
 * it, whether the rank strip appears, and what the result page says. The games share one save, so
 * their order matters. They score 15, 25, 15 and 70, which gives the notes +10, best 25 and +45.
 */
using Game;
using Game.Modes.Results;
using Game.Online.Ranks.Strip;

namespace Tests.Modes.Classic;

public sealed class RecordTests : PlayedGame
{
    [Fact]
    public void Each_game_that_beats_the_best_is_celebrated_and_ranked_and_its_result_says_by_how_much()
    {
        (int Rows, bool Celebrated, bool Ranked, string Note)[] games =
        [
            (1, false, true, TextString.endingguide_des1),
            (2, true, true, "+10"),
            (1, false, false, $"{TextString.ui_result_best_num} 25"),
            (3, true, true, "+45"),
        ];
        foreach (var expected in games)
        {
            ClearRows(expected.Rows);
            var celebrated = false;
            // The banner is on screen only for a while, so it is looked for every second and one
            // sighting is enough.
            for (var seconds = 0; seconds < 5; seconds++)
            {
                game.Run(seconds: 1);
                celebrated |= game.All<Node>().Exists(static node => node.Name == "RecordBanner");
            }

            Lose();
            // The rank strip comes before the result page, or is left out. Whether it came must be
            // read before PassRankStrip moves on.
            game.RunUntil(() => IsShown<LeaderboardWidget>() || IsShown<NewResultPerformanceUI>());
            var ranked = IsShown<LeaderboardWidget>();
            game.PassRankStrip();
            var texts = new List<Text>();
            game.One<NewResultPerformanceUI>().FindAll(texts);
            Assert.Equal(expected, (expected.Rows, celebrated, ranked, texts[^1].Value));
            ContinueFromResult();
        }
    }

    bool IsShown<T>()
        where T : Node => game.All<T>().Count > 0;
}
