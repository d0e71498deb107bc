namespace Game.Props.Effects;

/// <summary>A light that flows across an image while its owner raises <see cref="moveTime"/>.</summary>
public sealed class ImageFlowlight(SKColor color) : Sheen(color)
{
    /// <summary>The seconds since the sweep began. It takes one second, and nothing shows at 0.</summary>
    public float moveTime
    {
        get => Progress;
        set => Progress = value;
    }
}

/// <summary>Draws an image in grey for as long as it has this component.</summary>
public sealed class Gray : Greyscale
{
    public static void MakeGray(Image image)
    {
        if (image.Get<Gray>() == null)
            image.Add(new Gray());
    }

    public static void ReverseGray(Image image) => image.Get<Gray>()?.Destroy();
}

/// <summary>Draws a node partly grey. It starts in full colour.</summary>
public sealed class GrayEffect() : Greyscale(amount: 0)
{
    public void SetGrayScale(float scale) => Amount = scale;
}
