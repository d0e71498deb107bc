namespace Game.Debugging;

/// <summary>Pixels from the bottom left corner of the game's window, in which gestures and pop-ups are measured.</summary>
static class ScreenPixels
{
    public static Vector2 Size => Viewport.PixelCenter * 2;
    public static float PerUnit => Viewport.Scale;

    static Viewport Viewport => App.Current.Stage.Viewport;

    public static Vector2 FromCanvas(Vector2 point) => point * PerUnit + Viewport.PixelCenter;

    public static Vector2 ToCanvas(Vector2 pixel) => (pixel - Viewport.PixelCenter) / PerUnit;
}
