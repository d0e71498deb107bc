/*
 * Feeds short catalogue texts to EventCatalogue and compares the faults it finds, written as line
 * and text, and the member names it makes from vocabulary words. Each text in Wrong breaks one
 * rule and must give exactly one fault.
 */
using Generators;

namespace Tests.Analytics;

public sealed class CatalogueTests
{
    /// <summary>
    /// Pads to 41 characters, one more than the 40 allowed.
    /// </summary>
    static string Longer(string name) => name.PadRight(41, 'x');

    /// <summary>
    /// Lines count from 0, so a fault in the second line reads "1:". The keys k10 to k35 are 26,
    /// one above the limit of 25.
    /// </summary>
    public static TheoryData<string, string> Wrong =>
        new()
        {
            { "won score#\nwon level", "1: won is listed twice" },
            { "won score# level score", "0: won has score twice" },
            { Longer("won"), $"0: {Longer("won")} is longer than 40 characters" },
            { "won " + Longer("score") + "#", $"0: {Longer("score")} is longer than 40 characters" },
            {
                "won" + string.Concat(Enumerable.Range(10, 26).Select(static n => " k" + n)),
                "0: won has more than 25 keys"
            },
            { "won score#\n    level: easy", "1: There is no key level above that waits for a vocabulary" },
            { "won level\n    level: easy hard easy", "1: level has the word easy twice" },
            { "won level#\n    level: 1 two", "1: level is a number and two is not" },
        };

    [Theory]
    [MemberData(nameof(Wrong))]
    public void What_the_receivers_would_refuse_is_refused_when_the_game_is_built(string text, string fault) =>
        Assert.Equal([fault], new EventCatalogue(text).Faults.Select(static f => $"{f.line}: {f.text}"));

    [Fact]
    public void Words_become_members()
    {
        // A member is the key and the word joined in capitals: -1 gives LevelMinus1, underscores
        // vanish as in From31, and a name after = replaces the word, so odd=OwnName gives
        // FromOwnName.
        var words = new EventCatalogue(
            "won level# from\n    level: 1 -1\n    from: aha_plus1_1 mainPage_x 3_1 odd=OwnName"
        )
            .Events[0]
            .Keys.SelectMany(static k => k.Words!);
        Assert.Equal(
            ["Level1", "LevelMinus1", "FromAhaPlus11", "FromMainPageX", "From31", "FromOwnName"],
            words.Select(static w => w.member)
        );
    }
}
