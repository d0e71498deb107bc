/*
 * Checks the grid's bookkeeping and the analyser that searches it for places. Load turns rows of
 * text into a grid, a test places cells through the handler, and the counts per row, column and
 * element are compared afterwards. Those counts are kept beside the cells, so a change to placing
 * or clearing must update them together.
 */
using Dev.Legacy;
using Game.BrickBoard.Control.Slots;
using Game.Legacy.Grid;

namespace Tests.Legacy;

public sealed class LegacyGridTests : RunningGame
{
    const int Dot = 101;
    const int Domino = 102;
    const int Square = 110;

    readonly BaseGridHandler handler = new();

    GridData Grid => handler.GetGridData();

    /// <summary>
    /// A dot is an empty cell, a digit an element, and the letters a and b are ice with one and two
    /// hit points. Rows and cells left out are empty.
    /// </summary>
    void Load(params string[] rows) => handler.SetGridData(LegacyPage.Saved([], rows).Grid);

    /// <summary>Row 0 and column 0, each full but for its last cell.</summary>
    void LoadCross(char crossing) => Load([$"{crossing}11111111.", "1.5", .. Enumerable.Repeat("1", 7)]);

    FillData CompleteCross()
    {
        // One placement completes both lines, so they are cleared in the same step.
        Assert.True(handler.Fill([new(9, 0, 1), new(0, 9, 1)], out var fill));
        return fill;
    }

    [Fact]
    public void A_row_and_a_column_clear_together_and_count_their_shared_element_once()
    {
        LoadCross('5');
        var fill = CompleteCross();
        // The value -1 stands for the direction that is not cleared: first row 0, then column 0.
        Assert.Equal([new(0, -1), new(-1, 0)], fill.ClearInfo);
        Assert.Equal([new(0, 0, 5)], fill.RowElementsCleared);
        Assert.Equal([new(0, 0, 5)], fill.ColumnElementsCleared);
        Assert.Equal((1, 99), handler.GetGridFillInfo());
        Assert.Equal([0, 1, 0, 0, 0, 0, 0, 0, 0, 0], Grid.RowFill);
        Assert.Equal([0, 0, 1, 0, 0, 0, 0, 0, 0, 0], Grid.ColumnFill);
        // There were two fives, at the crossing and at (1, 2). Taking the crossing off once for
        // the row and again for the column would give 0.
        Assert.Equal(1, Grid.ElementsCount[5]);
    }

    [Theory]
    [InlineData('b', 2)]
    [InlineData('a', 1)]
    public void An_obstacle_at_a_crossing_loses_one_hit_point_and_keeps_its_cell(char ice, int hitPoints)
    {
        LoadCross(ice);
        // The entry carries the hit points from before the blow and appears once, although two
        // lines cross here.
        Assert.Equal([new(0, 0, hitPoints)], CompleteCross().ObstacleCleared);
        Assert.Equal(hitPoints > 1 ? [hitPoints - 1] : [], Grid.Obstacle.Values);
        Assert.Equal((1, 1, 1), (Grid.Grid[0, 0], Grid.RowFill[0], Grid.ColumnFill[0]));
    }

    [Fact]
    public void Only_a_placement_that_fits_changes_the_grid()
    {
        Load(".1");
        // One taken cell refuses the whole piece, including its free cell.
        Assert.False(handler.Fill([new(0, 0, 5), new(0, 1, 1)], out _));
        Assert.True(handler.TryFill([new(0, 0, 5)], out _));
        // The trial's counts include the piece, 1 + 1 = 2 in row 0, while the cell itself stays
        // empty.
        Assert.Equal((2, 1), (handler.CalculateRow(0), handler.CalculateColumn(0)));
        Assert.True(handler.IsEmpty(0, 0));

        Assert.True(handler.Fill([new(0, 0, 5)], out _));
        Assert.Equal(1, Grid.ElementsCount[5]);
        Assert.Equal([new(0, 0, 5)], Grid.ColumnElemnts[0]);
    }

    [Fact]
    public void A_grid_loads_from_a_list_of_cells_and_from_plain_numbers()
    {
        Grid.CopyFrom(
            new SerializedGridData(
                10,
                10,
                [
                    new()
                    {
                        Index = 37,
                        Element = 3,
                        Obstacle = 2,
                    },
                    new() { Index = 100, Element = 1 },
                ]
            )
        );
        // Index 37 is row 3, column 7. Index 100 lies outside the 100 cells and is dropped.
        Assert.Equal((1, 99), Grid.GetGridFillInfo());
        Assert.Equal([new(3, 7, 3)], Grid.RowElements[3]);
        Assert.Equal([new(3, 7, 2)], Grid.ColumnObstacle[7]);

        Grid.CopyForm(
            new[,]
            {
                { 1, 3, 9 },
            },
            elementStart: 2,
            obstacleStart: 9
        );
        Assert.Equal((3, 0), (Grid.RowFill[0], Grid.RowFill[3]));
        // The 1 lies below elementStart and merely fills its cell, while the 9 reaches both limits
        // and is element and obstacle at once. Row 3 is empty again, so loading replaces the old
        // grid.
        Assert.Equal([3, 9], Grid.Elements.Values);
        Assert.Equal([new(0, 2)], Grid.Obstacle.Keys);
    }

    [Fact]
    public void The_analyser_counts_places_and_prefers_the_first_that_clears_most()
    {
        string[] checkered = [".1.1.1.1.1", "1.1.1.1.1."];
        Load([.. checkered, .. checkered, "11111111..", ".1.1.1.111", "111..11111", "1.111.1.1.", .. checkered]);
        var rows = Config<BlockConfig>
            .Instance[CgVariant.Activity]
            .GetDataList()
            .Where(static row => row.id is Dot or Domino or Square);
        var analyser = new BlockStateHandler()
            .SetGridHandler(handler)
            .SetSlotHandler(new BaseSlotHandler())
            .SetStateData(new(rows));
        // The results asked for below come from this pass, so it follows the wiring.
        analyser.UpdateState();

        Assert.Equal(
            (42, 2, 0),
            (analyser.GetSolutionCount(Dot), analyser.GetSolutionCount(Domino), analyser.GetSolutionCount(Square))
        );
        // The domino fits at (4, 8) and (6, 3) and completes a row at either, so the first one
        // wins the tie.
        Assert.Equal(new(4, 8), analyser.GetBestSolution(Domino));
        Assert.Equal(new(-1, -1), analyser.GetBestSolution(Square));
        Assert.Equal([Square], analyser.GetBlocks(static (_, clear, _) => clear == -1));
    }
}
