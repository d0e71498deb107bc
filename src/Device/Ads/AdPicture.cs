namespace Device.Ads;

/// <summary>A creative's picture, whose pixels go with its ad.</summary>
sealed class AdPicture(Creative creative) : Image(creative.Picture)
{
    protected override void OnDestroy()
    {
        base.OnDestroy();
        creative.Picture?.Sheet.Free();
    }
}
