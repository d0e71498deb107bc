using Game.Modes.Results;
using Game.Modes.Tray;
using Game.Progression.Today;
using Tests.Surveys.Rating;

namespace Tests.Modes.Classic;

/// <summary>These tests measure the memory of the whole process, so no other test may run beside them.</summary>
[CollectionDefinition(nameof(ManyGamesTests), DisableParallelization = true)]
[Collection(nameof(ManyGamesTests))]
public sealed class ManyGamesTests : PlayedGame
{
    /// <summary>
    /// Plays through the real screens, from the first piece to the result and on to the next game. Every game is the
    /// same, so effects and screens have reached their size after the first few.
    /// </summary>
    [Fact]
    public void Fifty_games_leave_nothing_behind()
    {
        TodayScoreManager.Instance.OnScoreAddedListener(1_000_000); // so that no gift or trophy changes the page later
        var nodes = 0;
        long memory = 0;
        for (var games = 1; games <= 50; games++)
        {
            ClearALineAndGetStuck();
            game.RunUntil(static () => UIManager.Instance.IsUIOpened(UIType.NewResult));
            game.Run(seconds: 3);
            game.Player.FollowFirstGift();
            game.PassRankStrip();
            game.Run(seconds: 5);
            game.DeclineRating();
            game.Player.FollowFirstGift();
            game.Tap(game.One<NewResultUI>().ContinueButton);
            game.RunUntil(static () => !UIManager.Instance.IsUIOpened(UIType.NewResult) && !Classic.IsEnding);
            game.Run(seconds: 3);
            if (games == 10)
                (nodes, memory) = Measure();
        }
        var (nodesAtLast, memoryAtLast) = Measure();
        Assert.InRange(nodesAtLast, 0, nodes);
        Assert.InRange(memoryAtLast, 0, memory + 1_000_000);
    }

    void ClearALineAndGetStuck()
    {
        SetBoard([101, 101, 101], "XXXXXXXXX.");
        game.Player.Put(0, new(0, 9));
        game.Run(seconds: 1);
        SetBoard([101, 119, 119, 119], stripes);
        game.Player.Put(0, new(0, 1));
    }

    (int, long) Measure()
    {
        SetBoard([101, 101, 101]); // instead of whichever pieces were dealt
        var nodes = new List<Node>();
        game.App.Root.FindAll(nodes); // hidden ones too

        // The pool keeps views of whichever pieces were dealt, but of one piece no more than the tray can show.
        var pool = nodes.Single(static node => node.Name == nameof(BlockPool));
        Assert.All(
            pool.Children.CountBy(static view => view.Children[0].Name),
            static same => Assert.InRange(same.Value, 1, 4)
        );
        var pooled = new List<Node>();
        pool.FindAll(pooled);
        return (nodes.Count - pooled.Count, GC.GetTotalMemory(forceFullCollection: true));
    }
}
