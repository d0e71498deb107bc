namespace Game.BrickBoard.Control;

/// <summary>What the animations of the entities ask of the board's view. Cells are column and row.</summary>
public interface IBoardView
{
    /// <summary>One collectable has arrived at its target.</summary>
    void CollectionItem(int id);

    void UpdateBlockPos(int id, IntVector2 pos);

    /// <summary>The centre of a cell, in the board's own space.</summary>
    Vector2 GetLocalPositionInBoard(IntVector2 blockPos);

    /// <summary>The world point that a collectable flies to.</summary>
    Vector2 GetCollectTargetPos(int targetId);

    /// <summary>The cell where the entity's view stands.</summary>
    IntVector2 GetCubeBasePos(int id);

    /// <summary>The look that a plain brick takes on while it is cleared.</summary>
    bool GetBlockTargetSpriteColor(int comboCount, int index, out Sprite sprite, out SKColor color);
}
