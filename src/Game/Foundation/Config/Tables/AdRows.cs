/*
 * Gives the shape of two single records: the ad values, which AdValueConfig turns into lookups,
 * and the device list that AnrHighDevices searches.
 */
namespace Game.Foundation.Config.Tables;

[ConfigBin]
public sealed class AdValueConfigData : Packable
{
    /// <summary>
    /// Either list may be null, which AdValueConfig treats as empty.
    /// </summary>
    public AdValueDefaultItem[]? @default;
    public AdValueConfigItem[]? config;
}

[ConfigBin]
public sealed class AdValueDefaultItem : Packable
{
    public required string[] position;
    public required AdValueConfigValueData value;
}

[ConfigBin]
public sealed class AdValueConfigItem : Packable
{
    /// <summary>
    /// The value holds for each placement in each country, so 2 placements and 3 countries make 6
    /// entries.
    /// </summary>
    public required string[] position;
    public required string[] countries;
    public required AdValueConfigValueData value;
}

/// <summary>What an ad is worth on one platform, and on all others.</summary>
[ConfigBin]
public sealed class AdValueConfigValueData : Packable
{
    public required float facebook;
    public required float others;
}

[ConfigBin]
public sealed class AnrHighDevicesData : Packable
{
    public string[]? devices;
}
