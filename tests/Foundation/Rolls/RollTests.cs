/*
 * Checks weighted draws through both entry points, pairs and records, which must agree on the same
 * shares, and the shuffle of a list. Shares does the counting for either, given a function that
 * draws one index.
 */
using Game.Foundation.Rolls;

namespace Tests.Foundation.Rolls;

public sealed class RollTests : RunningGame
{
    [Theory]
    [InlineData("2 3 5", "30 30 40")]
    [InlineData("1 1", "100 0")]
    [InlineData("0 4", "25 75")]
    [InlineData("0 0", "100 0")]
    public void Weights_give_the_shares_that_the_tables_count_on(string weights, string shares)
    {
        // In a pair, x is the id and y the weight.
        var pairs = weights.Split(' ').Select((w, i) => new IntVector2(i, int.Parse(w))).ToList();
        var records = pairs.ConvertAll(pair => new RollData<int> { Id = pair.x, Weight = pair.y });
        Assert.Equal(shares, Shares(pairs.Count, () => IntVector2Roll.Roll(pairs).x));
        // A failed draw gives -1, which is no valid index, so Shares would throw.
        Assert.Equal(shares, Shares(pairs.Count, () => IntVector2Roll.RollData(records, out var id) ? id : -1));
    }

    /// <summary>Per cent, to the nearest five.</summary>
    static string Shares(int choices, Func<int> draw)
    {
        var drawn = new int[choices];
        for (var n = 0; n < 20000; n++)
            drawn[draw()]++;
        // A thousand draws are five per cent: 6100 hits give 6.1, rounded to 6, hence 30. The
        // rounding hides chance.
        return string.Join(' ', drawn.Select(times => 5 * Math.Round(times / 1000.0)));
    }

    [Fact]
    public void Nothing_to_draw_from_gives_nothing()
    {
        // An empty list gives the pair (0, 0), which looks like a draw of id 0. The other method
        // tells them apart by its result.
        Assert.Equal(default, IntVector2Roll.Roll([]));
        Assert.False(IntVector2Roll.RollData<int>([], out _));
    }

    [Fact]
    public void Shuffling_keeps_every_element()
    {
        var cards = Enumerable.Range(0, 52).ToList();
        // The list is shuffled in place and returned for chaining.
        Assert.Same(cards, cards.Shuffle());
        Assert.NotEqual(Enumerable.Range(0, 52), cards);
        Assert.Equal(Enumerable.Range(0, 52), cards.Order());
    }
}
