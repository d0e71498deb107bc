using Game.BrickBoard.Control.Slots;

namespace Game.BrickBoard.Control;

/// <summary>What the piece widgets report to the controller of a brick board. Points are in world units.</summary>
public interface IGameController
{
    /// <summary>A piece was lifted.</summary>
    void StartFill(int index);

    /// <summary>The press or drag ended without a drop.</summary>
    void ExitFill(int index);

    /// <summary>The piece is being dragged.</summary>
    /// <param name="pos">The centre of the piece's cell (0, 0), which decides the board cell.</param>
    /// <param name="geoPos">The middle of the piece's bottom edge, which is tested against the holder.</param>
    void TryFill(int index, Vector2 pos, Vector2 geoPos);

    /// <summary>The piece was dropped. The points are those of <see cref="TryFill"/>.</summary>
    void Fill(int index, Vector2 pos, Vector2 geoPos);

    /// <summary>A tap on a piece asks for <see cref="SlotHandler.UpdateMethod.Rotate"/>.</summary>
    void UpdateSlot(int index, SlotHandler.UpdateMethod method);
}
