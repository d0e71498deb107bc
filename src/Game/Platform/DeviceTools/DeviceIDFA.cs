/*
 * Init only starts the request through a Java helper and returns no id; Callback stores the id it
 * is given as an analytics property.
 */
using Engine.Platform;
using Game.Analytics;

namespace Game.Platform.DeviceTools;

/// <summary>Requests the phone's advertising id.</summary>
public static class DeviceIDFA
{
    public static void Init()
    {
        var advertisingId = App.Current.Phone.Class("com.oskaro.engine.AAIDUtils");
        advertisingId.Method<Action<PhoneClass>>("requestAAID")(AndroidNativeBridge.GetActivity());
    }

    public static void Callback(string aaid) => GameAnalytics.SetUserProperty("adid", aaid);
}
