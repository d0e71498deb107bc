using Dev.Monkeys;

namespace Tests.Monkeys;

public sealed class MonkeyTests
{
    /// <summary>Odd seeds begin with a network, and multiples of four have no ads.</summary>
    [Theory]
    [InlineData("fresh", 2)]
    [InlineData("garden", 4)]
    [InlineData("day-10", 1)]
    [InlineData("day-16", 3)]
    [InlineData("battle", 2)]
    public void Random_input_breaks_nothing_and_a_way_leads_home(string player, int seed)
    {
        using var monkey = new Monkey(StartingPoint.Players.Single(start => start.Name == player), seed);
        if (monkey.Play(count: 100) is { } fault)
            Assert.Fail($"{fault}\nAfter:\n{string.Join('\n', monkey.Trail.TakeLast(20))}");
    }
}
