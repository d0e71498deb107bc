/*
 * Reads the Android API level through the native bridge and turns it into text.
 */
using Game.Platform.DeviceTools;

namespace Game.Analytics.Bridge;

public static class SystemVersionUtil
{
    /// <summary>Returns the phone's API level, such as 33.</summary>
    public static string GetSystemVersion()
    {
        try
        {
            return AndroidNativeBridge.GetSDKInt().ToString();
        }
        catch (Exception e)
        {
            App.Current.Log.Warn("ABTest.GetSystemVersion Error\n" + e);
            // Callers get this text instead of an exception, so the result is not always a number.
            return "UnknownWithError";
        }
    }
}
