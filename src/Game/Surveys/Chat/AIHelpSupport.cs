/*
 * Forwards each call to a method of the phone class ClassName, found by its name and called
 * through a delegate. AIHelpManager sets the initialized and session callbacks before it calls
 * Init, and wraps those that touch its state so that they run on the main thread.
 */
namespace Game.Surveys.Chat;

/// <param name="CustomData">An <see cref="AIHelpCustomData"/> as JSON.</param>
public sealed record UserConfig(string UserId, string CustomData);

/// <summary>The calls into the phone's support chat. Its callbacks may arrive on any thread.</summary>
public static class AIHelpSupport
{
    public const string ClassName = "support.Chat";

    public static void enableLogging(bool enable) => Method<Action<bool>>("enableLogging")(enable);

    public static void SetOnAIHelpInitializedCallback(Action callback) =>
        Method<Action<Action>>("setOnInitialized")(callback);

    public static void SetOnAIHelpSessionOpenCallback(Action callback) =>
        Method<Action<Action>>("setOnSessionOpen")(callback);

    /// <summary>
    /// The domain comes before the app id. All four are strings, so arguments in the wrong order
    /// would still compile.
    /// </summary>
    public static void Init(string appKey, string domain, string appId, string language) =>
        Method<Action<string, string, string, string>>("init")(appKey, domain, appId, language);

    public static void UpdateSDKLanguage(string language) => Method<Action<string>>("updateLanguage")(language);

    public static void UpdateUserInfo(UserConfig user) =>
        Method<Action<string, string>>("updateUserInfo")(user.UserId, user.CustomData);

    public static void Show(string entranceId) => Method<Action<string>>("show")(entranceId);

    public static void StartUnreadMessageCountPolling(Action<int> callback) =>
        Method<Action<Action<int>>>("pollUnreadCount")(callback);

    /// <summary>
    /// The compiler cannot check the name or the delegate type against the phone's class, so both
    /// must be changed together with it.
    /// </summary>
    static T Method<T>(string name)
        where T : Delegate => App.Current.Phone.Class(ClassName).Method<T>(name);
}
