namespace Game.BrickBoard.Views;

public enum ChessBoardEffectStateId
{
    None = 0,

    /// <summary>The dragged piece would land here.</summary>
    CanPut = 1,

    /// <summary>Part of the only place where the dragged piece fits.</summary>
    Tip = 2,
}

/// <summary>The highlight of one cell.</summary>
public sealed class ChessBoardEffect : Image
{
    public ChessBoardEffect()
        : base(null)
    {
        Size = new(ChessBoard.CellSize);
        BlocksPointer = false;
    }

    public ChessBoardEffectStateId State { get; private set; }

    public void UpdatePos(Vector2 position) => Position = position;

    public void SetShow(ChessBoardEffectStateId stateId)
    {
        State = stateId;
        Sprite = stateId == ChessBoardEffectStateId.Tip ? Sprites.TileOnly : Sprites.TileShadow;
        Active = stateId != ChessBoardEffectStateId.None;
    }
}
