/*
 * Forwards the experiment calls to a class on the phone and converts the settings and values from
 * and to JSON. Each call looks up a method by its name and delegate type, so both have to match
 * the phone class.
 */
using Engine.Platform;

namespace Game.Analytics.Experiments;

public sealed class ABTestAndroid : IABTestPlatform
{
    /// <summary>
    /// ABTestManager looks for this class on the phone to decide whether to use this platform or
    /// the fallback.
    /// </summary>
    public const string AndroidClassName = "com.harvolt.engine.abtest.AbTestBridge";

    readonly PhoneClass bridge = App.Current.Phone.Class(AndroidClassName);

    /// <summary>
    /// Returns without setting IsInited. That happens when the OnInitResult message arrives at the
    /// receiver of ABTestManager.
    /// </summary>
    public void Init(ABTestSettings settings) => bridge.Method<Action<string>>("init")(settings.SerializeToJSON());

    public void Release() { }

    public void MigrateData(string jsonText) => bridge.Method<Action<string>>("mergeData")(jsonText);

    public bool SetAfParams(string afStatus, string mediaSource, string campaignId)
    {
        bridge.Method<Action<string, string, string>>("setAfParams")(afStatus, mediaSource, campaignId);
        // The phone method returns nothing, so true means only that the call was made.
        return true;
    }

    public string GetStainedTag() => bridge.Method<Func<string>>("getDyeingTag")();

    public string GetAllTag() => bridge.Method<Func<string>>("getAllTag")();

    public bool StainExperiment(string experiment)
    {
        bridge.Method<Action<string>>("dyeingTag")(experiment);
        return true;
    }

    public object? GetExperimentValue(string experiment) =>
        bridge.Method<Func<string, object?>>("getExperimentValue")(experiment);

    public Dictionary<string, object?> GetAllExperiments() =>
        Json.ReadMap(bridge.Method<Func<string>>("getAbTestData")());

    public string GetGroupId() => bridge.Method<Func<string>>("getGroupId")();

    public void SetGroupId(string groupId) => bridge.Method<Action<string>>("setGroupId")(groupId);

    public void SetCountry(string country) => bridge.Method<Action<string>>("setCountry")(country);

    public string GetCountry() => bridge.Method<Func<string?>>("getCountry")() ?? "";
}
