using Device.Analytics;
using Device.Attribution;
using Device.Experiments;

namespace Device;

/// <summary>
/// Early versions kept the phone's values among the game's preferences. Moving them over keeps a player's identity and
/// experiment group.
/// </summary>
static class OldPreferences
{
    const string OldPrefix = "phone-";

    static readonly string[] keys =
    [
        AnalyticsService.IdentifierKey,
        AttributionService.KnownKey,
        ExperimentService.GroupKey,
        ExperimentService.CountryKey,
    ];

    public static void MoveToDevice(App app)
    {
        foreach (var key in keys.Where(key => app.Prefs.Has(OldPrefix + key)))
        {
            app.DevicePrefs.SetText(key, app.Prefs.GetText(OldPrefix + key));
            app.Prefs.Delete(OldPrefix + key);
        }
    }
}
