/*
 * Starts the experiment service at launch, waits a limited time for it and keeps the results for
 * the feature switches. Init runs as a coroutine: it hands over the attribution data, starts the
 * manager, waits, then stores the typed values, tag and group before it labels crash reports and
 * copies the raw values. The switches read the typed values, while HasPreferenceWithValue reads
 * the raw copies. All of this state lives in one Memory object, and the methods at the end return
 * constants that need none of it.
 */
using Game.Platform.Attribution;
using Game.Platform.Crashes;

namespace Game.Analytics.Experiments;

/// <summary>
/// The feature switches that experiments control. Values are read once at launch; until then each has its default.
/// </summary>
public static class GameABTest
{
    const double InitTimeoutSeconds = 5;

    sealed class Memory
    {
        /// <summary>
        /// Null until Init has stopped waiting. A comparison such as "&gt; 0" or "== 1" with the
        /// resulting null is false, which keeps most switches off until then.
        /// </summary>
        public ABTestData? Data;
        public string GroupId = "";
        public string AbTestTag = "";
        /// <summary>
        /// Raw values as formatted text, by experiment name. An experiment whose value is null is
        /// not entered.
        /// </summary>
        public readonly Dictionary<string, string> AllAbTestParam = [];
    }

    static readonly PerRun<Memory> run = new(static () => new());
    static ABTestData? Data => run.Value.Data;

    /// <summary>
    /// Any positive value turns the slogan on in Japan, and the number selects the variant: 1 is B,
    /// 2 is C and 3 is D. Elsewhere all four methods return false.
    /// </summary>
    public static bool IsJpSlogan() => Data?.slogan_test_jp.Value() > 0 && ABTestManager.GetCountry() == "JP";

    public static bool IsJapanSloganB() => Data?.slogan_test_jp.Value() == 1 && IsJpSlogan();

    public static bool IsJapanSloganC() => Data?.slogan_test_jp.Value() == 2 && IsJpSlogan();

    public static bool IsJapanSloganD() => Data?.slogan_test_jp.Value() == 3 && IsJpSlogan();

    public static bool IsHellMode() => Data?.hell_mode.Value() > 0;

    public static bool IsNewRevival() => Data?.rv_end.Value() == 1;

    /// <summary>
    /// One experiment drives three switches. The value 1 turns on this one and IsLimitValueStart, 2
    /// only IsLimitValueStart, and 3 IsLimitValueStart and IsNoCombReward.
    /// </summary>
    public static bool IsForbidHolder() => Data?.limit_value_start.Value() == 1;

    public static bool IsLimitValueStart() => Data?.limit_value_start.Value() > 0;

    public static bool IsNoCombReward() => Data?.limit_value_start.Value() == 3;

    public static bool IsForbidAndroidAlive() => Data?.push_alive.Value() == 1;

    /// <summary>
    /// Null is matched on purpose here, so unlike its neighbours this switch is on before the
    /// values are loaded. Afterwards 1 and 2 keep it on, and 0 or 3 turn it off.
    /// </summary>
    public static bool IsCancelComboReward() => Data?.star_pot.Value() is null or 1 or 2;

    public static bool GetBackGroundMusic() => Data?.background_music.Value() == 1;

    public static int GetClassicInterType() => Data?.treasure_inter_test.Value() ?? 0;

    public static bool IsSingleGameScoreReward() => GetClassicInterType() == 2;

    /// <summary>The group that this install is in.</summary>
    public static string GetId() => run.Value.GroupId;

    /// <summary>Compares with the raw value from the phone, ignoring the experiment's version range.</summary>
    public static bool HasPreferenceWithValue(string name, string value) =>
        run.Value.AllAbTestParam.GetValueOrDefault(name) == value;

    /// <summary>
    /// Loads the experiment values, and falls back to the defaults if the phone does not answer in time.
    /// </summary>
    public static IEnumerator<Wait> Init(bool isDebug)
    {
        var manager = ABTestManager.Instance;
        // The attribution may be known already or arrive later, so it is either passed on now or
        // by the listener. Both ways end in OnAfData.
        if (AFConversionManager.Get().AfData is { } known)
            OnAfData(known);
        else
            AFConversionManager.Get().AddListener(OnAfData);
        manager.Init(
            new ABTestSettings()
                .SetDebug(isDebug)
                .SetShowLog(isDebug)
                .SetProductId(Const.ProductionId)
                .SetEventListener(new ABTestEventListener())
                .SetStainingEnabled(true)
                .SetResultMode(ABTestResultMode.CreateLocalMode())
        );

        var clock = App.Current.Clock;
        var deadline = clock.Time + InitTimeoutSeconds;
        // Checks once per frame and ends at whichever comes first, the manager being ready or the
        // deadline. If the manager is ready at once, no frame is spent.
        while (!manager.IsInited && clock.Time < deadline)
            yield return Wait.Frame;
        if (!manager.IsInited)
            App.Current.Log.Warn("[ABTest] The phone does not answer: every experiment has its default.");

        // Runs after a timeout too. ReadExperiments then returns an empty dictionary, so each
        // experiment looked up in it finds no key and takes its default.
        run.Value.Data = new(ReadExperiments());
        run.Value.AbTestTag = manager.GetAllTag() ?? "";
        run.Value.GroupId = ABTestManager.GetPlayerId();
        // Has to follow the assignments above, because it sends the stored tag to the crash
        // reporter.
        InitAbTestData();
    }

    /// <summary>
    /// Never returns null: a manager that is not ready and a missing result both become an empty
    /// dictionary.
    /// </summary>
    static Dictionary<string, object?> ReadExperiments() =>
        (ABTestManager.Instance.IsInited ? ABTestManager.Instance.GetAllExperiments() : null) ?? [];

    public static void InitAbTestData()
    {
        CrashReporter.SetCrashProperties(CrashPropertyType.AB_TEST_TAG, run.Value.AbTestTag);
        InitAllAbTestParam();
    }

    public static void InitAllAbTestParam()
    {
        // Reads the manager again instead of the typed data. Each key is stained, even one without
        // a value. A repeated call overwrites existing entries but does not remove keys that have
        // disappeared.
        foreach (var (key, value) in ReadExperiments())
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

    public sealed class ABTestEventListener : IABTestEventListener
    {
        /// <summary>
        /// Names the receivers explicitly, so the service's events go to the default ones even if
        /// their name starts with "grt", which the overload without receivers would send to all.
        /// </summary>
        public void SendEvent(string name, Dictionary<string, object?> bundle) =>
            GameAnalytics.SendEvent(name, bundle, GameAnalytics.DefaultReceivers);

        public void SetUserProperty(string key, string value) => GameAnalytics.SetUserProperty(key, value);

        public void SetEventProperty(string key, string value) => GameAnalytics.SetEventProperty(key, value);
    }

    // The experiments below have ended: every player gets the variant that won.
    public static bool IsRoundEndEvent() => true;

    public static bool IsFirstGameGroup() => true;

    public static bool IsRevival() => false;

    public static bool IsTodayScore() => true;

    public static bool IsRotateAwardOn() => false;

    public static bool IsChallengeMode() => true;

    public static bool IsQuestionUS() => false;

    public static bool IsAdTest() => true;

    public static bool IsSlogan() => true;

    public static bool IsSloganB() => true;

    public static bool IsSloganC() => false;

    public static bool IsGuideTeaching() => true;

    public static bool IsRateUsTest() => true;

    public static bool IsPuzzleKey() => false;

    /// <summary>Seconds between two interstitials.</summary>
    public static float GetInterIntervalLt() => 60;

    public static bool IsAllUserHighVideo() => false;

    public static bool IsInterBackground() => false;

    public static bool IsMagnet() => true;

    public static bool IsStarPot() => false;

    public static bool IsActivity() => true;

    public static bool IsBannerFirst() => false;

    public static bool IsKeepOnInter() => true;

    public static bool IsDashTest() => true;

    public static bool IsTurntable() => false;

    public static bool IsInterPriceRule() => false;

    public static string GetNewInterPriceRule() => "";

    public static bool IsAdMute() => false;

    public static bool IsRewardSubstitute() => true;

    public static bool IsShowSlogan() => false;

    public static bool IsDangerHint() => true;

    public static bool IsBlankModeUpgrade() => false;

    public static bool IsCutDialog() => true;

    public static bool IsRemoveDieMode() => false;

    public static bool IsAhaPlus() => true;

    public static bool IsBrainPower() => true;
}
