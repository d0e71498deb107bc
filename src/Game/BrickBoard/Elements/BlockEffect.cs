using Game.BrickBoard.Rules.Entities;
using Game.Events.Packs;

namespace Game.BrickBoard.Elements;

/// <summary>The picture of a plain cube, or of a cube that shows a totem.</summary>
public sealed class BlockEffect(Image selfImage) : Component
{
    int typeId;

    public Image SelfImage => selfImage;
    public Sprite BlockNormal { get; set; } = Sprites.TilePorcelain;
    public Sprite BlockHint { get; } = Sprites.TileHint;

    public void Init(int typeId)
    {
        this.typeId = typeId;
        SetDefaultImage();
    }

    public void SetDefaultImage() => Show(typeId == Block.PlainCfgId ? BlockNormal : Totem, SKColors.White);

    /// <summary>Shows that the cube's line would be cleared.</summary>
    public void SetHint() => selfImage.Sprite = typeId == Block.PlainCfgId ? BlockHint : Totem;

    public void Show(Sprite sprite, SKColor color)
    {
        selfImage.Sprite = sprite;
        selfImage.Size = sprite.Size;
        selfImage.Color = color;
    }

    Sprite Totem => ActivitySprites.TotemOf(typeId);
}
