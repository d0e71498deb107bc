/*
 * Looks up a phone class by name, asks it for a method with the signature given by the delegate
 * type, and calls it at once. Class and method names are plain strings, so the compiler does not
 * check them against the phone's side. Many calls also need the activity or the application
 * context, which GetActivity and GetContext fetch anew each time. AndroidTools builds its answers
 * on several of these calls.
 */
using Engine.Platform;

namespace Game.Platform.DeviceTools;

/// <summary>The calls into the phone's utility classes. Their answers are passed on unchanged, null included.</summary>
public static class AndroidNativeBridge
{
    /// <summary>
    /// Read from the current App on each use, so no bridge of an earlier App is held.
    /// </summary>
    static PhoneBridge Phone => App.Current.Phone;
    static PhoneClass Utils => Phone.Class("com.oskaro.engine.Utils");

    public static PhoneClass GetActivity() => Phone.Class("android.app.Activity");

    /// <summary>
    /// The context comes back as a PhoneClass too, so it can be passed on as an argument like the
    /// activity.
    /// </summary>
    public static PhoneClass GetContext() => GetActivity().Method<Func<PhoneClass>>("getApplicationContext")();

    /// <summary>
    /// The argument true lets the task move back even if the activity is not its root. The answer
    /// is dropped, so a refusal goes unnoticed by the caller.
    /// </summary>
    public static void MoveTaskToBack() => GetActivity().Method<Func<bool, bool>>("moveTaskToBack")(true);

    /// <summary>Tells the phone that start-up has ended and the first page can be used.</summary>
    public static void ReportFullyDrawn() => GetActivity().Method<Action>("reportFullyDrawn")();

    public static void ShareText(string title, string url)
    {
        // The activity goes first, ahead of the title and the address, as the delegate type lays
        // down.
        var sharing = Phone.Class("com.quindle.enginebridge.ShareUtils");
        sharing.Method<Action<PhoneClass, string, string>>("shareUrl")(GetActivity(), title, url);
    }

    /// <summary>Opens a web page in the player's browser.</summary>
    public static void OpenUrl(string url) => Phone.Class("android.Browser").Method<Action<string>>("open")(url);

    /// <summary>
    /// The result is an opaque phone object, meant for handing to other phone calls.
    /// </summary>
    public static object CreateHashMap(string content) =>
        Phone.Class("com.oskaro.engine.HashMapUtils").Method<Func<string, object>>("createHashMap")(content);

    public static bool IsPlayServicesAvailable()
    {
        var availability = Phone.Class("com.google.android.gms.common.GoogleApiAvailability");
        var instance = availability.Method<Func<PhoneClass>>("getInstance")();
        // Zero is the service's success code; any other code counts as unavailable, whatever the
        // cause.
        return instance.Method<Func<PhoneClass, int>>("isGooglePlayServicesAvailable")(GetActivity()) == 0;
    }

    /// <summary>
    /// Gives the API level, such as 24 for Android 7.0, not the version that players see.
    /// </summary>
    public static int GetSDKInt() => Phone.Class("android.os.Build$VERSION").Method<Func<int>>("SDK_INT")();

    /// <summary>
    /// Null is a possible answer, which callers have to handle.
    /// </summary>
    public static string? GetSimCountry() => Utils.Method<Func<PhoneClass, string?>>("getSimCountry")(GetContext());

    /// <summary>
    /// Answers with a text rather than a bool, unlike IsNotchScreen.
    /// </summary>
    public static string IsPad() => Utils.Method<Func<PhoneClass, string>>("isPad")(GetContext());

    public static bool IsNotchScreen() => Utils.Method<Func<PhoneClass, bool>>("isNotchScreen")(GetActivity());

    /// <summary>The height of the status bar in pixels.</summary>
    public static float GetStateBarHeight() =>
        Utils.Method<Func<PhoneClass, float>>("getStateBarHeight")(GetActivity());

    /// <summary>The pixels that the system covers on that side.</summary>
    public static int GetSafeArea(SafeAreaDirection direction) =>
        Enum.IsDefined(direction)
            ? Utils.Method<Func<int, PhoneClass, int>>("getSafeArea")((int)direction, GetActivity())
            : 0;

    public static void InitDisCutout() => Utils.Method<Action<PhoneClass>>("initDisCutout")(GetActivity());

    public static string? GetOsBuildId() => Utils.Method<Func<string?>>("getOsBuildId")();

    public static string? GetDeviceModel() => Utils.Method<Func<string?>>("getDeviceModel")();

    public static string? GetOsVersion() => Utils.Method<Func<string?>>("getOsVersion")();

    public static long GetLaunchTimeStampMs() => Utils.Method<Func<long>>("getLaunchTimestampMs")();

    /// <summary>
    /// Wall-clock milliseconds since 1970 in UTC, which can jump when the phone's clock is set.
    /// </summary>
    public static long GetNowTimeStampMs() => Phone.Class("java.lang.System").Method<Func<long>>("currentTimeMillis")();

    /// <summary>The preference key of the keep-alive switch.</summary>
    public static string GetForbidAliveFlagKey() =>
        Phone.Class("com.oskaro.engine.AppDelegate").Method<Func<string>>("getForbidAliveFlagKey")();

    public static void RequestNotificationPermission() => Utils.Method<Action>("requestNotificationPermission")();
}
