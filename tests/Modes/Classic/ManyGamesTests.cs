using Game.Modes.Results;

namespace Tests.Modes.Classic;

/// <summary>These tests measure the memory of the whole process, so no other test may run beside them.</summary>
[CollectionDefinition(nameof(ManyGamesTests), DisableParallelization = true)]
[Collection(nameof(ManyGamesTests))]
public sealed class ManyGamesTests : PlayedGame
{
    /// <summary>Plays through the real screens, from the first piece to the result and on to the next game.</summary>
    [Fact]
    public void Fifty_games_leave_nothing_behind()
    {
        var nodes = 0;
        long memory = 0;
        for (var games = 1; games <= 50; games++)
        {
            while (game.Player.PlayBestMove()) { }
            game.RunUntil(static () => UIManager.Instance.IsUIOpened(UIType.NewResult));
            game.Run(seconds: 8);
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

    (int, long) Measure() => (game.All<Node>().Count, GC.GetTotalMemory(forceFullCollection: true));
}
