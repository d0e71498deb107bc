namespace Game.Board.Grid;

/// <summary>A board that props can be used on.</summary>
public interface IPropHandler
{
    /// <summary>Applies the prop and returns its result, or null when this board does not support it.</summary>
    object? ResponseToProp(PropType type);

    /// <summary>Returns true when using the prop now would change the board.</summary>
    bool IsFit(PropType type);
}
