/*
 * Selects the prop; the grid handler's ResponseToProp returns null for None.
 */
namespace Game.Board.Grid;

public enum PropType
{
    None,
    Magnet,
}
