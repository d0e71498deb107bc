/*
 * Answers the game's device questions on Android, mostly by passing them to AndroidNativeBridge;
 * the tablet and low-end tests apply limits of their own.
 */
namespace Game.Platform.DeviceTools;

public sealed class AndroidTools : ITools
{
    const float TabletInches = 7;

    public bool IsTablet()
    {
        // Pixels over dots per inch give inches: 1200 by 1920 at 320 is about 7.08, a tablet.
        var diagonal = new Vector2(ScreenHelper.DeviceWidth, ScreenHelper.DeviceHeight).Length();
        return diagonal / App.Current.Device.DotsPerInch >= TabletInches;
    }

    public string? GetCountryCode() => AndroidNativeBridge.GetSimCountry();

    public bool IsLowEndDevice() => AndroidNativeBridge.GetSDKInt() < 24;

    /// <summary>
    /// Levels 21 to 23 are low-end only; 20 and below are both.
    /// </summary>
    public bool IsLowLowEndDevice() => AndroidNativeBridge.GetSDKInt() <= 20;

    /// <summary>
    /// Sends the game to the background without ending its process.
    /// </summary>
    public void QuitGame() => AndroidNativeBridge.MoveTaskToBack();

    public int GetSafeArea(SafeAreaDirection direction) => AndroidNativeBridge.GetSafeArea(direction);

    public bool IsAndroid() => true;

    public string? GetOsBuildId() => AndroidNativeBridge.GetOsBuildId();

    public string? GetDeviceModel() => AndroidNativeBridge.GetDeviceModel();

    public string? GetOsVersion() => AndroidNativeBridge.GetOsVersion();
}
