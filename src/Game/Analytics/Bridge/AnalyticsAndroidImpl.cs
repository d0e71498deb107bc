/*
 * Carries out the analytics interface on Android by forwarding each call to one Java class.
 * Methods are looked up by name, and the delegate type gives their parameters and result. An event
 * takes several calls: BeginTransaction returns an id, the AddEventPair methods attach values to
 * that id, and Send passes it on with the target platforms.
 */
using Engine.Platform;

namespace Game.Analytics.Bridge;

public sealed class AnalyticsAndroidImpl : AnalyticsBase
{
    /// <summary>
    /// Must match the full name of the Java class, as the lookup goes by this text.
    /// </summary>
    public const string AndroidClassName = "com.harvolt.engine.analytics.GameAnalytics";

    /// <summary>
    /// Looked up when the object is constructed, so App.Current and its Phone must exist by then.
    /// </summary>
    readonly PhoneClass clazz = App.Current.Phone.Class(AndroidClassName);

    /// <summary>
    /// The method name is plain text that the C# compiler cannot check against the Java side, so a
    /// rename there must be repeated here.
    /// </summary>
    public void SetUserProperty(string name, string value) =>
        clazz.Method<Action<string, string>>("setUserProperty")(name, value);

    public void SetEventProperty(string name, string value) =>
        clazz.Method<Action<string, string>>("setEventProperty")(name, value);

    public void SetLUID(string id) => clazz.Method<Action<string>>("setLuid")(id);

    public long BeginTransaction(string name) => clazz.Method<Func<string, long>>("beginTransaction")(name);

    public void AddEventPairString(long id, string key, string value) =>
        clazz.Method<Action<long, string, string>>("addEventPairString")(id, key, value);

    public void AddEventPairInt(long id, string key, int value) =>
        clazz.Method<Action<long, string, int>>("addEventPairInt")(id, key, value);

    public void AddEventPairFloat(long id, string key, float value) =>
        clazz.Method<Action<long, string, float>>("addEventPairFloat")(id, key, value);

    public void AddEventPairBool(long id, string key, bool value) =>
        clazz.Method<Action<long, string, bool>>("addEventPairBool")(id, key, value);

    public void AddEventPairDouble(long id, string key, double value) =>
        clazz.Method<Action<long, string, double>>("addEventPairDouble")(id, key, value);

    public void Send(long id, int platform) => clazz.Method<Action<long, int>>("send")(id, platform);

    public string GetUUID() => clazz.Method<Func<string>>("getUUID")();

    public string GetAfConversionData() => clazz.Method<Func<string>>("getAfConversionData")();

    /// <summary>
    /// Returns nothing because the id arrives later as the message OnHarvoltIdFetched, which
    /// AnalyticsEngineHelper hands to GameAnalytics.FetchHarvoltId.
    /// </summary>
    public void GetHarvoltId() => clazz.Method<Action>("getHarvoltId")();
}
