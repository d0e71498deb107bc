namespace Game.Platform.DeviceTools;

public enum SafeAreaDirection
{
    Top,
    Bottom,
    Left,
    Right,
}

public enum PerformanceLevel
{
    VeryLow,
    Low,
    Medium,
    High,
    VertHigh,
}

/// <summary>The facts and actions that every kind of phone provides.</summary>
public interface ITools
{
    bool IsTablet();
    string? GetCountryCode();
    bool IsLowEndDevice();
    bool IsLowLowEndDevice();
    void QuitGame();

    /// <summary>The pixels that the system covers on that side.</summary>
    int GetSafeArea(SafeAreaDirection direction);
    bool IsAndroid();
    string? GetOsBuildId();
    string? GetDeviceModel();
    string? GetOsVersion();
}
