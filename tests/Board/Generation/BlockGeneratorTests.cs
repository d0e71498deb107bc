/*
 * Checks the sets of pieces the generator deals, through a RulesOnlyGame that has the grid,
 * scores, slots and solver but no screen. A test first changes the configuration tables, then
 * builds the game, sets up the board or scores, calls Deal and reads the piece ids with Offered.
 * Deal returns the kind of set it chose, and that decides which rules the set must meet. Where
 * chance plays a part, the tests use fixed seeds, overwhelming weights or bounds wide enough for a
 * few exceptions.
 */
using Dev.Balance;
using static Game.Board.Generation.BlockGenerateDefine;

namespace Tests.Board.Generation;

public sealed class BlockGeneratorTests : RunningGame
{
    static int[] Offered(RulesOnlyGame game) => Array.ConvertAll(game.Slots.Slots, slot => slot.BlockId);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_deal_follows_the_tables(bool hard)
    {
        var limits = ConstantsConfig.Instance;
        ScoreRulesConfig[] rules =
        [
            .. Config<ScoreRulesConfig>.Instance[CgVariant.AhaPlus].GetDataList(),
            .. Config<HellScoreRulesConfig>.Instance.GetDataList(),
        ];
        // In the shipped order, a pair with a piece that fits nowhere comes only once in thousands of sets.
        foreach (var rule in rules)
            (rule.aha_basic, rule.aha_plus1_1, rule.aha_plus1_2) = rule.id % 2 == 0 ? (3, 2, 1) : (1, 2, 3);
        var game = new RulesOnlyGame(hard);
        var pieces = game.Solver.GetUsingBlockId().ToHashSet();
        // A fixed seed gives the same boards and scores in each run, so a failure can be repeated.
        var chance = new Random(3);
        var seen = new SortedSet<int>();
        for (var i = 0; i < 5000; i++)
        {
            game.Grid.SetGridData(TestBoards.Random(chance));
            game.Scores.CurScore = chance.Next(6000);
            game.Scores.PrevBestScore = chance.Next(6000);
            // Board, score and best score change with each round, but game and its slots live on,
            // so a deal may also depend on the ones before it.
            var kind = game.Deal(fast: chance.Next(2) == 0);
            seen.Add(kind);

            var set = Offered(game);
            var cells = set.Sum(id => game.Solver.GetConfigById(id).value);
            // Pieces of the set that can be placed on the board as it was when they were dealt.
            var fits = Array.FindAll(set, game.Solver.IsPossibleFill);
            Assert.True(pieces.IsSupersetOf(set));
            // The limits do not hold for a piece that fits nowhere beside a pair, nor for hard mode's match of the second piece.
            var free =
                kind == LAST_GEN_TYPE_AHA_PLUS_1_2
                || hard && kind is not (LAST_GEN_TYPE_BLANK or LAST_GEN_TYPE_BLANK_AHA or LAST_GEN_TYPE_DIE);
            // The fallback piece lifts the limits too. For the rest the cells of the whole set
            // must add up to between value_min and value_max.
            if (!free && !set.Contains(FallbackPiece))
                Assert.InRange(cells, limits.value_min, limits.value_max);

            // The two blank kinds are only for boards filled up to blank_mode. The other special
            // kinds need a full board, with at most happy_mode of it free. Common and die sets may
            // come on any board.
            if (kind is LAST_GEN_TYPE_BLANK or LAST_GEN_TYPE_BLANK_AHA)
                Assert.True(game.Grid.FillRate() <= limits.blank_mode);
            else if (kind is not (LAST_GEN_TYPE_COMMON or LAST_GEN_TYPE_DIE))
                Assert.True(1 - game.Grid.FillRate() <= limits.happy_mode);
            // One piece of the set that completes a combo is enough.
            if (kind == LAST_GEN_TYPE_AHA)
                Assert.Contains(set, game.Solver.GetComboBlockList().Contains);
            // In these two kinds at least one of the three pieces must have no place on the board.
            if (kind is LAST_GEN_TYPE_DIE or LAST_GEN_TYPE_AHA_PLUS_1_2)
                Assert.True(fits.Length < 3);
            // The set must hold both pieces of some pair listed for a plus combo that the solver
            // sees on this board.
            if (kind is LAST_GEN_TYPE_AHA_PLUS_1_1 or LAST_GEN_TYPE_AHA_PLUS_1_2)
                Assert.Contains(
                    game.Solver.GetAhaPlusComboBlockList(),
                    id =>
                        Config<BlockAhaPlus>.Instance.GetData(id)!.GetBlockId().Any(pair => Holds(set, pair.a, pair.b))
                );
        }
        // Without this the checks above could pass because a kind never came up. The set is
        // sorted, so the kinds are compared in rising order.
        Assert.Equal([0, 1, 2, 4, 5, 7, 8, 9], seen);

        // A pair of equal pieces needs two copies in the set, which Contains alone would not show.
        static bool Holds(int[] set, int a, int b) =>
            a == b ? set.Count(id => id == a) > 1 : set.Contains(a) && set.Contains(b);
    }

    [Fact]
    public void The_same_seed_deals_the_same_pieces()
    {
        var first = Deals();
        // The restart takes the generator back to its beginning. Without it the second 50 deals
        // would carry on from the first.
        Restart();
        Assert.Equal(first, Deals());

        static int[] Deals()
        {
            var game = new RulesOnlyGame(hard: false);
            return
            [
                .. Enumerable
                    .Range(0, 50)
                    .SelectMany(_ =>
                    {
                        game.Deal();
                        return Offered(game);
                    }),
            ];
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_revived_player_gets_three_single_cells(bool hard)
    {
        var game = new RulesOnlyGame(hard);
        // The revival is asked for outright, so the kind is certain whatever the tables say, and
        // the answer is the same in both modes.
        Assert.Equal(LAST_GEN_TYPE_RETIVAL, game.Deal(revival: true));
        Assert.Equal([101, 101, 101], Offered(game));
    }

    /// <summary>
    /// The level comes from the score divided by the best one, where a best below 100 counts as 100
    /// and one above 1000 as 1000. So 49 against 0 is .49 and level 1, 50 is .5 and level 2, 1000
    /// against 5000 is 1 and level 3, and 400 against 200 is 2 and level 4. At 3, past the last
    /// band, it is level 1 again.
    /// </summary>
    [Theory]
    [InlineData(0, 5000, 1)]
    [InlineData(49, 0, 1)]
    [InlineData(50, 0, 2)] // a band ends before its upper end
    [InlineData(200, 200, 3)]
    [InlineData(1000, 5000, 3)] // however good the best score, the generator counts no more than a thousand of it
    [InlineData(400, 200, 4)]
    [InlineData(600, 200, 1)] // beyond all bands
    public void The_score_against_the_best_one_decides_the_rate_level(int score, int best, int level)
    {
        ConstantsConfig.Instance.virgin_best = 100;
        ConstantsConfig.Instance.max_best = 1000;
        // The bands join without a gap, and a shared edge belongs to the upper band.
        SetRules(0, (-1, .5f, 1), (.5f, 1, 2), (1, 2, 3), (2, 3, 4));
        // At each level, pieces of that many cells only.
        TestTables.Set<BlockTypeConfig>([
            .. Enumerable
                .Range(1, 4)
                .Select(size => new BlockTypeConfig
                {
                    id = size,
                    value = size,
                    rate_level1 = At(size, 1),
                    rate_level2 = At(size, 2),
                    rate_level3 = At(size, 3),
                    rate_level4 = At(size, 4),
                    rate_level5 = 0,
                }),
        ]);
        // Piece 101 has one cell, 102 two in a row, and so on, so the id of a dealt piece tells
        // the level that was used.
        TestTables.Set([
            .. Enumerable
                .Range(1, 4)
                .Select(size =>
                    TestTables.Piece(100 + size, string.Join(',', Enumerable.Range(0, size).Select(x => $"{x}:0")))
                ),
        ]);
        var game = new RulesOnlyGame(hard: false);
        game.Scores.CurScore = score;
        game.Scores.PrevBestScore = best;
        game.Deal();
        // The third piece may have to make up for the size of the others.
        Assert.InRange(Offered(game).Count(id => id == 100 + level), 2, 3);

        // A piece weighs a million at its own level and nothing at the others, so a wrong level
        // would show at once.
        static int At(int size, int level) => size == level ? 1_000_000 : 0;
    }

    [Theory]
    [InlineData(0)] // an ordinary set
    [InlineData(1)] // one for a roomy board
    public void What_the_player_has_already_comes_less_often(float roomy)
    {
        SetRules(roomy, (-1, -1, 1));
        // A row, a column and a corner, all of three cells, so that size favours none of them.
        string[] shapes = ["0:0,1:0,2:0", "0:0,0:1,0:2", "0:0,1:0,0:1"];
        // Each piece weighs just as much as the table's avoid_repetition_block, which makes the
        // effect of having a piece already as plain as possible.
        var weight = ConstantsConfig.Instance.avoid_repetition_block;
        TestTables.Set([
            .. shapes.Select(
                (shape, i) =>
                {
                    var piece = TestTables.Piece(104 + i, shape);
                    piece.rate_level1 = weight;
                    return piece;
                }
            ),
        ]);
        // The same three ids and weights in this table too, so that the roomy case has the same
        // choice as the ordinary one.
        TestTables.Set([
            .. shapes.Select(
                (_, i) =>
                    new BlockExtendConfig
                    {
                        id = 104 + i,
                        rate_level1 = weight,
                        rate_level2 = 0,
                        rate_level3 = 0,
                        rate_level4 = 0,
                        rate_level5 = 0,
                    }
            ),
        ]);
        var game = new RulesOnlyGame(hard: false);

        // Three even and independent draws from three pieces would all differ in only 6 of 27
        // cases, about 22 in 100, so 85 shows that a piece already in the set is held back.
        Assert.InRange(Count(set => set.Distinct().Count() == 3), 85, 100);
        // 106 now lies in the holder and must be held back as well. Even draws would miss it in
        // only 8 of 27 sets, about 30 in 100.
        game.Slots.UpdateHolder(106, 106, 0);
        Assert.InRange(Count(set => !set.Contains(106)), 85, 100);

        int Count(Predicate<int[]> test) =>
            Enumerable
                .Range(0, 100)
                .Count(_ =>
                {
                    // Makes sure that the case tests the kind of set it is meant for: roomy 0 must
                    // give common sets only, and 1 blank ones only.
                    Assert.Equal(roomy == 0 ? LAST_GEN_TYPE_COMMON : LAST_GEN_TYPE_BLANK, game.Deal());
                    return test(Offered(game));
                });
    }

    [Fact]
    public void Hard_mode_likes_to_deal_a_match_of_the_second_piece_if_it_fits()
    {
        const int match = 145;
        // Each piece has 145 as its one match, with a huge weight, so whichever piece comes
        // second, 145 should follow if it can be placed.
        TestTables.Set([
            .. Config<HellBlockConfig>
                .Instance.GetDataList()
                .ConvertAll(row => new HellMatchConfig
                {
                    id = row.id,
                    matchs = [match],
                    weights = [100_000_000],
                }),
        ]);
        var game = new RulesOnlyGame(hard: true);
        var chance = new Random(5);
        var fitted = 0;
        for (var i = 0; i < 500; i++)
        {
            game.Grid.SetGridData(TestBoards.Random(chance));
            // Only these kinds are checked for the match; deals of another kind are passed over.
            if (game.Deal() is not (LAST_GEN_TYPE_HAPPY or LAST_GEN_TYPE_AHA or LAST_GEN_TYPE_AHA_PLUS_1_1))
                continue;
            // The match is promised only if it fits, so boards without room for 145 prove nothing.
            if (!game.Solver.IsPossibleFill(match))
                continue;
            fitted++;
            Assert.Contains(match, Offered(game));
        }
        // Guards against a loop that skips nearly everything: more than 50 of the 500 deals must
        // really have been checked.
        Assert.True(fitted > 50);
    }

    /// <summary>Nothing but ordinary sets, and sets for roomy boards.</summary>
    static void SetRules(float roomy, params (float min, float max, int level)[] bands)
    {
        // The list is emptied and filled in place, which works only because GetDataList hands out
        // the table's own list.
        var rules = Config<ScoreRulesConfig>.Instance[CgVariant.AhaPlus].GetDataList();
        rules.Clear();
        // Every special rate but blank_mode_rate is 0, so roomy alone decides between ordinary
        // sets at 0 and blank ones at 1. A band's level serves for both the type and the block
        // rates.
        rules.AddRange(
            bands.Select(
                (band, i) =>
                    new ScoreRulesConfig
                    {
                        id = i + 1,
                        min = band.min,
                        max = band.max,
                        type_rate_level = band.level,
                        block_rate_level = band.level,
                        blank_mode_rate = roomy,
                        aha_rate = 0,
                        die_mode_rate = 0,
                        fast_die_mode_rate = 0,
                        aha_basic = 0,
                        aha_plus1_1 = 0,
                        aha_plus1_2 = 0,
                        aha_plus2_1 = 0,
                        aha_plus2_2 = 0,
                    }
            )
        );
        // The rows of this variant keep their bands and lose only their aha_rate, which could
        // otherwise still bring in combo sets.
        foreach (var rule in Config<ScoreRulesConfig>.Instance[CgVariant.BlankModeEnable].GetDataList())
            rule.aha_rate = 0;
    }
}
