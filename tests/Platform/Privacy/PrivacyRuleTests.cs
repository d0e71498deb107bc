/*
 * Checks which countries make the game ask for consent and that the first decision holds after a
 * restart with another country.
 */
using Game.Platform.Privacy;

namespace Tests.Platform.Privacy;

public sealed class PrivacyRuleTests : RunningGame
{
    bool Asks(string? country)
    {
        var asked = false;
        // The result is read straight after this call, so the check has to decide without waiting
        // for a frame.
        App.Root.Run(PrivacyPolicyManager.CheckCustomPolicy(country, () => asked = true));
        return asked;
    }

    [Theory]
    [InlineData("DE", false, true, true)]
    [InlineData("BR", false, true, true)]
    [InlineData("JP", false, false, false)]
    [InlineData("US", false, false, false)]
    [InlineData("US", true, true, true)]
    [InlineData("", false, false, true)]
    [InlineData(null, false, false, true)]
    public void The_first_known_country_decides_for_good(
        string? country,
        bool serverSaidAsk,
        bool asks,
        bool asksLaterInFrance
    )
    {
        PrivacyPolicyManager.NeedShowByNetwork = serverSaidAsk;
        Assert.Equal(asks, Asks(country));
        Restart();
        // France would ask by itself. Japan's earlier "no" suppresses that, while an empty or null
        // country settles nothing and leaves the decision to France.
        Assert.Equal(asksLaterInFrance, Asks("FR"));
    }
}
