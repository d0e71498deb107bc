/*
 * Pins the coordinate rules: shape text names the column first, while IntVector2 holds row and
 * then column, so "2:7" is read as (7, 2).
 */
using Game.Board.Pieces;

namespace Tests.Board.Pieces;

public sealed class CellTests
{
    [Fact]
    public void A_shape_text_is_column_first_and_the_board_is_not()
    {
        var block = new Block("2:7,0:1,-1:0");
        Assert.Equal([new(7, 2), new(1, 0), new(0, -1)], block.Offsets);
        Assert.Equal(new IntVector2(2, 7), ColumnFirst.FromCell(block.Offsets[0]));
    }

    [Fact]
    public void Coordinates_truncate_towards_zero()
    {
        Assert.Equal(new IntVector2(-1, 2), new IntVector2(new System.Numerics.Vector2(-1.9f, 2.9f)));
        // -7 / 2 is -3.5 and becomes -3, not -4.
        Assert.Equal(new IntVector2(-3, 2), new IntVector2(-7, 5) / 2);
        Assert.Equal(5, new IntVector2(2, 7).Distance(new(5, 3)));
    }
}
