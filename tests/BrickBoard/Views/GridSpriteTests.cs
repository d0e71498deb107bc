/*
 * Checks the geometry of a grid of quads: where cells lie, which are visible and how a quad is
 * turned, scaled and coloured.
 */
using Game.BrickBoard.Views.Quads;

namespace Tests.BrickBoard.Views;

public sealed class GridSpriteTests
{
    readonly GridSprite grid = new() { Size = new(1000), Pivot = default };

    [Fact]
    public void Cells_fill_the_rectangle_from_the_bottom_left_and_follow_its_size()
    {
        // Ten cells of 89 and eleven gaps of 10 make 1000. The first centre is 10 + 44.5 = 54.5
        // and the next one 99 further. The second index runs to the right.
        Assert.Equal(
            (89, new(54.5f), new(153.5f, 54.5f)),
            (grid.CellWidth, grid[0, 0]!.Position, grid[0, 1]!.Position)
        );
        Assert.Equal((null, null, null), (grid[10, 0], grid[0, 10], grid[-1, 0]));
        // A height of 510 leaves (510 - 110) / 10 = 40 per cell, so the second row is centred at
        // 10 + 40 + 10 + 20 = 80.
        grid.Size = new(1000, 510);
        Assert.Equal((new(54.5f, 80), 40), (grid[1, 0]!.Position, grid[1, 0]!.Height));
    }

    [Fact]
    public void Quads_that_a_smaller_grid_hid_stay_hidden_until_the_grid_is_reset()
    {
        grid.SetSize(10, 10);
        grid.SetSize(5, 5);
        grid.SetSize(10, 10);
        // Growing back does not show the 75 quads that the 5 by 5 grid hid.
        Assert.Equal(25, grid.All().Count(quad => quad.Visible));
        grid.ResetBlocks();
        Assert.Equal(100, grid.All().Count(quad => quad.Visible));
    }

    [Fact]
    public void A_quad_is_scaled_after_it_is_turned_and_its_colour_is_clamped()
    {
        var quad = new GridSpriteBlock(grid, default, 100, 50)
        {
            Rotate = 90,
            Scale = new(2, 1),
            Color = new(.5f, 1.5f, -.2f, 1),
        };
        // The corner (-50, -25) turns to (25, -50), and doubling x then gives (50, -50). Scaling
        // first would give (25, -100).
        Assert.True(Vector2.Distance(new(50, -50), quad.Vertices[0]) < .001f);
        Assert.Equal(new SKColor(128, 255, 0), quad.VertexColor);
    }
}
