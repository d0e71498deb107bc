namespace Game.Progression.Wheel;

/// <summary>The label of one sector. It stands on the wheel's centre and is rotated to its sector.</summary>
public sealed class PrizeInfo : Node
{
    public readonly Image rotateImg = new(null) { Position = new(0, 270) };
    public readonly Text rotateCountText = new("", Theme.ButtonFont)
    {
        Position = new(0, 176),
        Color = Theme.Ink,
        LeftToRight = true,
    };

    public PrizeInfo() => this.With(rotateImg, rotateCountText);

    /// <summary>Returns the picture of the smallest, a middle or the largest prize.</summary>
    public static Sprite IconFor(int count) =>
        count == DailyRewardHandler.Instance.GetMinRotateCount() ? Sprites.Prize0
        : count == DailyRewardHandler.Instance.GetMaxRotateCount() ? Sprites.Prize2
        : Sprites.Prize1;

    public void SetRotateCountText(int count) => rotateCountText.Value = $"+ {count}";

    public void SetRotateImg(Sprite sprite)
    {
        rotateImg.Sprite = sprite;
        rotateImg.Size = sprite.Size;
    }
}
