/*
 * Registers classes under the names by which the game asks the phone for them, each member being a
 * small function. The functions read the profile when they are called, so they answer with its
 * present values, while the launch time is fixed at wake. Lengths in the profile are in stage
 * units and are scaled to pixels before they are returned.
 */
using System.Globalization;
using System.Text.Json;
using Engine.Platform;

namespace Device.Facts;

/// <summary>Describes the phone from the device profile of the settings, and tells its time.</summary>
public sealed class FactsService : DeviceService<FactsService>
{
    public const string UtilsClass = "com.oskaro.engine.Utils";

    /// <summary>
    /// On Android 0 means that the Play services are available, so this answer tells the game to do
    /// without them.
    /// </summary>
    const int ServiceMissing = 1;

    DeviceProfile Profile => App.Device;
    string Level => Profile.SystemLevel.ToString(CultureInfo.InvariantCulture);

    protected override void OnWake()
    {
        // Read once, so the launch time stays the same while currentTimeMillis moves on.
        var launchTime = UnixMilliseconds();
        // The result types differ and callers depend on them: isPad answers with text but
        // isNotchScreen with a bool, and only getSafeArea rounds to an int. An empty country is
        // answered with null.
        App.Phone.Add(
            new(UtilsClass)
            {
                ["getSimCountry"] = (PhoneClass context) => Profile.Country == "" ? null : Profile.Country,
                ["isPad"] = (PhoneClass context) => Profile.Tablet ? "true" : "false",
                ["isNotchScreen"] = (PhoneClass activity) => Profile.SafeArea.Top > 0,
                ["getStateBarHeight"] = (PhoneClass activity) => ToPixels(Profile.SafeArea.Top),
                ["getSafeArea"] = (int side, PhoneClass activity) => (int)MathF.Round(ToPixels(Inset(side))),
                ["initDisCutout"] = (PhoneClass activity) => { }, // the game always draws into the whole window
                ["getOsBuildId"] = () => $"{Profile.System}.{Level}",
                ["getDeviceModel"] = () => Profile.Model,
                ["getOsVersion"] = () => Level,
                ["getLaunchTimestampMs"] = () => launchTime,
            }
        );
        App.Phone.Add(new("android.os.Build$VERSION") { ["SDK_INT"] = () => Profile.SystemLevel });
        App.Phone.Add(new("java.lang.System") { ["currentTimeMillis"] = UnixMilliseconds });
        // Only the part before the first hyphen is given, so "en-US" becomes "en".
        App.Phone.Add(
            new("com.harvolt.engine.nativeutil.NativeUtils")
            {
                ["getDeviceLanguage"] = () => Profile.Language.Split('-')[0],
            }
        );
        App.Phone.Add(new("com.oskaro.engine.HashMapUtils") { ["createHashMap"] = ReadMap });

        // Made once, so getInstance returns the same object at each call.
        var storeServices = new PhoneClass("availability")
        {
            ["isGooglePlayServicesAvailable"] = (PhoneClass activity) => ServiceMissing,
        };
        App.Phone.Add(
            new("com.google.android.gms.common.GoogleApiAvailability") { ["getInstance"] = () => storeServices }
        );
    }

    long UnixMilliseconds() => App.Clock.WallClock.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>
    /// At a scale of 1.5, 50 units give 75 pixels.
    /// </summary>
    float ToPixels(float units) => units * App.Stage.Viewport.Scale;

    /// <summary>
    /// Any number other than 0, 1 or 2 gives the right inset.
    /// </summary>
    float Inset(int side) =>
        side switch
        {
            0 => Profile.SafeArea.Top,
            1 => Profile.SafeArea.Bottom,
            2 => Profile.SafeArea.Left,
            _ => Profile.SafeArea.Right,
        };

    /// <summary>
    /// The values arrive as JsonElement rather than as plain strings or numbers, and JSON null
    /// gives an empty map.
    /// </summary>
    static object ReadMap(string json) => JsonSerializer.Deserialize<Dictionary<string, object>>(json) ?? [];
}
