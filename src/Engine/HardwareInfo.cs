namespace Engine;

/// <summary>What the host has found out about the machine. The defaults describe a game without a window.</summary>
public sealed record HardwareInfo
{
    public string Gpu { get; init; } = "none";
    public string GpuVendor { get; init; } = "none";
    public string GraphicsApi { get; init; } = "software";
    public ScreenMode? Screen { get; init; }
    public IReadOnlyList<ScreenMode> ScreenModes { get; init; } = [];

    /// <summary>The channels of the default sound device; 0 if there is none.</summary>
    public int SpeakerChannels { get; init; }
}

public readonly record struct ScreenMode(int Width, int Height, float RefreshRate)
{
    public override string ToString() => $"{Width}x{Height}@{RefreshRate:0}Hz";
}
