using Engine.Platform;

namespace Game.Platform.DeviceTools;

[Unbuilt]
public static class AndroidNativeBridge
{
    static PhoneBridge Phone => App.Current.Phone;
    static PhoneClass Utils => Phone.Class("com.oskaro.engine.Utils");

    public static int GetSDKInt() => Phone.Class("android.os.Build$VERSION").Method<Func<int>>("SDK_INT")();

    /// <summary>The preference key of the keep-alive switch.</summary>
    public static string GetForbidAliveFlagKey() =>
        Phone.Class("com.oskaro.engine.AppDelegate").Method<Func<string>>("getForbidAliveFlagKey")();

    public static void RequestNotificationPermission() => Utils.Method<Action>("requestNotificationPermission")();
}
