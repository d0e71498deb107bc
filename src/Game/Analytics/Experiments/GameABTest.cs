using Game.Platform;

namespace Game.Analytics.Experiments;

/// <summary>
/// Which variant of the game this install plays. The values are read once, at the start, and then stay; before that everything has its default.
/// </summary>
public static partial class GameABTest
{
    const double InitTimeoutSeconds = 5;

    sealed class Memory
    {
        public ABTestData? Data;
        public string GroupId = "";
        public string AbTestTag = "";
        public readonly Dictionary<string, string> AllAbTestParam = [];
    }

    static readonly PerRun<Memory> run = new(static () => new());
    static ABTestData? Data => run.Value.Data;

    public static bool IsJpSlogan() => Data?.slogan_test_jp.Value() > 0 && ABTestManager.GetCountry() == "JP";

    public static bool IsJapanSloganB() => Data?.slogan_test_jp.Value() == 1 && IsJpSlogan();

    public static bool IsJapanSloganC() => Data?.slogan_test_jp.Value() == 2 && IsJpSlogan();

    public static bool IsJapanSloganD() => Data?.slogan_test_jp.Value() == 3 && IsJpSlogan();

    public static bool IsHellMode() => Data?.hell_mode.Value() > 0;

    public static bool IsNewRevival() => Data?.rv_end.Value() == 1;

    public static bool IsForbidHolder() => Data?.limit_value_start.Value() == 1;

    public static bool IsLimitValueStart() => Data?.limit_value_start.Value() > 0;

    public static bool IsNoCombReward() => Data?.limit_value_start.Value() == 3;

    public static bool IsForbidAndroidAlive() => Data?.push_alive.Value() == 1;

    public static bool IsCancelComboReward() => Data?.star_pot.Value() is null or 1 or 2;

    public static bool GetBackGroundMusic() => Data?.background_music.Value() == 1;

    public static int GetClassicInterType() => Data?.treasure_inter_test.Value() ?? 0;

    public static bool IsSingleGameScoreReward() => GetClassicInterType() == 2;

    /// <summary>The group that this install is in.</summary>
    public static string GetId() => run.Value.GroupId;

    /// <summary>Asks for the value as the phone gave it, whatever version the install began with.</summary>
    public static bool HasPreferenceWithValue(string name, string value) =>
        run.Value.AllAbTestParam.GetValueOrDefault(name) == value;

    /// <summary>The start waits for it, but not for a phone that stays silent.</summary>
    public static IEnumerator<Wait> Init(bool isDebug)
    {
        var manager = ABTestManager.Instance;
        if (AFConversionManager.Get().AfData is { } known)
            OnAfData(known);
        else
            AFConversionManager.Get().AddListener(OnAfData);
        manager.Init(
            new()
            {
                IsDebug = isDebug,
                IsShowLog = isDebug,
                ProductId = Const.ProductionId,
                EventListener = new ABTestEventListener(),
                StainingEnabled = true,
                ResultMode = ABTestResultMode.CreateLocalMode(),
            }
        );

        var clock = App.Current.Clock;
        for (var end = clock.RealTime + InitTimeoutSeconds; !manager.IsInited && clock.RealTime < end; )
            yield return Wait.Frame;
        if (!manager.IsInited)
            App.Current.Log.Warn("[ABTest] The phone does not answer: every experiment has its default.");

        var all = (manager.IsInited ? manager.GetAllExperiments() : null) ?? [];
        run.Value.Data = new(all);
        run.Value.AbTestTag = manager.GetAllTag() ?? "";
        run.Value.GroupId = ABTestManager.GetPlayerId();
        CrashReporter.SetCrashProperties(CrashPropertyType.AB_TEST_TAG, run.Value.AbTestTag);
        InitAllAbTestParam(all);
    }

    static void InitAllAbTestParam(Dictionary<string, object?> all)
    {
        foreach (var (key, value) in all)
        {
            ABTestManager.Instance.StainExperiment(key);
            if (value != null)
                run.Value.AllAbTestParam[key] = ExperimentValue.Format(value);
        }
    }

    public static IEnumerator<Wait> ShowAbTestDebugTool() =>
        ABTestManager.ShowDebugTool("Config/android_abtest_config_release", "");

    // Nothing is fetched from a server yet.
    public static void Request() { }

    public static void OnFetchConfigSuccess() { }

    public static void FetchFromDebugSource() { }

    public static void OnAfData(AfData afData) =>
        ABTestManager.Instance.SetAfParams(afData.AfStatus, afData.MediaSource, afData.CampaignId);

    /// <summary>What the experiments report goes the way of all events.</summary>
    public sealed class ABTestEventListener : IABTestEventListener
    {
        public void SendEvent(string name, Dictionary<string, object?> bundle) =>
            GameAnalytics.SendEvent(name, bundle, GameAnalytics.DefaultReceivers);

        public void SetUserProperty(string key, string value) => GameAnalytics.SetUserProperty(key, value);

        public void SetEventProperty(string key, string value) => GameAnalytics.SetEventProperty(key, value);
    }
}
