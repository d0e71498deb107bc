/*
 * Plays real moves that carry today's score over a cup's threshold and checks what the trophy
 * panel, the dialog and the saved state make of it. Most cases add points to TodayScoreManager
 * directly, start a new game and let one move do the rest, so that the trophy comes from play. The
 * dialog has to be closed before whatever waits behind it, such as the puzzle guide or the result,
 * can appear.
 */
using Game.Modes;
using Game.Progression.Today;
using Game.Progression.Trophies;
using Game.Props.Holder;
using Game.Props.Rotate;
using Tests.Modes;

namespace Tests.Progression.Trophies;

public sealed class TrophyTests : PlayedGame
{
    static TodayScoreManager Today => TodayScoreManager.Instance;
    static bool DialogIsOpen => UIManager.Instance.IsUIOpened(UIType.Trophy);
    TrophyPanel Panel => game.One<TrophyPanel>();
    /// <summary>
    /// Relies on the cup being the panel's first child. Null means that it is hidden or no image.
    /// </summary>
    Sprite? ShownCup => Panel.Children[0] is Image { Active: true } cup ? cup.Sprite : null;

    /// <summary>Brings today's score just below the threshold and passes it with a move.</summary>
    void Reach(int score)
    {
        // For a threshold of 1000 with 400 points already scored today this adds 595, and the
        // cleared row has to bring the last 5.
        Today.OnScoreAddedListener(score - 5 - Today.GetScore());
        Restart.CurrentGame(EGameMode.Tradition);
        game.Run(seconds: .5f);
        ClearRows(1);
    }

    [Fact]
    public void A_day_raises_the_trophy_cup_by_cup_and_only_the_first_day_presents_them()
    {
        Assert.Equal(Today.GetTrophyImage(0), ShownCup);
        for (var day = 1; day <= 2; day++)
        {
            foreach (var cup in Config<RewardCupConfig>.Instance.GetDataList())
            {
                Reach(cup.score);
                Assert.Equal(day == 1, DialogIsOpen);
                if (DialogIsOpen)
                    game.Back();
                game.RunUntil(() => !Panel.IsTrophyPlaying, seconds: 4);
                // Cup 6 is expected as step -1, not under its own id.
                Assert.Equal(Today.GetTrophyImage(cup.id % 6 == 0 ? -1 : cup.id), ShownCup);
            }
            // 95 keys after the first day and 170 after the second: 20 come once, 75 on each day.
            Assert.Equal(20 + 75 * day, HolderManager.Instance.GetKeyCount());
            ((FrameTimeProvider)game.App.Clock.WallClock).Advance(TimeSpan.FromDays(1));
            // The new game begins the new day. Reach reads today's score before its own restart,
            // so without this one it would reckon with yesterday's points.
            Restart.CurrentGame(EGameMode.Tradition);
        }
    }

    [Fact]
    public void The_first_puzzle_is_announced_after_a_trophy_of_the_same_move()
    {
        Today.OnScoreAddedListener(400);
        Restart.CurrentGame(EGameMode.Tradition);
        // The day now stands at 400 + 595 = 995 but the game only at 595, so one cleared row can
        // bring both the cup and the puzzle.
        Classic.CheatAddScore(595);
        ClearRows(1);
        game.Run(seconds: 1);
        Assert.True(DialogIsOpen);
        Assert.False(UIManager.Instance.IsUIOpened(UIType.Puzzle_Guide));

        game.Back();
        game.RunUntil(static () => UIManager.Instance.IsUIOpened(UIType.Puzzle_Guide), seconds: 1);
    }

    [Theory]
    [InlineData(650)]
    [InlineData(1050)]
    public void A_script_plays_on_after_points_that_bring_several_dialogs_at_once(int points)
    {
        Classic.CheatAddScore(points);
        game.Player.Play(moves: 2);
        game.RunUntil(static () => UIManager.Instance.IsUIOpened(UIType.FirstGift));
        // Read only after the dialog has opened, so that the earlier moves cannot satisfy the
        // check.
        var before = Score;
        game.Player.Play(moves: 2);
        Assert.True(Score > before);
    }

    [Fact]
    public void The_result_waits_for_a_trophy_that_the_last_move_won()
    {
        Today.OnScoreAddedListener(999);
        Restart.CurrentGame(EGameMode.Tradition);
        SetBoard([101, 118, 118], stripes);
        game.Player.Put(0, new(0, 1));
        game.Run(seconds: 6);
        Assert.Equal((true, false), (DialogIsOpen, UIManager.Instance.IsUIOpened(UIType.NewResult)));

        game.Back();
        game.RunUntil(static () => UIManager.Instance.IsUIOpened(UIType.NewResult));
    }

    [Fact]
    public void Every_caller_is_called_back_also_when_the_effect_is_switched_off()
    {
        var ended = 0;
        Panel.PlayTrophyEffect(1, isNewTrophy: false, () => ended++);
        // Follows the first call with no time in between, and both callbacks are still due.
        Panel.PlayTrophyEffect(2, isNewTrophy: true, () => ended++);
        game.Run(seconds: 3);
        Assert.Equal((2, false), (ended, DialogIsOpen));

        Panel.PlayTrophyEffect(1, isNewTrophy: false, () => ended++);
        game.One<TrophyUpdateEffectTween>().Active = false;
        Panel.PlayTrophyEffect(2, isNewTrophy: false, () => ended++);
        // No time has run since the last two calls, so both must have been answered at once, even
        // the one whose effect was cut off.
        Assert.Equal((4, false), (ended, Panel.IsTrophyPlaying));
        Assert.NotNull(ShownCup);
    }

    [Theory]
    [InlineData(700, 30, 0, 0)]
    [InlineData(1000, 30, 0, 1)]
    [InlineData(5000, 45, 1, 2)]
    public void A_kill_while_a_gift_or_cup_arrives_keeps_it_once(int score, int keys, int rotations, int step)
    {
        var before = RotateManager.Instance.ItemCount;
        Reach(score);
        game.Run(seconds: .5f);

        KillAndStart();
        // Scoring again after the restart would show a gift or cup that is handed out a second
        // time.
        ClearRows(1);

        Assert.Equal(
            (keys, before + rotations, step, false),
            (
                HolderManager.Instance.GetKeyCount(),
                RotateManager.Instance.ItemCount,
                Today.GetCurrentTrophyStep(),
                DialogIsOpen
            )
        );
    }

    [Fact]
    public void The_page_allocates_nothing_once_a_trophy_has_arrived()
    {
        Reach(1000);
        game.Back();
        game.Run(seconds: 8);
        // Makes sure that the measured page really holds gift boxes.
        Assert.NotEmpty(game.All<BoxItemUI>());

        Assert.Equal(0, Allocations.Measure(() => game.App.Frame(1 / 60f)));
    }
}
