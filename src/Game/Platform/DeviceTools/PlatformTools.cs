namespace Game.Platform.DeviceTools;

/// <summary>Answers the game's questions about the device. A text that the device does not report is empty.</summary>
public sealed class PlatformTools : Manager<PlatformTools>, ITools
{
    readonly AndroidTools tools = new();
    string? countryCode;

    public bool IsTablet() => tools.IsTablet();

    /// <summary>The SIM card's country. The first answer is kept until the game ends.</summary>
    public string GetCountryCode() => (countryCode ??= tools.GetCountryCode()) ?? "";

    public void SetCountryCodeInDebug(string ccode) => countryCode = ccode;

    public bool IsLowEndDevice() => tools.IsLowEndDevice();

    public bool IsLowLowEndDevice() => tools.IsLowLowEndDevice();

    public void QuitGame() => tools.QuitGame();

    public int GetSafeArea(SafeAreaDirection direction) => tools.GetSafeArea(direction);

    public bool IsAndroid() => tools.IsAndroid();

    public string GetOsBuildId() => tools.GetOsBuildId() ?? "";

    public string GetDeviceModel() => tools.GetDeviceModel() ?? "";

    public string GetOsVersion() => tools.GetOsVersion() ?? "";
}
