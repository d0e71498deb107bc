namespace Game.BrickBoard.Views.Tray;

public enum BlockState
{
    /// <summary>The slot is empty.</summary>
    None = 0,
    Born = 1,
    Idle = 2,

    /// <summary>The piece is lifted, but the pointer has not moved yet.</summary>
    Press = 3,
    Rotate = 4,
    Dragging = 5,
    MoveBack = 6,
}

public enum BlockSkin
{
    None = 0,

    /// <summary>The piece fits nowhere.</summary>
    Gray = 1,
    Normal = 2,
    HighLight = 3,
}
