/*
 * Answers each tracking call without a system prompt, so code that looks for NotDetermined or
 * Denied takes its other branch.
 */
namespace Game.Platform.Tracking.Sdk;

/// <summary>
/// AdTrackerData.FirstCode saves these as numbers, from NotDetermined 0 to Authorized 3, so a new
/// order would change the meaning of saved records.
/// </summary>
public enum EATTStatus
{
    NotDetermined,
    Restricted,
    Denied,
    Authorized,
    IOSVersionUnder14 = 100,
}

/// <summary>The tracking permission of iOS as other platforms see it: always granted, with nothing to show.</summary>
public static class iOSAdTracking
{
    public static void Init(
        Action<Rect> onRectInited,
        Action<string?, Dictionary<string, object?>?> eventListener,
        Action<string?, string?> userPropertiesListener
    ) => App.Current.Log.Info("iOSAdTracking.SetEventListener");

    /// <summary>
    /// Only logs. The callback is not called, so nothing may wait for it.
    /// </summary>
    public static void ShowAttDialog(string source, Action<EATTStatus> onInited) =>
        App.Current.Log.Info("iOSAdTracking.ShowAttDialog");

    public static EATTStatus GetStatus() => EATTStatus.Authorized;

    public static Rect GetRect() => default;

    public static void OpenSystemSettings() { }

    public static void OpenAppSettings() { }
}
