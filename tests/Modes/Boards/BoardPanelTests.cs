/*
 * Covers the board panel: turning world positions into cells and back, the glide of a dropped
 * piece, and the moment a marker leaves a cleared cell. Each test works on one panel added to the
 * running app's root in the constructor. Grid cells are given as row then column, while
 * GetCoordinate answers column then row. Animations are observed by advancing the game's time and
 * then reading a screenshot or counting events.
 */
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Modes.Boards;
using Game.Props.Markers;

namespace Tests.Modes.Boards;

public sealed class BoardPanelTests : RunningGame
{
    readonly BoardPanel panel;

    /// <summary>
    /// The uneven offset keeps the panel away from the origin, so a conversion that ignored the
    /// panel's own position would give wrong cells.
    /// </summary>
    public BoardPanelTests() => panel = App.Root.Add(new BoardPanel(BoardTheme.Classic) { Position = new(30, -200) });

    [Fact]
    public void Positions_become_cells_column_first()
    {
        // A point 47 units off the centre on both axes still belongs to row 2, column 7, and comes
        // back as (7, 2).
        Assert.Equal((7, 2), CellAt(panel.GetBlockWorldPosition(2, 7) + new Vector2(47, 47)));
        Assert.Equal((0, 9), CellAt(panel.GetBlockWorldPosition(9, 0)));
        // Rows run from 0 to 9, so row 10 lies below the board and both coordinates become -1.
        Assert.Equal((-1, -1), CellAt(panel.GetBlockWorldPosition(10, 7)));
    }

    (int, int) CellAt(Vector2 place)
    {
        panel.GetCoordinate(place, out var fromLeft, out var fromTop);
        return (fromLeft, fromTop);
    }

    [Fact]
    public void A_piece_glides_into_its_cells_from_where_it_was_dropped()
    {
        // The drop offset is one cell width to the right, so the tile must first be drawn in
        // column 8 although the grid already holds it in column 7.
        var move = new FillResult { DropOffset = new(BoardPanel.GridWidth, 0) };
        new GameGridHandler(10).Fill(new Block("0:0").At(new(2, 7)), ref move);
        panel.RefreshBoardPanel(move.GridData);
        panel.Land(move);
        App.Frame(0);
        Assert.Equal((false, true), (ShowsTile(2, 7), ShowsTile(2, 8)));
        Game.Run(seconds: 1);
        Assert.Equal((true, false), (ShowsTile(2, 7), ShowsTile(2, 8)));
    }

    bool ShowsTile(int row, int column)
    {
        // Reads the rendered pixel at the cell's centre instead of the grid data, because the data
        // is the same before and during the glide. SkiaSharp gives brightness from 0 to 100, and
        // above 60 counts as a tile.
        var path = Path.Combine(Folder, "board.png");
        Game.Screenshot(path);
        using var picture = SKBitmap.Decode(path);
        var center = App.Stage.Viewport.ToPixel(panel.GetBlockWorldPosition(row, column));
        picture.GetPixel((int)center.X, (int)center.Y).ToHsv(out _, out _, out var brightness);
        return brightness > 60;
    }

    [Fact]
    public void A_marker_flies_off_when_its_own_cell_starts_to_clear()
    {
        _ = Scheduler.Instance;
        var left = 0;
        EventBus.Register(this, EventDef.StarChanged, _ => left++);
        // Only row 7 is full and no column is. The star at (2, 7) shares just the number 7, as its
        // column, so it would be counted too if rows and columns were mixed up.
        var full = new bool[10];
        full[7] = true;
        panel.PlayClearEffect(
            full,
            new bool[10],
            new()
            {
                [new(7, 0)] = BlockItemRewardManager.Star,
                [new(7, 9)] = BlockItemRewardManager.Star,
                [new(2, 7)] = BlockItemRewardManager.Star,
            },
            false,
            false,
            new int[10, 10]
        );
        Game.Run(seconds: .3f);
        // The two stars of row 7 leave at different times: one within .3 s, the other by .4 s.
        Assert.Equal(1, left);
        Game.Run(seconds: .1f);
        Assert.Equal(2, left);
    }
}
