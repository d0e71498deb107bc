using Game.Board;

namespace Game.Modes;

/// <summary>The board on a play page.</summary>
[Unbuilt]
public class BoardPanel : Node
{
    /// <summary>The cell under a place, column first; -1 for both outside the board.</summary>
    public void GetCoordinate(Vector2 place, out int row, out int column) => (row, column) = (-1, -1);
    public Vector2 GetBlockWorldPosition(int row, int column) => WorldCenter;
    public Vector2 GetBoardWorldCorners() => WorldPosition;
}
