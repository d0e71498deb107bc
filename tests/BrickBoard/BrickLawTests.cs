using Dev.Bricks;
using Game.BrickBoard.Control;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;
using Game.BrickBoard.Saves;
using BlockRotateRelationships = Game.Board.Pieces.BlockRotateRelationships;

namespace Tests.BrickBoard;

/// <summary>What holds after every move of random levels with every kind of entity.</summary>
public sealed class BrickLawTests : RunningGame
{
    public BrickLawTests() => BlockRotateRelationships.Instance.Init();

    static void PlayLevels(int count, HeadlessBoard view, Action<HeadlessLevel> check)
    {
        var level = new HeadlessLevel(view);
        for (var seed = 0; seed < count; seed++)
        {
            var (row, map) = RandomLevel.Make(seed);
            Assert.Null(LevelCheck.FindFault(row, map));
            level.Start(row, map);
            for (var move = 0; move < 30 && level.PlayNext(); move++)
                check(level);
        }
    }

    [Fact]
    public void Line_counts_equal_a_recount_and_the_results_add_up_to_the_board()
    {
        var ledger = new ResultLedger();
        HashSet<(EActivityLevelType, bool)> endings = [];
        PlayLevels(
            2000,
            ledger,
            level =>
            {
                var board = level.Controller.BoardHandler.Board;
                AssertCounts(board);
                ledger.AssertMatches(board, level.Data);
                if (level.Outcome is { } outcome)
                    endings.Add((outcome.Type, level.Controller.IsSuccess()));
            }
        );
        Assert.Equal(10, endings.Count); // every type of level was both won and lost
        Assert.Equal(Config<BlockEntityCfg>.Instance.GetDataList().Count, ledger.HurtRows.Count);
    }

    static void AssertCounts(BlockBoard board)
    {
        Span<int> columns = stackalloc int[10];
        Span<int> rows = stackalloc int[10];
        foreach (var brick in board.GetAllBricks().Values)
            for (var x = brick.PosX; x < brick.PosX + brick.SizeX; x++)
            for (var y = brick.PosY; y < brick.PosY + brick.SizeY; y++)
            {
                Assert.True(board.GetBrick(x, y) == brick);
                columns[x]++;
                rows[y]++;
            }
        for (var i = 0; i < 10; i++)
            Assert.True(board.Lines.FreeInColumn(i) == 10 - columns[i] && board.Lines.FreeInRow(i) == 10 - rows[i]);
        foreach (var attach in board.GetAllBrickAttaches().Values)
            Assert.True(board.GetBlockAttach(attach.PosX, attach.PosY) == attach);
    }

    [Fact]
    public void The_analysis_agrees_with_trying_every_piece_on_every_cell()
    {
        var analysis = new BlockStateHandler([]);
        var shapes = Config<BlockShapeConfig>.Instance.GetDataList();
        var turn = 0;
        PlayLevels(
            300,
            new(),
            level =>
            {
                var board = level.Controller.BoardHandler;
                var id = shapes[turn++ % shapes.Count].id;
                analysis.UpdateStates(board, [id]);
                analysis.TryGetBestFillPos(id, out var x, out var y);
                Assert.Equal(
                    TryEverywhere(board, analysis.GetSlot(id)),
                    new(x, y, analysis.GetBestClearCount(id), analysis.GetFillCount(id))
                );
            }
        );
    }

    static BlockStateHandler.FillState TryEverywhere(BoardHandler board, BlockSlot piece)
    {
        List<IntVector2> empty = [];
        board.GetEmptyPos(empty);
        var best = BlockStateHandler.FillState.Nowhere;
        foreach (var (x, y) in empty)
        {
            var trial = new FillResult();
            if (!board.TestFill(x, y, piece, trial))
                continue;
            if (trial.GetClearedLineCount() > best.ClearCount)
                best = new(x, y, trial.GetClearedLineCount(), best.Places);
            best = best with { Places = best.Places + 1 };
        }
        return best;
    }

    [Fact]
    public void A_saved_and_loaded_level_plays_on_the_same()
    {
        HeadlessLevel original = new();
        HeadlessLevel resumed = new();
        for (var seed = 0; seed < 1000; seed++)
        {
            // A reload gives a clam its pearl back.
            var (row, map) = RandomLevel.Make(seed, entity => entity.id != Pond.Clam);
            original.Start(row, map);
            for (var move = 0; move < seed % 13 && original.PlayNext(); move++) { }
            if (!original.Data.InGame)
                continue;
            resumed.Start(row, map, Json.ReadSaved<ActivityGameData>(Json.Write(original.Data)));
            Assert.Equal(Describe(original), Describe(resumed));

            // Chance is not saved, so the two go together up to the end of the round.
            var round = original.Data.RoundData.Round;
            for (var moves = 0; moves < 4 && original.Data.InGame && original.Data.RoundData.Round == round; moves++)
            {
                var move = SimplePlayer.Choose(original.Controller)!.Value;
                foreach (var level in new[] { original, resumed })
                {
                    level.Drop(move);
                    level.Controller.Tick();
                }
                Assert.Equal(Describe(original), Describe(resumed));
                original.Settle();
                resumed.Settle();
            }
        }
    }

    static string Describe(HeadlessLevel level)
    {
        var (game, data) = (level.Controller, level.Data);
        var entities = game
            .BoardHandler.Board.GetAllBlocks()
            .Select(block => $"{block.CfgId}:{ResultLedger.Entity.Of(block)}")
            .Order(StringComparer.Ordinal);
        var slots = game
            .SlotHandler.GetSlots()
            .Append(game.SlotHandler.GetHolder())
            .Select(slot => $"{slot.Id} {slot.CanPut} {string.Concat(slot.Elements)}");
        return string.Join(
            '\n',
            [.. entities, .. slots, $"{data.Score} {data.CatchScore}", Json.Text(data.Collections)]
        );
    }
}
