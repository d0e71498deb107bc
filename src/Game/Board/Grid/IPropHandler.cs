namespace Game.Board.Grid;

public enum PropType
{
    None,
    Magnet,
}

/// <summary>What a prop works on.</summary>
public interface IPropHandler
{
    /// <summary>Carries the prop out and says what happened; null when it does nothing here.</summary>
    object? ResponseToProp(PropType type);

    /// <summary>Using it now would change something.</summary>
    bool IsFit(PropType type);
}
