/*
 * Draws a cross of images through one point. Both lines are built once and CrossAt only moves
 * them; the node starts inactive, so its user has to activate it.
 */
using Game.BrickBoard.Views;

namespace Game.Legacy.Battle.Views;

/// <summary>Paw prints along one row and one column of the board.</summary>
sealed class RazorTrail : Node
{
    readonly Node row = Line(rotation: 0);
    readonly Node column = Line(rotation: 90);

    public RazorTrail()
    {
        Active = false;
        this.With(row, column);
    }

    public void CrossAt(Vector2 point)
    {
        // Each line drops the coordinate it runs along, so it slides only sideways.
        row.Position = point with { X = 0 };
        column.Position = point with { Y = 0 };
    }

    static Node Line(float rotation)
    {
        // Offsets are centred on zero: four cells would sit at -1.5, -0.5, 0.5 and 1.5 cell sizes.
        const int Cells = BattleController.BoardSize;
        var line = new Node { Rotation = rotation };
        for (var i = 0; i < Cells; i++)
            line.Add(
                new Image(Sprites.RazorTrail)
                {
                    Size = new(ChessBoard.CellSize),
                    Position = new((i - (Cells - 1) / 2f) * ChessBoard.CellSize, 0),
                }
            );
        return line;
    }
}
