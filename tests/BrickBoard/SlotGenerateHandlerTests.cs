/*
 * Checks how piece sets are dealt for the brick board: what kind of set comes, which pieces it
 * holds and which collectable elements ride on them. Each test drives a SlotGenerateHandler whose
 * questions about the board go to a scripted Analyser, so the answers do not depend on a real
 * board. The config rows supply the chances, so a test first writes chances or rules there and
 * then draws. Chances of 0 and 1 make the kind of set certain, while fractional ones are measured
 * over many draws within a tolerance.
 */
using Game.BrickBoard.Generation;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Saves;
using Tests.Board;
using static Game.Board.Generation.BlockGenerateDefine;

namespace Tests.BrickBoard;

public sealed class SlotGenerateHandlerTests : RunningGame
{
    /// <summary>A brick board where the squares and bars of four clear three lines and nothing larger fits.</summary>
    sealed class Analyser : IBlockStateHandler
    {
        readonly List<BlockConfig> pieces = Config<BlockConfig>.Instance[CgVariant.Activity].GetDataList();

        public bool Fits { get; set; }

        /// <summary>
        /// A piece gets five places or none. Four cells is the limit until Fits lifts it, so with
        /// Fits set a piece of five cells has places too.
        /// </summary>
        int Places(BlockConfig piece) => Fits || piece.value <= 4 ? 5 : 0;

        /// <summary>
        /// The result is the best line count: -1 for a piece without a place, 3 for one of four
        /// cells, and 0 for anything else that fits, including large pieces once Fits is set.
        /// </summary>
        int Best(BlockConfig piece) =>
            Places(piece) == 0 ? -1
            : piece.value == 4 ? 3
            : 0;

        public void GetBlocks(Func<int, int, int, bool> filter, List<int> list) =>
            list.AddRange(
                pieces.Where(piece => filter(piece.id, Best(piece), Places(piece))).Select(piece => piece.id)
            );

        /// <summary>
        /// This answer is separate from Places: 102 can be put down whatever Fits says, and 103
        /// cannot.
        /// </summary>
        public bool CanPut(int blockId) => blockId == 102;
    }

    readonly Analyser analyser;
    readonly SlotGenerateHandler dealer;

    public SlotGenerateHandlerTests()
    {
        analyser = new();
        dealer = new();
        dealer.SetBlockStateHandler(analyser);
    }

    static int Cells(int id) => Config<BlockConfig>.Instance[CgVariant.Activity].GetData(id)!.value;

    /// <summary>
    /// The chances are written into the rows the dealer reads, so this must run before Gen. Every
    /// row gets the same values, so it does not matter which one the dealer picks.
    /// </summary>
    static void SetChances(float aha, float die, float blank)
    {
        foreach (var rule in Config<ScoreRulesConfig>.Instance[CgVariant.Activity].GetDataList())
        {
            rule.aha_rate = aha;
            rule.die_mode_rate = die;
            rule.blank_mode_rate = blank;
        }
    }

    /// <summary>
    /// The rows are read in pairs: with all chances at 1, a board filled to 30 gives a blank set
    /// but one filled to 70 gives a die set. At 30 an aha chance of 1 still ends in a common set.
    /// </summary>
    [Theory]
    [InlineData(30, 1, 1, 1, LAST_GEN_TYPE_BLANK)]
    [InlineData(30, 1, 1, 0, LAST_GEN_TYPE_DIE)]
    [InlineData(30, 1, 0, 0, LAST_GEN_TYPE_COMMON)]
    [InlineData(70, 1, 1, 1, LAST_GEN_TYPE_DIE)]
    [InlineData(70, 0, 1, 0, LAST_GEN_TYPE_DIE)]
    [InlineData(70, 1, 0, 0, LAST_GEN_TYPE_AHA)]
    [InlineData(70, 0, 0, 0, LAST_GEN_TYPE_HAPPY)]
    public void The_board_and_luck_decide_what_kind_of_set_comes(
        int filled,
        float aha,
        float die,
        float blank,
        int kind
    )
    {
        SetChances(aha, die, blank);
        var limits = ConstantsConfig.Instance;
        // The kind is fixed by the chances but the pieces are drawn, so the limits on a set are
        // tried 300 times.
        for (var i = 0; i < 300; i++)
        {
            var (type, set, fillRate) = dealer.Gen(
                new()
                {
                    Round = 1,
                    FillCount = filled,
                    EmptyCount = 100 - filled,
                }
            );
            Assert.Equal((kind, 3, filled / 100f), (type, set.Length, MathF.Round(fillRate, 3)));
            if (!set.Contains(FallbackPiece))
                Assert.InRange(set.Sum(Cells), limits.value_min, limits.value_max);
            // No large piece may be small enough for the set: then a single cell takes its place.
            if (kind == LAST_GEN_TYPE_DIE)
                Assert.Contains(set, id => Cells(id) > 4 || id == FallbackPiece);
            if (kind == LAST_GEN_TYPE_AHA)
                Assert.Contains(set, id => Cells(id) == 4);
        }
        if (kind != LAST_GEN_TYPE_DIE)
            return;
        // Once everything fits there is no piece that could make a die set, so the same chances
        // must lead to another kind.
        analyser.Fits = true;
        Assert.NotEqual(
            LAST_GEN_TYPE_DIE,
            dealer
                .Gen(
                    new()
                    {
                        Round = 1,
                        FillCount = filled,
                        EmptyCount = 100 - filled,
                    }
                )
                .Type
        );
    }

    [Fact]
    public void An_author_can_choose_the_pieces_of_a_round()
    {
        // Round 1 takes the first entry. The second holds zeros, the third has no pieces given and
        // a fourth is absent, so rounds 2 to 4 must fall back to drawing.
        dealer.SetGenList([new() { block_id = [0, 112, 0] }, new() { block_id = [0, 0, 0] }, new()]);
        var set = dealer.Gen(new() { Round = 1, EmptyCount = 100 });
        Assert.Equal(LAST_GEN_TYPE_DESIGN, set.Type);
        // Sorting leaves open which slot the chosen piece lands in; the zeros stay empty slots.
        Assert.Equal([0, 0, 112], set.Result.Order());
        for (var round = 2; round <= 4; round++)
            Assert.NotEqual(LAST_GEN_TYPE_DESIGN, dealer.Gen(new() { Round = round, EmptyCount = 100 }).Type);
    }

    [Theory]
    [InlineData(1, .2f, 2, .5)] // as the row says
    [InlineData(1, .2f, 3, .75)] // lost three times
    [InlineData(1, 7, 0, .25)] // beyond the end is the end
    [InlineData(2, .2f, 9, 0)]
    public void A_set_carries_something_to_collect_as_often_as_the_level_says(
        int difficulty,
        float progress,
        int fails,
        double share
    )
    {
        // Difficulty 1 is split at progress .5 with rates .5 and .25. With three losses the first
        // rate is multiplied by 1.5, giving .75, while two losses leave it at .5. A rate of 0
        // stays 0 after nine losses, since 0 times 5 is 0.
        TestTables.Set(Rule(1, 1, 0, .5f, .5f, 1.5f), Rule(2, 1, .5f, 1, .25f, 1), Rule(3, 2, 0, 1, 0, 5));
        var level = new SlotGenerateHandler();
        level.SetBlockStateHandler(analyser);
        level.SetActivityDifficulty(difficulty);
        var game = new ActivityGameData
        {
            FailTimes = fails,
            Collections =
            [
                new()
                {
                    Id = 8,
                    Collected = 5,
                    NeedCount = 5,
                },
                new()
                {
                    Id = 7,
                    Collected = 0,
                    NeedCount = 5,
                },
            ],
        };
        // Index 0 counts element 7, of which nothing is collected yet, and index 1 counts element
        // 8, whose goal is met. Another id would fall outside the array and fail the test.
        int[] carried = [0, 0];
        for (var i = 0; i < 20000; i++)
        {
            if (!level.GenElement([0, 103, 102], progress, game, out var elements))
                continue;
            Assert.Equal([0, 0], elements[..2]); // only the last piece can be put anywhere
            carried[elements[2] - 7]++;
        }
        // With 20000 draws the share strays far less than .02 by chance. The split between the
        // elements is checked only if something was carried, as it would otherwise divide by zero.
        Assert.Equal(share, carried.Sum() / 20000.0, .02);
        if (share > 0)
            Assert.Equal(.74, (double)carried[0] / carried.Sum(), .02);
    }

    [Fact]
    public void A_level_of_unknown_difficulty_is_reported_and_gets_the_first_rule()
    {
        dealer.SetActivityDifficulty(77);
        Assert.Equal(1, dealer.GetConfig(1).id);
        Assert.Equal(["can't find activity block rule config:77"], TakeErrors());
    }

    static ActivityBlockRuleConfig Rule(int id, int difficulty, float min, float max, float target, float easier) =>
        new()
        {
            id = id,
            difficult = difficulty,
            min = min,
            max = max,
            target_rate = target,
            easy_target_rate = easier,
            aha_rate = 0,
            type_rate_level = 1,
            block_rate_level = 1,
        };
}
