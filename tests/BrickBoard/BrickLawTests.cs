/*
 * Plays random levels from fixed seeds without a screen and checks after each move what has to
 * hold on any board. PlayLevels drives two of the tests through a callback: one recounts the lines
 * and compares the board with a ledger built from result records, the other compares the fill
 * analysis with brute force. The third test plays the same seeds twice through PlayToTheEnd, once
 * with reloads, and compares a digest of the state after each move. It depends on both runs
 * drawing the same chances, so the game is restarted between them.
 */
using Dev.Bricks;
using Game.BrickBoard.Control;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;
using Game.BrickBoard.Saves;
using Game.Props.Rotate;
using BlockRotateRelationships = Game.Board.Pieces.BlockRotateRelationships;

namespace Tests.BrickBoard;

/// <summary>What holds after every move of random levels with every kind of entity.</summary>
public sealed class BrickLawTests : RunningGame
{
    /// <summary>
    /// xUnit makes a new instance for each test, so this runs again before every one of them.
    /// </summary>
    public BrickLawTests() => BlockRotateRelationships.Instance.Init();

    /// <summary>
    /// One level object serves all seeds, so Start has to replace everything the level before it
    /// left behind. The check runs only after a move that PlayNext has made, at most 30 times a
    /// level.
    /// </summary>
    static void PlayLevels(int count, HeadlessBoard view, Action<HeadlessLevel> check)
    {
        var level = new HeadlessLevel(view);
        for (var seed = 0; seed < count; seed++)
        {
            var (row, map) = RandomLevel.Make(seed);
            // Stops at a badly made map here, before it can fail in play with a less telling
            // error.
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
        // Each row of the entity table has to be hurt at least once, so a new row that the random
        // levels never hurt fails here.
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
                // A large brick has to be found at each cell it covers. One of 2 by 2 at (3, 4)
                // adds 2 to columns 3 and 4 and 2 to rows 4 and 5.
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
        // Runs on across moves and levels, so the shapes take turns instead of starting over with
        // each level.
        var turn = 0;
        PlayLevels(
            300,
            new(),
            level =>
            {
                var board = level.Controller.BoardHandler;
                var id = shapes[turn++ % shapes.Count].id;
                // The getters below read what this call works out. The handler is shared by all
                // boards, so anything left from the board before would show as a difference.
                analysis.UpdateStates(board, [id]);
                analysis.TryGetBestFillPos(id, out var x, out var y);
                Assert.Equal(
                    TryEverywhere(board, analysis.GetSlot(id)),
                    new(x, y, analysis.GetBestClearCount(id), analysis.GetFillCount(id))
                );
            }
        );
    }

    /// <summary>
    /// On a tie the first cell in the order of GetEmptyPos stays, because only a higher count
    /// replaces it. Cells that clear 1, 2 and 2 lines keep the second one and add three to Places.
    /// </summary>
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
        var straight = PlayToTheEnd(reloading: false);
        Restart(); // chance is not saved, so it has to start over
        BlockRotateRelationships.Instance.Init();
        Assert.Equal(straight, PlayToTheEnd(reloading: true));
    }

    /// <summary>
    /// The seed and move in each entry show where two histories first part.
    /// </summary>
    static List<(int Seed, int Move, int Digest)> PlayToTheEnd(bool reloading)
    {
        RotateManager.Instance.SetItemCount(0); // a reload would turn the pieces back
        var level = new HeadlessLevel();
        List<(int, int, int)> history = [];
        for (var seed = 0; seed < 2000; seed++)
        {
            var (row, map) = RandomLevel.Make(seed);
            level.Start(row, map);
            for (var move = 0; move < 15 && level.PlayNext(); move++)
            {
                var board = level.Controller.BoardHandler;
                // A reload would give an emptied clam its pearl back.
                var canReload = level.Data.InGame && !board.GetAllBrick().Values.Any(IsEmptiedClam);
                // Seed 3 comes here at moves 3 and 11, seed 7 only at move 7. Both runs make the
                // same choice, so they differ in nothing but the reload.
                if (canReload && move % 8 == seed % 8)
                {
                    if (reloading)
                        level.Start(row, map, Json.ReadSaved<ActivityGameData>(Json.Write(level.Data)));
                    else
                        CloseGaps(board);
                }
                // Taken after the reload, so whatever a save loses shows at once and not only when
                // it changes a later move.
                history.Add((seed, move, Digest(level)));
            }
        }
        return history;

        static bool IsEmptiedClam(Brick brick) => brick is EternalShellBrick { HasPearl: false };
    }

    // Entities act in the order of their tables, where a new one takes the place of a dead one. A save has no such gaps.
    static void CloseGaps(BoardHandler board)
    {
        Refill(board.GetAllBrick());
        Refill(board.GetAllBrickAttaches());
        Refill(board.GetAllOutBoardBlocks());

        static void Refill<T>(Dictionary<int, T> table)
        {
            // The copy has to be made before the table is cleared. Adding the entries back in the
            // order they were listed keeps the order of acting and leaves no free places.
            var entries = table.ToArray();
            table.Clear();
            foreach (var (id, entity) in entries)
                table.Add(id, entity);
        }
    }

    /// <summary>
    /// HashCode has a different start in each process, so digests can be compared within one run
    /// but not stored.
    /// </summary>
    static int Digest(HeadlessLevel level)
    {
        var (game, data) = (level.Controller, level.Data);
        var digest = new HashCode();
        digest.Add((level.State, data.Score, data.CatchScore, data.PreBestScore, data.RoundData.Round));
        // The block's own Id is left out, so a reload may number the entities differently. Their
        // order still counts.
        foreach (var block in game.BoardHandler.Board.GetAllBlocks())
            digest.Add((block.CfgId, ResultLedger.Entity.Of(block), (block as EternalShellBrick)?.HasPearl));
        foreach (var slot in game.SlotHandler.GetSlots().Append(game.SlotHandler.GetHolder()))
            digest.Add((slot.Id, slot.CanPut, string.Concat(slot.Elements)));
        foreach (var target in data.Collections)
            digest.Add((target.Id, target.Collected, target.NeedCount));
        return digest.ToHashCode();
    }
}
