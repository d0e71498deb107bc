namespace Game.Foundation.Tools;

/// <summary>Converts between window pixels and game units.</summary>
public static class ScreenHelper
{
    static Viewport View => App.Current.Stage.Viewport;

    /// <summary>
    /// The centre lies at half the size, so a PixelCenter.X of 960 gives a width of 1920.
    /// </summary>
    public static int DeviceWidth => (int)MathF.Round(View.PixelCenter.X * 2);
    public static int DeviceHeight => (int)MathF.Round(View.PixelCenter.Y * 2);
    /// <summary>
    /// Game units per pixel: at a View.Scale of 2 it is 0.5, so 100 units convert to 200 pixels.
    /// </summary>
    public static float ScaleRate => 1 / View.Scale;

    public static float ConvertGameToScreen(float units) => units / ScaleRate;

    public static float ConvertScreenToGame(float pixels) => pixels * ScaleRate;

    public static Vector2 WorldToScreen(Vector2 position) => View.ToPixel(position);
}
