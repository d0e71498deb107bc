/*
 * Connects the game to the experiment platform, which is the phone's service or a local fallback.
 * Init migrates old data, registers a receiver for the phone's messages and starts the platform.
 * IsInited turns true later on the phone, but at once with the fallback, and only Release clears
 * it. The group and country methods create the platform when needed, while the value methods
 * return null or false as long as there is none.
 */
using Engine.Platform;

namespace Game.Analytics.Experiments;

/// <summary>Starts the experiment service and gives access to this install's group and values.</summary>
public sealed class ABTestManager
{
    static readonly PerRun<ABTestManager> instance = new(static () => new());

    /// <summary>
    /// Null before Init and after Release. The debug and log checks treat that as a state of its
    /// own.
    /// </summary>
    ABTestSettings? settings;
    IABTestPlatform? platform;
    PhoneReceiver? receiver;

    public static ABTestManager Instance => instance.Value;

    /// <summary>True once the experiment values can be read.</summary>
    public bool IsInited { get; internal set; }

    // Created on demand, because the country is read before Init.
    IABTestPlatform Platform =>
        platform ??= App.Current.Phone.Has(ABTestAndroid.AndroidClassName)
            ? new ABTestAndroid()
            : new ABTestEngineEditor();

    public ABTestManager Init(ABTestSettings settings)
    {
        // Runs before Platform.Init, so the service starts with the migrated data.
        MigrateData(Platform);
        var events = new ABTestEventListnerInternal(settings.EventListener);
        var result = new ABTestInitListenerInternal(settings.InitListener);
        // A second Init without Release would otherwise leave two receivers with the same name.
        receiver?.Destroy();
        // Registered before the platform starts, so an early result message finds its handler. The
        // keys are the message names that the phone uses.
        receiver = App.Current.Root.Add(
            new PhoneReceiver(ABTestDefine.GameObjectName)
            {
                ["SendEvent"] = events.SendEvent,
                ["SetUserProperty"] = events.SetUserProperty,
                ["SetEventProperty"] = events.SetEventProperty,
                ["OnInitResult"] = result.OnInitResult,
            }
        );
        this.settings = settings;
        Platform.Init(settings);
        return this;
    }

    /// <summary>
    /// Can be called before Init or twice in a row. The next use of Platform chooses and creates a
    /// new one, and stored groups and countries are left alone.
    /// </summary>
    public void Release()
    {
        IsInited = false;
        settings = null;
        platform?.Release();
        platform = null;
        receiver?.Destroy();
        receiver = null;
    }

    /// <summary>
    /// Works before Init, because Platform is created here if needed.
    /// </summary>
    public static string GetPlayerId() => Instance.Platform.GetGroupId();

    /// <summary>Returns the two-letter country code, or an empty string when it is unknown.</summary>
    public static string GetCountry() => Instance.Platform.GetCountry();

    /// <summary>
    /// Reads the field and not the property, so it creates no platform and returns null when there
    /// is none.
    /// </summary>
    public Dictionary<string, object?>? GetAllExperiments() => platform?.GetAllExperiments();

    public object? GetExperimentValue(string experiment) => platform?.GetExperimentValue(experiment);

    public bool SetAfParams(string afStatus, string mediaSource, string campaignId) =>
        platform?.SetAfParams(afStatus, mediaSource, campaignId) ?? false;

    public string? GetStainedTag() => platform?.GetStainedTag();

    public string? GetAllTag() => platform?.GetAllTag();

    /// <summary>Marks the player as exposed to the experiment.</summary>
    public bool StainExperiment(string experiment) => platform?.StainExperiment(experiment) ?? false;

    public void ForceSetPlayerId(string id)
    {
        // The error is only logged, and the group is still changed. Without settings, nothing is
        // logged.
        if (settings is { IsDebug: false })
            Error("[ABTestLib]:: Dont call ForceSetPlayerID on release mode! This is debug only function.");
        Platform.SetGroupId(id);
    }

    public void ForceSetCountry(string country)
    {
        if (settings is { IsDebug: false })
            Error("[ABTestLib]:: Dont call ForceSetCountry on release mode! This is debug only function.");
        Platform.SetCountry(country);
    }

    /// <summary>
    /// Changes the active settings object itself. It does not reach the phone, which got its copy
    /// as JSON in Init.
    /// </summary>
    public void ForceSetDebugMode() => settings?.SetDebug(true);

    public static IEnumerator<Wait> ShowDebugTool(string? configPath, string country) =>
        ABTestDebugTool.ShowDebugTool(configPath, country);

    public ABTestSettings? GetAbTestSettings() => settings;

    public void MigrateData(IABTestPlatform platform) => DataMigrationTo4130.MigrateData(platform);

    /// <summary>
    /// Writes only if the settings ask for it. Verbose and Error write regardless of the settings.
    /// </summary>
    public void Log(string msg)
    {
        if (settings is { IsShowLog: true })
            Verbose(msg);
    }

    public void Verbose(string msg) => App.Current.Log.Info($"{ABTestDefine.LogPrefixTag}:{msg}");

    public void Error(string msg) => App.Current.Log.Error(msg);
}
