/*
 * Fills a 10 by 10 brick board in a headless host by cycling through the config ids in breathing,
 * then hands the host to FrameCost, which times its frames.
 */
using Dev.Bricks;
using Engine.Hosting;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;

namespace Dev.Benchmarks;

/// <summary>Measures the frames of a brick board with a breathing figure in every cell.</summary>
sealed class FiguresBench : IBenchmark
{
    const int Side = 10;

    static readonly int[] breathing = [3, 10, 15, 17, 19, 24, 25, 30, 31, 33, 34, 35, 36];

    public void Run(string folder)
    {
        using var game = new HeadlessHost(new(new() { DataFolder = folder }));
        var page = game.App.Root.Add(new PondPage());
        for (var cell = 0; cell < Side * Side; cell++)
        {
            var cfgId = breathing[cell % breathing.Length];
            // A BrickAttach piece shares its cell with a plain block, which has to be added first.
            if (Block.GetConfig(cfgId).block_type == (int)EBlockType.BrickAttach)
                Show(Block.PlainCfgId, cell);
            Show(cfgId, cell);
        }
        FrameCost.Report("brick board of 100 breathing figures", game);

        void Show(int cfgId, int cell)
        {
            // Cells count along the rows: cell 37 gets PosX 7 and PosY 3.
            var place = new BlockInfo
            {
                PosX = cell % Side,
                PosY = cell / Side,
                State = 1,
            };
            page.View.AddCube2ChessBoard(Block.Create(cfgId, place), page.View.GetPrefab(cfgId));
        }
    }
}
