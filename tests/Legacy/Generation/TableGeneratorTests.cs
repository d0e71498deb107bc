/*
 * Checks which sets of pieces the table driven generators deal. Wired gives a generator the
 * configuration tables and an Analysis, which replaces the study of a real board by a rule on
 * piece ids, so that a test knows beforehand which pieces fit and how many lines they clear. Board
 * describes the board by its counts alone. As dealing is random, the tests draw many sets and
 * check what must hold for them.
 */
using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Rules;
using Game.Legacy.Generation;
using static Game.Board.Generation.BlockGenerateDefine;

namespace Tests.Legacy.Generation;

public sealed class TableGeneratorTests : RunningGame
{
    /// <summary>An analysis in which the last digit of a piece's id says how it fits.</summary>
    sealed class Analysis(List<BlockConfig> pieces) : IBlockStateHandler
    {
        /// <summary>
        /// Gives -1 for a piece that does not fit, otherwise the most lines that it clears. For
        /// example 110 gives 0 - 1 = -1, 101 gives 0, and 119 gives 9 % 5 - 1 = 3.
        /// </summary>
        public static int MostLines(int id) => id % 10 % 5 - 1;

        public bool CanPut(int blockId) => MostLines(blockId) >= 0;

        /// <summary>
        /// The filter receives the id, the most lines and the number of places, which is 1 or 0
        /// here.
        /// </summary>
        public void GetBlocks(Func<int, int, int, bool> filter, List<int> list) =>
            list.AddRange(pieces.Select(piece => piece.id).Where(id => filter(id, MostLines(id), CanPut(id) ? 1 : 0)));
    }

    static List<BlockConfig> PieceRows => [.. Config<BattleBlockConfig>.Instance.GetDataList()];

    static T Wired<T>(T generator, List<BlockConfig> pieces)
        where T : BaseBlockGenerator
    {
        var sizes = Config<BlockTypeConfig>.Instance.GetDataList();
        generator
            .SetBlockConfig(pieces)
            .SetBlockType(sizes)
            .SetBlockTypeExtend(sizes)
            .SetBlockExtend(Config<BlockExtendConfig>.Instance.GetDataList())
            .SetHappyRate(.2f)
            .SetBlankRate(.3f)
            .SetStateHandler(new Analysis(pieces));
        // The argument is returned rather than the result of the chain, so the caller keeps the
        // type T.
        return generator;
    }

    static BlockGenerateParam Board(int filled, int level = 3) =>
        new()
        {
            FillCount = filled,
            EmptyCount = 100 - filled,
            TypeRateLevel = level,
            BlockRateLevel = level,
        };

    /// <summary>
    /// The rates are 0 or 1, which leaves nothing to chance about the kind. Aha matters at 90
    /// filled cells but not at 70, and die wins when both rates are 1.
    /// </summary>
    [Theory]
    [InlineData(10, 0, 0, LAST_GEN_TYPE_BLANK, null)]
    [InlineData(70, 1, 0, LAST_GEN_TYPE_COMMON, null)]
    [InlineData(90, 0, 0, LAST_GEN_TYPE_HAPPY, null)]
    [InlineData(90, 1, 0, LAST_GEN_TYPE_AHA, 3)]
    [InlineData(70, 0, 1, LAST_GEN_TYPE_DIE, -1)]
    [InlineData(90, 1, 1, LAST_GEN_TYPE_DIE, 3)]
    public void The_board_and_the_rule_decide_the_kind_of_set(
        int filled,
        float aha,
        float die,
        int kind,
        int? linesOfOnePiece
    )
    {
        var rule = Config<ScoreRulesConfig>.Instance.GetDataList()[1];
        (rule.aha_rate, rule.die_mode_rate, rule.blank_mode_rate) = (aha, die, 1);
        var generator = Wired(new BaseBlockGenerator(3), PieceRows).SetScoreRule([rule]);
        // The fallback piece stands in wherever no piece meets the demands.
        var sets = Enumerable
            .Range(0, 100)
            .Select(_ => generator.Gen(Board(filled)))
            .Where(set => !set.Result.Contains(FallbackPiece))
            .ToList();
        // Without this check the loop below would pass untested if each set held the fallback
        // piece.
        Assert.NotEmpty(sets);
        foreach (var set in sets)
        {
            Assert.Equal((kind, 3), (set.Type, set.Result.Length));
            if (linesOfOnePiece is { } lines)
                Assert.Contains(set.Result, id => Analysis.MostLines(id) == lines);
            if (kind == LAST_GEN_TYPE_COMMON)
                Assert.InRange(
                    set.Result.Sum(id => Pieces.Cells(id).Length),
                    ConstantsConfig.Instance.value_min,
                    ConstantsConfig.Instance.value_max
                );
        }
    }

    [Fact]
    public void A_level_without_weights_gives_single_cells() =>
        Assert.Equal([101, 101, 101], Wired(new ActivityBlockGenerator(3), PieceRows).Gen(Board(50, level: 0)).Result);

    [Fact]
    public void An_event_level_never_deals_piece_119_while_it_is_held()
    {
        var slots = new BaseSlotHandler();
        // False sorts before true, so piece 119 comes first in the list.
        var generator = Wired(new ActivityBlockGenerator(3), [.. PieceRows.OrderBy(piece => piece.id != 119)])
            .SetSlotHandler(slots);
        // Seeing 119 among 1500 pieces while the holder is empty shows that its later absence is
        // due to the holder. The generator keeps the same slots object, so the change reaches it
        // without new wiring.
        Assert.Contains(119, Dealt());
        slots.SetHolderData(new() { OrignId = 119 });
        Assert.DoesNotContain(119, Dealt());

        int[] Dealt() => [.. Enumerable.Range(0, 500).SelectMany(_ => generator.Gen(Board(50)).Result)];
    }

    [Theory]
    [InlineData(new[] { 1, 5, 6 }, 3)]
    [InlineData(new[] { 6, 1, 1 }, 2)]
    public void In_a_battle_each_die_chooses_the_weights_of_one_piece(int[] dice, int count)
    {
        // Level 1 deals only odd pieces and level 5 only even ones.
        var pieces = Config<BattleBlockConfig>.Instance.GetDataList();
        // The parity of an id now reveals which weights dealt it.
        pieces.ForEach(piece => (piece.rate_level1, piece.rate_level5) = piece.id % 2 == 1 ? (100, 0) : (0, 100));
        // The board is empty, so the blank mode is ruled out here to leave the choice to the dice.
        Config<ScoreRulesConfig>.Instance.GetDataList()[0].blank_mode_rate = 0;
        var generator = new BattleBlockGenerator();
        generator.SetBlockStateHandler(new Analysis([.. pieces]));

        var sets = generator
            .Generate(
                new()
                {
                    EmptyCount = 100,
                    PlayerCount = 50,
                    BlockConfigType = dice,
                    GenCount = count,
                }
            )
            .Result;

        Assert.Equal(50, sets.Length);
        // If all sets held the fallback, DefaultIfEmpty would supply one empty set, which fails
        // the comparison instead of passing unseen. For the dice 6, 1, 1 and a count of 2, the
        // expected pieces are even, then odd.
        Assert.All(
            sets.Where(set => !set.Contains(FallbackPiece)).DefaultIfEmpty([]),
            set => Assert.Equal(dice[..count].Select(die => die == 1), set.Select(id => id % 2 == 1))
        );
    }
}
