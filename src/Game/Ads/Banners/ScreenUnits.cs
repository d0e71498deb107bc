namespace Game.Ads.Banners;

/// <summary>
/// Converts the phones' density-independent units to window pixels. The device's density holds for a window that has
/// one pixel per canvas unit, and grows and shrinks with it.
/// </summary>
public static class ScreenUnits
{
    static float Dpi => App.Current.Device.DotsPerInch;
    static float PixelsPerDp => ScreenHelper.ConvertGameToScreen(MathF.Round(Dpi / 160));
    static float PixelsPerPt => ScreenHelper.ConvertGameToScreen(MathF.Ceiling(Dpi / 163));

    public static float ConvertDpToScreenPixel(float dp) => dp * PixelsPerDp;

    public static float ConvertScreenPixelsToDp(float px) => px / PixelsPerDp;

    public static float ConvertPtToScreenPixel(float pt) => pt * PixelsPerPt;

    public static int ConvertScreenPixelToPt(float px) => (int)MathF.Round(px / PixelsPerPt);

    public static float ConvertDeviceToScreenPx(float device) => ConvertDpToScreenPixel(device);

    public static float ConvertScreenPxToDevice(float px) => ConvertScreenPixelsToDp(px);
}
