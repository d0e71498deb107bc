/*
 * Runs the game's solver and the naive search over the same 50 random boards and prints how much
 * longer the naive one takes. Both go through the local Measure, which repeats whole rounds of
 * boards and gives the time and bytes for one board. The app and the connected layers must exist
 * before the config tables are read.
 */
using System.Diagnostics;
using Game;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Board.Solving;

namespace Dev.Benchmarks.Solver;

/// <summary>Compares the game's solver with the naive search, for all pieces on half-filled boards.</summary>
sealed class SolverBench : IBenchmark
{
    public void Run(string folder)
    {
        using var app = new App(new() { DataFolder = folder });
        GameInit.ConnectLayers();
        var rows = Config<NormalBlockConfig>.Instance.GetDataList();
        var pieces = rows.Where(row => row.type is BlockType.All or BlockType.Only10x10 or BlockType.OnlyAhaPlus)
            .Select(row => new Block(row.shape))
            .ToArray();
        // The fixed seed gives the same boards on every run, so that figures can be compared.
        var chance = new Random(1);
        var boards = Enumerable.Range(0, 50).Select(_ => HalfFilled(chance)).ToArray();

        var grid = new GameGridHandler(10);
        var solver = new BlockStateHandler(grid, new(3), rows, rows);
        var search = new NaiveSearch();

        // Grid and solver are reused for all boards, so their construction is not part of the
        // time.
        var (fast, bytes) = Measure(board =>
        {
            grid.SetGridData(board);
            solver.UpdateBlockState(true);
        });
        var (naive, _) = Measure(board =>
        {
            // Its constructor counts the filled cells, so one copy serves all the pieces on this
            // board.
            var copy = new NaiveBoard(board);
            foreach (var piece in pieces)
                search.Run(board, copy, piece);
        });
        Console.WriteLine(
            $"{pieces.Length} pieces on a half-filled board: {fast:0.0} µs, {bytes} bytes allocated; "
                + $"tried one by one {naive:0} µs, {naive / fast:0} times as long"
        );

        // The fastest round counts, because other work on the machine slows the rest.
        (double microseconds, long bytes) Measure(Action<int[,]> solve)
        {
            // A round solves every board once, and new rounds begin until 1.5 seconds are over.
            // Time and bytes each keep their own minimum, which may come from different rounds.
            var best = double.MaxValue;
            var bytes = long.MaxValue;
            for (var clock = Stopwatch.StartNew(); clock.ElapsedMilliseconds < 1500; )
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                var start = Stopwatch.GetTimestamp();
                foreach (var board in boards)
                    solve(board);
                best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMicroseconds / boards.Length);
                bytes = Math.Min(bytes, (GC.GetAllocatedBytesForCurrentThread() - before) / boards.Length);
            }
            return (best, bytes);
        }
    }

    /// <summary>
    /// Shuffles the numbers 0 to 99 and fills the first 50, so exactly half the cells are taken.
    /// Number 37 is row 3, column 7.
    /// </summary>
    static int[,] HalfFilled(Random chance)
    {
        var cells = new int[10, 10];
        foreach (var cell in Enumerable.Range(0, 100).OrderBy(_ => chance.Next()).Take(50))
            cells[cell / 10, cell % 10] = 1;
        return cells;
    }
}
