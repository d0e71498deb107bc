namespace Game.Shell.Widgets.Pictures;

/// <summary>An image that can opt out of the masks above it.</summary>
public sealed class OptionalMaskableImage(Sprite? sprite) : Image(sprite)
{
    readonly Layer layer = new();
    bool canBeMasked;

    protected override void OnWake()
    {
        Add(layer);
        SetMaskState(canBeMasked);
    }

    public void SetMaskState(bool canBeMasked)
    {
        this.canBeMasked = canBeMasked;
        layer.Order = canBeMasked ? null : Parent?.FindInParents<Layer>()?.Order ?? 0;
    }
}
