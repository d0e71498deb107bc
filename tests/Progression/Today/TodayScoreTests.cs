/*
 * Checks how TodayScoreManager turns points into gifts, keys and a daily trophy step. The
 * constructor fills both config tables before it creates the manager, and each test then feeds
 * points through Score, which adds them and reads the trophy update straight after. Points add up
 * in that one manager, so the order of the Score calls is part of every case.
 */
using Game.Progression.Today;
using Game.Props.Holder;
using Tests.Board;
using static Game.Progression.Today.TodayScoreDefine;

namespace Tests.Progression.Today;

public sealed class TodayScoreTests : RunningGame
{
    readonly TodayScoreManager today;

    public TodayScoreTests()
    {
        SetTables();
        today = TodayScoreManager.Create();
    }

    static void SetTables()
    {
        TestTables.Set<RewardCupConfig>(
            new()
            {
                id = 1,
                score = 100,
                reward_name = "",
            },
            new()
            {
                id = 2,
                score = 300,
                reward_name = "",
            }
        );
        TestTables.Set(Gift(1, 50, GiftType.Once), Gift(2, 80, GiftType.Gift), Gift(3, 200, GiftType.Gift));
    }

    static TodayScoreConfig Gift(int id, int score, int type) =>
        new()
        {
            id = id,
            score = score,
            type = type,
            reward_name = 10 * id,
            level = id,
            score_test = 0,
        };

    (bool change, int step, bool first) Score(int points)
    {
        today.OnScoreAddedListener(points);
        today.UpdateTrophy(out var change, out var step, out var first);
        return (change, step, first);
    }

    [Fact]
    public void Points_open_every_gift_on_their_way_and_raise_the_trophy()
    {
        // 60 points pass only the gift at 50. Then 60 + 190 = 250 passes the gifts at 80 and 200
        // and the cup at 100 in one go.
        Assert.Equal((false, 0, false), Score(60));
        Assert.Equal((true, 1, true), Score(190));
        Assert.Equal([2, 3], today.GetNewGifts());
        // A gift pays ten times its id, so the three make 10 + 20 + 30 keys.
        Assert.Equal(60, HolderManager.Instance.GetKeyCount());
        Assert.Equal((false, 0, false), Score(0));
        // 350 is past the last cup at 300, which is told as -1 and not as 2.
        Assert.Equal((true, -1, true), Score(100));
        Assert.Equal((-1, false), (today.GetDailyTrophyRecord(2024, 7, 10), today.GetNextGift() != null));
    }

    [Fact]
    public void A_day_lasts_until_the_next_game_begins_and_gives_its_gifts_anew()
    {
        Score(150);
        SetTime("2024-07-11 00:30");
        // 150 + 10 = 160 still belongs to the 10th, because the day changes with UpdateDate and
        // not with the clock.
        Score(10);
        Assert.Equal(
            (160, 1, TrophyLevelNone),
            (today.GetScore(), today.GetDailyTrophyRecord(2024, 7, 10), today.GetDailyTrophyRecord(2024, 7, 11))
        );
        today.UpdateDate();
        Assert.Equal((0, 0), (today.GetScore(), today.GetDailyTrophyRecord(2024, 7, 11)));
        Assert.Equal((true, 1, false), Score(120));
        Assert.Equal([2], today.GetNewGifts()); // the first gift is given only once
    }

    [Fact]
    public void A_clock_that_was_wrong_once_takes_the_days_points_but_not_its_trophy()
    {
        Score(400);
        SetTime("2024-07-09 12:00");
        today.UpdateDate();
        SetTime("2024-07-10 12:00");
        today.UpdateDate();
        Assert.Equal((0, TrophyLevelMax), (today.GetScore(), today.GetDailyTrophyRecord(2024, 7, 10)));
        Score(120);
        // The step follows the 120 new points while the day's record keeps the last cup. That one
        // is -1, so keeping the larger number would not do.
        Assert.Equal((1, TrophyLevelMax), (today.GetCurrentTrophyStep(), today.GetDailyTrophyRecord(2024, 7, 10)));
    }
}
