/*
 * Draws pieces with cells of 60 and measures the painted area, which must be centred to within 2
 * and match the image's own size to within 10, even for shapes with negative offsets or none at
 * the anchor.
 */
using Game.Board.Tray;
using Tests.Drawing;

namespace Tests.Board;

public sealed class PieceImageTests
{
    [Fact]
    public void A_pictured_piece_lies_in_the_middle_of_its_place()
    {
        using var easel = new Easel();
        foreach (var shape in (string[])["0:0", "0:0,1:0", "0:0,0:-1,0:-2,0:-3", "0:0,1:0,-1:-1,0:-1", "2:3,3:3,3:4"])
        {
            var image = new DraggableImage(cell: 60);
            image.SetDraggableShape(Array.ConvertAll(Game.Board.ColumnFirst.Cells(shape), Game.Board.ColumnFirst.FromCell));
            easel.Show(image);
            var ink = easel.Ink();
            Assert.InRange(ink.Center.Length(), 0, 2);
            Assert.InRange((ink.Size - image.Size).Length(), 0, 10);
        }
    }
}
