/*
 * Checks that weighted draws give the expected shares, and that shuffling loses nothing.
 */
using Game.Foundation.Rolls;
using Game.Foundation.Tools;

namespace Tests.Foundation;

public sealed class RollTests : RunningGame
{
    [Theory]
    [InlineData("2 3 5", "30 30 40")]
    [InlineData("1 1", "100 0")]
    [InlineData("0 4", "25 75")]
    [InlineData("0 0", "100 0")]
    public void Weights_give_the_shares_that_the_tables_count_on(string weights, string shares)
    {
        // The expected shares give the first choice one unit more than its weight and the last one
        // less: 2 3 5 becomes 3 3 4 of 10, and 0 4 becomes 1 3 of 4.
        var choices = weights.Split(' ').Select((w, i) => new RollData<int> { Id = i, Weight = int.Parse(w) }).ToList();
        var drawn = new int[choices.Count];
        for (var n = 0; n < 20000; n++)
        {
            Assert.True(IntVector2Roll.RollData(choices, out var id));
            drawn[id]++;
        }
        // Of 20000 draws, 200 are one per cent. The margin of 1.5 points absorbs chance.
        Assert.All(drawn.Zip(shares.Split(' ').Select(int.Parse)), pair => Assert.Equal(pair.Second, pair.First / 200.0, 1.5));
        Assert.False(IntVector2Roll.RollData<int>([], out _));
    }

    [Fact]
    public void Shuffling_keeps_every_card()
    {
        var cards = Enumerable.Range(0, 52).ToList();
        Assert.Same(cards, cards.Shuffle());
        Assert.NotEqual(Enumerable.Range(0, 52), cards);
        Assert.Equal(Enumerable.Range(0, 52), cards.Order());
    }
}
