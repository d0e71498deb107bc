/*
 * Collects the validation rules for the game's tables, grouped by subject, for TableBuilder to
 * check before anything is encoded. Most are built with the factories of Rule and look at single
 * rows, neighbouring rows, a whole table or references between tables. CoversAllScores and
 * IsClockwiseChain hold the checks that are too long for a lambda. Where a rule looks up a row
 * that may be missing, it often passes, because a References rule beside it already reports the
 * gap.
 */
using Game.Foundation.Config;
using Game.Foundation.Config.Tables;
using static ContentBuilder.Tables.Rule;

namespace ContentBuilder.Tables;

/// <summary>What the game takes for granted in its tables. Every build checks these rules.</summary>
static class TableRules
{
    /// <summary>
    /// Public because GuideWalkthrough looks up its pieces here too. These paths have the form of
    /// Table.Path: no extension, and forward slashes.
    /// </summary>
    public const string Shapes = "GameConfig/block";
    const string Chains = "GameConfig/block_rotate_chains";
    const string Boxes = "GameConfig/box_item";

    /// <summary>
    /// Each access builds the rules anew. A new group has no effect until it is added here.
    /// </summary>
    public static Rule[] All =>
        [.. Ids, .. Pieces, .. Dealing, .. Puzzles, .. Gifts, .. GuidesAndMessages, .. Bricks, .. DummyScoreRules.All];

    /// <summary>
    /// UniqueIds also rejects ids of 0 or less. The last two row types have rules of their own, the
    /// slogans because their id is a member with another name, Id.
    /// </summary>
    static Rule[] Ids =>
        [
            UniqueIds<TableVO>(row => row.id),
            UniqueIds<PuzzleConfig.PuzzleConfigData>(row => row.id),
            UniqueIds<SloganStartGameConfigData>(row => row.Id),
        ];

    /// <summary>
    /// These rules keep the piece tables in step. The next piece is chain[1 % Count], so a chain of
    /// one points to itself and a longer one to its second piece. Shapes are compared as text:
    /// "0:0,1:0" and "1:0,0:0" cover the same cells but count as different. A shape may have cells
    /// left of 0:0, but none above it. The exact type test on BlockConfig leaves out rows of
    /// derived classes, and a piece size needs exactly one BlockTypeConfig row, while rows for
    /// unused sizes are allowed.
    /// </summary>
    static Rule[] Pieces =>
        [
            // Piece 101 is dealt when nothing else can be.
            All<BlockConfig>(
                "Piece 101 is missing, or not the single cell",
                (rows, _) => Array.Exists(rows, row => row is { id: 101, shape: "0:0" })
            ),
            Each<BlockShapeConfig>(
                "A shape must have the cell 0:0, and none above it",
                row => row.GetShape().Contains((0, 0)) && row.GetShape().All(cell => cell.y >= 0)
            ),
            Each<BlockShapeConfig>(
                "block_rotate must be the next piece in the turn chain",
                (row, all) =>
                    !all.Has(Chains, row.id)
                    || all.Row<BlockRotateChainConfig>(Chains, row.id).chain is var chain
                        && row.block_rotate == chain[1 % chain.Count]
            ),
            Each<BlockRotateChainConfig>(
                "A turn chain must have 1, 2 or 4 pieces and begin with its own",
                row => row.chain.Count is 1 or 2 or 4 && row.chain[0] == row.id
            ),
            Each<BlockRotateChainConfig>(
                "Each piece of a turn chain must be the one before it, turned clockwise",
                IsClockwiseChain
            ),
            References<BlockShapeConfig>(Chains, row => [row.id]),
            References<BlockRotateChainConfig>(Shapes, row => row.chain),
            References<BlockConfig>(Shapes, row => [row.id]),
            Each<BlockConfig>(
                "The shape is not that of " + Shapes,
                (row, all) => !all.Has(Shapes, row.id) || all.Row<BlockShapeConfig>(Shapes, row.id).shape == row.shape
            ),
            Each<BlockConfig>("The value is not the number of cells", row => row.GetShape().Length == row.value),
            References<NormalBlockConfig>("GameConfig/block_extend", row => [row.id]),
            References<BattleBlockConfig>("GameConfig/block_extend", row => [row.id]),
            References<HellBlockConfig>("GameConfig/block_extend_cheat_hell", row => [row.id]),
            References<BlockConfig>(
                "GameConfig/Zarelune/block_extend",
                row => row.GetType() == typeof(BlockConfig) ? [row.id] : []
            ),
            References<BlockAhaPlus>(
                Shapes,
                row => [row.id, .. row.GetBlockId().SelectMany(pair => (int[])[pair.a, pair.b])]
            ),
            All<BlockTypeConfig>(
                "Every size of a piece must have one row",
                (rows, all) =>
                    all.Rows<BlockConfig>()
                        .Select(piece => piece.value)
                        .Distinct()
                        .All(value => rows.Count(row => row.value == value) == 1)
            ),
            References<HellMatchConfig>(Shapes, row => [row.id, .. row.matchs]),
            Each<HellMatchConfig>("Every match must have its weight", row => row.matchs.Length == row.weights.Length),
        ];

    /// <summary>
    /// Score bands are checked in the order of their rows, so moving a row can break the rule even
    /// if its numbers stay the same. BlockStarRulesConfig is converted to float only to share
    /// CoversAllScores.
    /// </summary>
    static Rule[] Dealing =>
        [
            Each<ScoreRulesConfig>(
                "Rate levels must be 1 to 5",
                row => row is { type_rate_level: >= 1 and <= 5, block_rate_level: >= 1 and <= 5 }
            ),
            Each<ActivityBlockRuleConfig>(
                "Rate levels must be 1 to 5",
                row => row is { type_rate_level: >= 1 and <= 5, block_rate_level: >= 1 and <= 5 }
            ),
            All<ScoreRulesConfig>(
                "The bands have a gap, or do not reach from 0 to an open end",
                (rows, _) => CoversAllScores(rows.Select(row => (row.min, row.max)))
            ),
            All<BlockStarRulesConfig>(
                "The bands have a gap, or do not reach from 0 to an open end",
                (rows, _) => CoversAllScores(rows.Select(row => ((float)row.min, (float)row.max)))
            ),
            Each<ConstantsConfigData>(
                "virgin_best must be 1 or more, and not above max_best",
                row => row.virgin_best >= 1 && row.virgin_best <= row.max_best
            ),
            Each<ConstantsConfigData>("value_min must not be above value_max", row => row.value_min <= row.value_max),
        ];

    /// <summary>
    /// The four trigger lists have one entry for each step up to challeng_limit, and since two of
    /// them must begin with 0, the limit is at least 1. The check of daily_percent relies on there
    /// being exactly one PuzzleCommonConfigData row, as Single throws otherwise. A chest's max is
    /// exclusive: min 1 and max 2 is the narrowest range allowed, and equal values are a fault.
    /// </summary>
    static Rule[] Puzzles =>
        [
            Each<PuzzleCommonConfigData>(
                "All trigger lists must have challeng_limit entries",
                row =>
                    new[]
                    {
                        row.challenge_trigger,
                        row.challenge_trigger_new,
                        row.challenge_trigger2,
                        row.challenge_trigger2_new,
                    }.All(list => list.Count == row.challeng_limit)
            ),
            Each<PuzzleCommonConfigData>(
                "The score lists must begin with 0: their first entry belongs to the daily puzzle",
                row => row is { challenge_trigger2: [0, ..], challenge_trigger2_new: [0, ..] }
            ),
            Each<PuzzleDifficultConfig>(
                "daily_percent must have challeng_limit entries",
                (row, all) => row.daily_percent.Length == all.Rows<PuzzleCommonConfigData>().Single().challeng_limit
            ),
            References<PuzzleDifficultConfig>(Boxes, row => row.item_1),
            References<PuzzleKeyConfig>(Boxes, row => row.reward_id),
            Each<BoxItemConfig>(
                "A chest must give from min, at least 1, to below max",
                row => row.min >= 1 && row.min < row.max
            ),
            Each<PuzzleConfig.PuzzleConfigData>(
                "There is no board of this name",
                (row, all) => all.HasTable(PuzzleConfig.PUZZLE_FOLDER + "/" + row.board_file)
            ),
            Each<PuzzleConfig.BoardData>(
                "A board must have 100 digits",
                row => row.board.Length == 100 && row.board.All(char.IsAsciiDigit)
            ),
            References<PuzzleConfig.BoardData>(Shapes, row => row.shapes),
        ];

    /// <summary>
    /// Consecutive compares neighbours in file order and reports the later row; equal scores are a
    /// fault too. The rule for type 0 works both ways: id 1 must have type 0, and no other id may
    /// have it. So id 1 with type 0 passes at score 499 and fails at 500, and id 2 with type 0
    /// fails at any score. For a picture, 4 by 5 fragments pass and 5 by 5 do not.
    /// </summary>
    static Rule[] Gifts =>
        [
            Consecutive<TodayScoreConfig>(
                "Scores must rise from row to row",
                (before, row) => before.score < row.score
            ),
            Each<TodayScoreConfig>("A gift must have something in it", row => row.reward_name > 0),
            // The first gift unlocks the holder, so a player must reach it in one of the first games.
            Each<TodayScoreConfig>(
                "The gift that comes once (type 0) must have the id 1 and a score below 500",
                row => row.type == 0 == (row.id == 1) && (row.type != 0 || row.score < 500)
            ),
            Each<TodayScoreConfig>(
                "The rotate items of the tutorial (type 5) cannot be a gift for a score",
                row => row.type != 5
            ),
            Consecutive<RewardCupConfig>("Scores must rise from row to row", (before, row) => before.score < row.score),
            All<RewardCupConfig>("There are pictures for six trophies only", (rows, _) => rows.Length <= 6),
            Each<JigsawConfig>(
                "A picture can have 20 fragments",
                row => row.pic_rows * row.pic_columns is > 0 and <= 20
            ),
        ];

    /// <summary>
    /// The length rule matters to GuideWalkthrough, which takes any board without exactly 100 cells
    /// as no board at all. The next_id rule finds only a row that points to itself; longer circles
    /// are found by the walkthrough. A 0 in blocks is an empty slot, so it is not looked up as a
    /// piece, and Terms likewise passes over empty keys.
    /// </summary>
    static Rule[] GuidesAndMessages =>
        [
            Each<GuideConfig>("A board must have 100 cells", row => row.playground.Length is 0 or 100),
            Each<GuideConfig>(
                "next_id must be 0 or the id of another step",
                (row, all) =>
                    row.next_id == 0
                    || row.next_id != row.id && all.Rows<GuideConfig>().Any(other => other.id == row.next_id)
            ),
            References<GuideConfig>(Shapes, row => row.blocks.Where(piece => piece != 0)),
            Terms<GuideConfig>(row => [row.head_tip_start, row.head_tip_end, row.click_tip, row.mask_tip, row.box_tip]),
            GuideWalkthrough.Rule,
            Terms<NewGuideConfig>(row => [row.title]),
            Terms<PushRulesConfig>(row => [row.title, .. row.txt_key]),
            Terms<PuzzleDifficultConfig>(row => row.push_des),
            Terms<SloganStartGameConfigData>(row => row.Key),
            Each<SloganStartGameConfigData>(
                "Every text must have its name for analytics",
                row => row.Key.Length > 0 && row.Key.Length == row.SloganId.Length
            ),
        ];

    /// <summary>
    /// The type rule also rejects every block_type other than 1 and 2, since neither pattern then
    /// matches. The item rule works both ways: row 5 must use "QuestItem" and have target_id 5,
    /// while row 9 must not use that picture.
    /// </summary>
    static Rule[] Bricks =>
        [
            All<BlockEntityCfg>(
                "Entity 1 must be the plain brick of a single cell",
                (rows, _) => Array.Exists(rows, row => row is { id: 1, block_type: 1, hp: 1, sizeX: 1, sizeY: 1 })
            ),
            Each<BlockEntityCfg>(
                "A brick (type 1) must have a logic id from 101 to 108, an attachment (type 2) one from 201 to 203",
                row =>
                    row
                        is { block_type: 1, logic_id: >= 101 and <= 108 }
                            or { block_type: 2, logic_id: >= 201 and <= 203 }
            ),
            Each<BlockEntityCfg>(
                "An entity must have a hit point and cover a cell",
                row => row is { hp: > 0, sizeX: > 0, sizeY: > 0 }
            ),
            // Pieces carry the items, and an item's picture follows from its id.
            Each<BlockEntityCfg>(
                "The items must be the rows 3 to 8: bricks of one cell that are their own target",
                row =>
                    row.id is >= 3 and <= 8
                        ? row is { res_prefab: "QuestItem", block_type: 1, sizeX: 1, sizeY: 1 }
                            && row.target_id == row.id
                        : row.res_prefab != "QuestItem"
            ),
        ];

    /// <summary>
    /// Checks that the bands, in the given order, join without gap or overlap. A negative max
    /// stands for an open end. The bands (0, 100), (100, 500), (500, -1) pass, while (0, 100),
    /// (101, -1) fail because 101 is not the end before it.
    /// </summary>
    static bool CoversAllScores(IEnumerable<(float Min, float Max)> bands)
    {
        var end = 0f;
        foreach (var (min, max) in bands)
        {
            // A negative end means that the band before was open, so nothing may follow it. A
            // negative min counts as 0, which lets the first band begin below zero.
            if (end < 0 || Math.Max(0, min) != end)
                return false;
            end = max;
        }
        // The last band must be open, or higher scores would have no band. With no bands the end
        // is still 0, so an empty table fails.
        return end < 0;
    }

    /// <summary>
    /// Turns each piece of the chain by a quarter and compares it with the next, wherever the two
    /// lie on the grid.
    /// </summary>
    static bool IsClockwiseChain(BlockRotateChainConfig row, TableSet all)
    {
        // A missing shape is reported by the References rule on the chain, so it is not reported a
        // second time here.
        if (!row.chain.All(id => all.Has(Shapes, id)))
            return true;
        var turns = row.chain.ConvertAll(id => all.Row<BlockShapeConfig>(Shapes, id).GetShape());
        // The first piece is added at the end to close the circle: the last must turn into the
        // first, and a chain of one must look the same after a turn. As y grows downwards, (x, y)
        // to (-y, x) is clockwise: the flat pair (0, 0), (1, 0) becomes the upright pair (0, 0),
        // (0, 1).
        return turns
            .Zip(turns.Skip(1).Append(turns[0]))
            .All(pair => Normalized(pair.First.Select(cell => (-cell.y, cell.x))).SetEquals(Normalized(pair.Second)));
    }

    /// <summary>
    /// Shifts the cells so that the smallest x and y are both 0. A turn can make x negative: (0,
    /// 0), (-1, 0) becomes (1, 0), (0, 0). The result is a set, so the order of the cells does not
    /// matter. There must be at least one cell, as Min throws on an empty sequence.
    /// </summary>
    static HashSet<(int, int)> Normalized(IEnumerable<(int x, int y)> cells)
    {
        var left = cells.Min(cell => cell.x);
        var top = cells.Min(cell => cell.y);
        return [.. cells.Select(cell => (cell.x - left, cell.y - top))];
    }
}
