namespace Engine.Look;

/// <summary>A soft shadow under a surface; <c>OffsetY</c> moves it down.</summary>
public sealed record DropShadow(float OffsetY, float Blur, float Alpha)
{
    public static readonly DropShadow IconButton = new(10, 20, .25f);
    public static readonly DropShadow Button = new(16, 32, .31f);
    public static readonly DropShadow Panel = new(28, 64, .44f);
}
