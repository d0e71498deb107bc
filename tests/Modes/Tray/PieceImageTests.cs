/*
 * Draws pieces of several shapes on a test canvas and measures the ink, to show that each lies
 * centred and fills the size its image claims.
 */
using Game.Modes.Tray;
using Tests.Drawing;

namespace Tests.Modes.Tray;

public sealed class PieceImageTests
{
    [Fact]
    public void A_pictured_piece_lies_in_the_middle_of_its_place()
    {
        using var easel = new TestCanvas();
        foreach (var shape in (string[])["0:0", "0:0,1:0", "0:0,0:-1,0:-2,0:-3", "0:0,1:0,-1:-1,0:-1", "2:3,3:3,3:4"])
        {
            var image = new DraggableImage(cellSize: 60);
            image.SetDraggableShape(
                Array.ConvertAll(Game.Board.Pieces.ColumnFirst.Cells(shape), Game.Board.Pieces.ColumnFirst.FromCell)
            );
            easel.Show(image);
            var ink = easel.DrawnBounds();
            // Tolerances in canvas units: the ink's centre may be 2 off the origin, its size 10
            // off the image's.
            Assert.InRange(ink.Center.Length(), 0, 2);
            Assert.InRange((ink.Size - image.Size).Length(), 0, 10);
        }
    }
}
