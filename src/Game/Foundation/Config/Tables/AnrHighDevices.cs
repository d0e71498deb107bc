/*
 * Loads the list of device models when the instance is made, which Create forces early, and tells
 * whether a given model is on it.
 */
namespace Game.Foundation.Config.Tables;

/// <summary>The device models that often freeze ("application not responding"); they get fewer ads.</summary>
public sealed class AnrHighDevices
{
    static readonly PerRun<AnrHighDevices> instance = new(() => new());

    readonly AnrHighDevicesData data = ConfigLoadManager.LoadConfig<AnrHighDevicesData>("GameConfig/anr_devices");

    public static AnrHighDevices Instance => instance.Value;

    public static void Create() => _ = Instance;

    public bool Contains(string? model)
    {
        if (string.IsNullOrEmpty(model))
            return false;
        var name = model.Trim();
        // The listed text must contain the model, not the reverse: a listed "ABC-10" matches the
        // model "abc-1", but a listed "ABC-1" does not match "abc-10".
        return data.devices?.Any(device => device.Contains(name, StringComparison.OrdinalIgnoreCase)) == true;
    }
}
