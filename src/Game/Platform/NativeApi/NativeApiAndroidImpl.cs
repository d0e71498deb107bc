/*
 * Serves toasts, the system version and the deep link through the current Android activity.
 */
using Engine.Platform;
using Game.Platform.DeviceTools;

namespace Game.Platform.NativeApi;

public sealed class NativeApiAndroidImpl : INativeApiImpl
{
    const int ShortDuration = 0;

    public void ShowToastMessage(string message)
    {
        var activity = AndroidNativeBridge.GetActivity();
        // Toasts need a thread with a looper, which the caller's thread may lack, so the work is
        // handed to the UI thread.
        activity.Method<Action<Action>>("runOnUiThread")(() => ShowToast(activity, message));
    }

    static void ShowToast(PhoneClass activity, string message)
    {
        var toasts = App.Current.Phone.Class("android.widget.Toast");
        var makeText = toasts.Method<Func<PhoneClass, string, int, PhoneClass>>("makeText");
        makeText(activity, message, ShortDuration).Method<Action>("show")();
    }

    public int GetSystemVersion() => AndroidNativeBridge.GetSDKInt();

    /// <summary>
    /// This is not a standard Android method; the game's own activity class has to provide it.
    /// </summary>
    public string GetDeeplink() => AndroidNativeBridge.GetActivity().Method<Func<string>>("getNewIntentData")();
}
