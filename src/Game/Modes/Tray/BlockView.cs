namespace Game.Modes.Tray;

/// <summary>One cell of a piece in the tray or being dragged.</summary>
public sealed class BlockView : Image
{
    public enum EBlockType
    {
        Normal,
        RotateItem,
        RotateStar,
        Hummer,
        ObstacleIce,
    }

    /// <summary><c>Hint</c> marks a cell on a line that dropping the piece would clear.</summary>
    public enum EBlockState
    {
        Normal,
        CanPut,
        CanNotPut,
        Hint,
    }

    readonly Image marker = new(null) { BlocksPointer = false, Active = false };

    public BlockView()
        : base(Sprites.TilePorcelain)
    {
        Size = new(Draggable.CellSize);
        BlocksPointer = false;
        marker.Size = new(Draggable.CellSize * .8f);
        Add(marker);
    }

    public void SetBlockType(EBlockType type)
    {
        marker.Sprite = type switch
        {
            EBlockType.RotateItem => Sprites.MarkRotate,
            EBlockType.RotateStar => Sprites.MarkStar,
            EBlockType.Hummer => Sprites.MarkHammer,
            EBlockType.ObstacleIce => Sprites.MarkIce,
            _ => null,
        };
        marker.Active = marker.Sprite != null;
    }

    public void SetPutState(EBlockState state) =>
        Sprite = state == EBlockState.CanNotPut ? Sprites.TileGrey : Sprites.TilePorcelain;

    /// <summary>A dragged cell shrinks a little, so that the board shows between the cells.</summary>
    public void SetDragState(bool dragged) => Scale = new(dragged ? .88f : 1);

    public void SetVisible(bool visible) => Alpha = visible ? 1 : 0;

    public void Reset()
    {
        SetVisible(true);
        SetBlockType(EBlockType.Normal);
        SetPutState(EBlockState.Normal);
    }
}
