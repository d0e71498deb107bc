namespace Game.BrickBoard.Elements;

/// <summary>The picture of a plain brick.</summary>
[Unbuilt]
public sealed class BlockEffect() : Image(null)
{
    public void SetDefaultImage() => Sprite = Sprites.TileEvent[3];

    public void SetHint() => Sprite = Sprites.TileHint;
}
