/*
 * Carries push calls from the game to a helper class on the phone. Each call looks the class up
 * through the current App and then finds the method by name, so the name strings and delegate
 * signatures must match the phone's side.
 */
using Engine.Platform;

namespace Game.Platform.Push;

public interface IPushBridge
{
    void Init();
    void SetLuid(string luid);
    void SetPushActive(bool isActive);
    bool IsPermissionEnabled();
    void RequestPermission(string titleText, string contentText, string cancelText, string confirmText);
}

public sealed class AndroidPushBridge : IPushBridge
{
    public const string AndroidClassName = "com.harvolt.engine.push.PushEngineHelper";

    static PhoneClass Helper => App.Current.Phone.Class(AndroidClassName);

    public void Init() => Helper.Method<Action>("init")();

    /// <summary>
    /// The phone's names differ from the interface's: SetLuid calls initLuid, and SetPushActive
    /// below calls enablePush.
    /// </summary>
    public void SetLuid(string luid) => Helper.Method<Action<string>>("initLuid")(luid);

    public void SetPushActive(bool isActive) => Helper.Method<Action<bool>>("enablePush")(isActive);

    public bool IsPermissionEnabled() => Helper.Method<Func<bool>>("isPermissionEnabled")();

    public void RequestPermission(string titleText, string contentText, string cancelText, string confirmText)
    {
        var request = Helper.Method<Action<string, string, string, string>>("requestPushPermission");
        request(titleText, contentText, cancelText, confirmText);
    }
}
