/*
 * Turns a list of fixed curves into validation rules for the simulated leaderboards. All joins the
 * rules on strict fall and on the shared leaders with those that RulesOf makes from each curve.
 * The monthly board has no fixed points among its first twelve places, because they are tied to
 * the weekly scores instead.
 */
using Game.Foundation.Config.Tables;

namespace ContentBuilder.Tables;

/// <summary>The curves that the simulated leaderboards follow. Scores between their fixed points are free.</summary>
static class DummyScoreRules
{
    /// <summary>The weekly and the monthly board begin with the same players.</summary>
    const int SharedLeaders = 12;

    /// <param name="FirstBelow">Where the scores first fall below a round number.</param>
    sealed record Curve(int Id, int Length, (int Position, int Score)[] Points, (int Position, int Score)[] FirstBelow);

    // csharpier-ignore
    static readonly Curve[] curves =
    [
        new(DummyScoresConfig.AllTime, 500,
            Points: [(0, 53622), (1, 30879), (2, 22491), (5, 10878), (10, 7819), (19, 5000), (20, 4977), (126, 3000),
                (127, 2982), (249, 1409), (449, 99), (469, 40), (499, 10)],
            FirstBelow: [(70, 4000), (196, 2000), (300, 1000), (362, 500)]),
        new(DummyScoresConfig.Week, 600,
            Points: [(0, 10020), (1, 8965), (2, 7004), (6, 5304), (7, 4983), (9, 4239), (10, 4000), (20, 3498),
                (249, 1001), (599, 10)],
            FirstBelow: [(90, 2000), (250, 1000), (451, 500), (580, 100)]),
        new(DummyScoresConfig.MonthAndYear, 540,
            Points: [(20, 3657), (539, 10)],
            FirstBelow: [(120, 2000), (260, 1000), (431, 500), (530, 100)]),
    ];

    public static Rule[] All =>
        [
            Rule.Each<DummyScoresConfig>(
                "Scores must fall strictly",
                row => row.scores.Zip(row.scores.Skip(1)).All(pair => pair.First > pair.Second)
            ),
            Rule.All<DummyScoresConfig>(
                $"There must be three boards, and the last two must share their first {SharedLeaders} scores",
                (rows, _) =>
                    rows is [{ id: 1 }, { id: 2 } week, { id: 3 } month]
                    && week.scores.Take(SharedLeaders).SequenceEqual(month.scores.Take(SharedLeaders))
            ),
            .. curves.SelectMany(RulesOf),
        ];

    static IEnumerable<Rule> RulesOf(Curve curve)
    {
        yield return Require($"This board must have {curve.Length} scores", scores => scores.Length == curve.Length);
        // A board that is too short gives 0 here, which equals no fixed score, so the rule is
        // broken. An index past the end would throw an exception that Rule does not catch.
        foreach (var (position, score) in curve.Points)
            yield return Require(
                $"Position {position} must hold {score}",
                scores => scores.ElementAtOrDefault(position) == score
            );
        // This pins both sides of the limit: with (70, 4000), positions 0 to 69 hold 4000 or more
        // and position 70 holds less. If no score is below the limit, FindIndex gives -1 and the
        // rule is broken.
        foreach (var (position, limit) in curve.FirstBelow)
            yield return Require(
                $"Position {position} must be the first below {limit}",
                scores => Array.FindIndex(scores, score => score < limit) == position
            );

        // Rows of other boards pass, so a missing board is noticed by the rule in All that asks
        // for three.
        Rule Require(string message, Func<int[], bool> holds) =>
            Rule.Each<DummyScoresConfig>(message, row => row.id != curve.Id || holds(row.scores));
    }
}
